import { addAssistive } from './modules/addAssistive'
import { addClue } from './modules/addClue'
import { addCustom } from './modules/addCustom'
import { addCustomer } from './modules/addCustomer'
import { addHistory } from './modules/addHistory'
import { addStaff } from './modules/addStaff'
import { appConfig } from './modules/appConfig'
import { assistiveWorkOderDetail } from './modules/assistiveWorkOderDetail'
import { astCommon } from './modules/astCommon'
import { buySuspend } from './modules/buySuspend'
import { careDropIn } from './modules/careDropIn'
import { changePwd } from './modules/changePwd'
import { chargeBack } from './modules/chargeBack'
import { clueDetail } from './modules/clueDetail'
import { clueList } from './modules/clueList'
import { clueVisitRegistration } from './modules/clueVisitRegistration'
import { common } from './modules/common'
import { configExecuteInfo } from './modules/configExecuteInfo'
import { configTable } from './modules/configTable'
import { configTaskExecute } from './modules/configTaskExecute'
import { configTaskReservation } from './modules/configTaskReservation'
import { crmCustomer } from './modules/crmCustomer'
import { crmCustomerGeneral } from './modules/crmCustomerGeneral'
import { crmOrder } from './modules/crmOrder'
import { crmOrderGeneral } from './modules/crmOrderGeneral'
import { crmScoreBalace } from './modules/crmScoreBalace'
import { crmSurvey } from './modules/crmSurvey'
import { crmSurveyTemplate } from './modules/crmSurveyTemplate'
import { cusInfo } from './modules/cusInfo'
import { deliverGoods } from './modules/deliverGoods'
import { directEntrance } from './modules/directEntrance'
import { disabilityEvaluation } from './modules/disabilityEvaluation'
import { disinfectRecord } from './modules/disinfectRecord'
import { driverCommon } from './modules/driverCommon'
import { driverManage } from './modules/driverManage'
import { dzHomePage } from './modules/dzHomePage'
import { evaluatedTaskDetail } from './modules/evaluatedTaskDetail'
import { evaluateExecuteProjectBased } from './modules/evaluateExecuteProjectBased'
import { evaluateGrid } from './modules/evaluateGrid'
import { evaluateGridNoProjectBased } from './modules/evaluateGridNoProjectBased'
import { evaluateTaskNoProjectBased } from './modules/evaluateTaskNoProjectBased'
import { evaluateTaskProjectBased } from './modules/evaluateTaskProjectBased'
import { excavate } from './modules/excavate'
import { execusInfo } from './modules/execusInfo'
import { execute } from './modules/execute'
import { executeInfo } from './modules/executeInfo'
import { followUpVisit } from './modules/followUpVisit'
import { hlyCommonCustomer } from './modules/hlyCommonCustomer'
import { hlyHomePage } from './modules/hlyHomePage'
import { hlyWorkOrder } from './modules/hlyWorkOrder'
import { home } from './modules/home'
import { homeVisitHlyCommonCustomer } from './modules/homeVisitHlyCommonCustomer'
import { homeVisitHlyHomePage } from './modules/homeVisitHlyHomePage'
import { homeVisitHlyWorkOrder } from './modules/homeVisitHlyWorkOrder'
import { informationProviderSign } from './modules/informationProviderSign'
import { IntelligentQA } from './modules/IntelligentQA'
import { lastMonthBuy } from './modules/lastMonthBuy'
import { leaseWarning } from './modules/leaseWarning'
import { login } from './modules/login'
import { longCareCommon } from './modules/longCareCommon'
import { materialWorkOrder } from './modules/materialWorkOrder'
import { mine } from './modules/mine'
import { myFiles } from './modules/myFiles'
import { noPlanForMonth } from './modules/noPlanForMonth'
import { noPlanForMonthDetail } from './modules/noPlanForMonthDetail'
import { noProjectBasedUploadPhoto } from './modules/noProjectBasedUploadPhoto'
import { noPurchaseThisMonth } from './modules/noPurchaseThisMonth'
import { operationDetail } from './modules/operationDetail'
import { outbound } from './modules/outbound'
import { outboundList } from './modules/outboundList'
import { overdue } from './modules/overdue'
import { overdueExplain } from './modules/overdueExplain'
import { overdueWarning } from './modules/overdueWarning'
import { peopleSelect } from './modules/peopleSelect'
import { projectBasedUploadPhoto } from './modules/projectBasedUploadPhoto'
import { questionnaireSurvey } from './modules/questionnaireSurvey'
import { rank } from './modules/rank'
import { receive } from './modules/receive'
import { recExecution } from './modules/recExecution'
import { recovery } from './modules/recovery'
import { recoveryWorkOderDetail } from './modules/recoveryWorkOderDetail'
import { recycleGoods } from './modules/recycleGoods'
import { recycleOrderConfirmDelivery } from './modules/recycleOrderConfirmDelivery'
import { report } from './modules/report'
import { reservation } from './modules/reservation'
import { reservedConfigurationSheet } from './modules/reservedConfigurationSheet'
import { returnGoods } from './modules/returnGoods'
import { returnWarehouse } from './modules/returnWarehouse'
import { saleDetail } from './modules/saleDetail'
import { saleRequest } from './modules/saleRequest'
import { saleRequestList } from './modules/saleRequestList'
import { sampleRequest } from './modules/sampleRequest'
import { serviceCustomer } from './modules/serviceCustomer'
import { serviceCustomerDetail } from './modules/serviceCustomerDetail'
import { settlement } from './modules/settlement'
import { spsHomePage } from './modules/spsHomePage'
import { stopCustomer } from './modules/stopCustomer'
import { storeDetail } from './modules/storeDetail'
import { suggestion } from './modules/suggestion'
import { taskExecute } from './modules/taskExecute'
import { taskReservation } from './modules/taskReservation'
import { throughEntry } from './modules/throughEntry'
import { trainDropIn } from './modules/trainDropIn'
import { userSign } from './modules/userSign'
import { visitList } from './modules/visitList'
import { warehouseList } from './modules/warehouseList'
import { warehousing } from './modules/warehousing'
import { workbenchTask } from './modules/workbenchTask'
import { workbenchTaskFollow } from './modules/workbenchTaskFollow'
import { workList } from './modules/workList'
import { workListexecute } from './modules/workListexecute'
import { workListSaleRequest } from './modules/workListSaleRequest'
import { workOrderDetail } from './modules/workOrderDetail'
import { zjlDetails } from './modules/zjlDetails'
import { zjlHomePage } from './modules/zjlHomePage'

/** Every endpoint of the back end, by group: `api.execute.getRegeo(position)`. */
export const api = {
  login,
  home,
  common,
  mine,
  userSign,
  changePwd,
  suggestion,
  myFiles,
  IntelligentQA,
  throughEntry,
  directEntrance,
  longCareCommon,
  addStaff,
  rank,
  execute,
  careDropIn,
  settlement,
  report,
  trainDropIn,
  execusInfo,
  hlyHomePage,
  hlyCommonCustomer,
  hlyWorkOrder,
  homeVisitHlyHomePage,
  homeVisitHlyWorkOrder,
  homeVisitHlyCommonCustomer,
  dzHomePage,
  serviceCustomer,
  serviceCustomerDetail,
  addCustomer,
  stopCustomer,
  noPlanForMonthDetail,
  noPlanForMonth,
  storeDetail,
  evaluateTaskNoProjectBased,
  evaluateTaskProjectBased,
  evaluateExecuteProjectBased,
  evaluatedTaskDetail,
  evaluateGrid,
  peopleSelect,
  disabilityEvaluation,
  questionnaireSurvey,
  evaluateGridNoProjectBased,
  projectBasedUploadPhoto,
  noProjectBasedUploadPhoto,
  informationProviderSign,
  crmCustomer,
  crmScoreBalace,
  crmOrder,
  crmSurveyTemplate,
  crmSurvey,
  crmCustomerGeneral,
  crmOrderGeneral,
  workbenchTask,
  workbenchTaskFollow,
  followUpVisit,
  recovery,
  recExecution,
  taskReservation,
  taskExecute,
  executeInfo,
  configTable,
  configTaskReservation,
  configTaskExecute,
  reservedConfigurationSheet,
  configExecuteInfo,
  workOrderDetail,
  assistiveWorkOderDetail,
  recoveryWorkOderDetail,
  cusInfo,
  astCommon,
  spsHomePage,
  lastMonthBuy,
  buySuspend,
  noPurchaseThisMonth,
  visitList,
  leaseWarning,
  overdueWarning,
  workListexecute,
  reservation,
  clueList,
  addClue,
  addHistory,
  clueDetail,
  clueVisitRegistration,
  workList,
  overdue,
  overdueExplain,
  appConfig,
  workListSaleRequest,
  zjlHomePage,
  zjlDetails,
  outboundList,
  outbound,
  warehousing,
  warehouseList,
  disinfectRecord,
  returnWarehouse,
  operationDetail,
  saleRequestList,
  saleRequest,
  addCustom,
  addAssistive,
  saleDetail,
  chargeBack,
  receive,
  sampleRequest,
  recycleOrderConfirmDelivery,
  driverManage,
  driverCommon,
  returnGoods,
  recycleGoods,
  deliverGoods,
  materialWorkOrder,
  excavate,
}
