/** The sales person's customers, by where they stand. */
import { openScreens } from './phone'

/**
 * The account is all that most of these lists need; only `excavate` adds a query.
 */
const sales = { as: 5 }

// No row here has `startsEmpty`, so each list must show at least one text from the back end's
// answers as soon as it has loaded. Sample data that leaves a list with nothing to show makes its
// row fail.
openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/buySuspend/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/excavate/excavate': {
    ...sales,
    query: { type: 1, disabilityGrade: 2 },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/excavate/excavateList': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/lastMonthBuy/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/leaseWarning/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/noPurchaseThisMonth/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/oneTimeAwaitPurchasing/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/visitList/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer': sales,
})
