/** People who may become leasing customers, as the sales person enters and follows them up. */
import { openScreens } from './phone'

/**
 * Holds nothing but the account, so it can be spread before or after a row's other fields without
 * overwriting any.
 */
const sales = { as: 5 }
/**
 * The id is written out, not looked up, so it has to stay in step with the sample data.
 */
const clue = { ...sales, query: { clueId: '83001' } }

// The screens open directly, without the one before them. That is why `consultantAssignment` gets
// `addClueInfo` through `stored`.
openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/clueList': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/clueVisitRegistration': clue,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/addClue': {
    ...sales,
    startsEmpty: true,
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/addHistory': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/clueDetail': clue,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/consultantAssignment': {
    startsEmpty: true,
    ...sales,
    stored: { addClueInfo: { custName: '纪秀云', isSelf: '1' } },
  },
})
