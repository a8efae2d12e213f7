/** What every user has: the personal centre and the assistant. */
import { openScreens } from './phone'

/**
 * One picture of the application's own serves as both the front and the back photo.
 */
const PHOTO = '/static/img/location.png'

// `changePwd` has no `as`, so it opens with nobody logged in. That is not the same as `as: 0`,
// which logs in the first account, because `logIn` compares with undefined. Most rows are forms
// that start empty; `myFiles/index` and `personSet` have to show something from the back end.
openScreens({
  '/pages/mine/changePwd': { startsEmpty: true },
  '/pages/mine/suggestion': {
    as: 1,
    query: { userId: '1001', userName: '林小雅', phonenumber: '13800000001' },
    startsEmpty: true,
  },
  '/pages/mine/iptSign': { as: 1, query: { userId: '1001' }, startsEmpty: true },
  '/pages/mine/myFiles/index': { as: 1, query: { userId: '1001' } },
  '/pages/mine/myFiles/personSet': {
    as: 1,
    query: {
      type: 'skill',
      userProfileId: '71001',
      userId: '1001',
      item: { userProfileDetailId: '901', type: '10', name: '压疮护理', content: '3' },
    },
  },
  '/pages/mine/myFiles/realName': { as: 1, startsEmpty: true },
  '/pages/mine/myFiles/realNameResult': {
    as: 1,
    query: { frontPhoto: PHOTO, backPhoto: PHOTO },
    startsEmpty: true,
  },
  '/pages/mine/myFiles/voicePrint': { as: 0, startsEmpty: true },
  '/pages/mine/myFiles/vocieData': { as: 1, startsEmpty: true },
  '/pages/accountManagement/index': { as: 0, startsEmpty: true },
  '/pages/accountManagement/addAccount': { as: 0, startsEmpty: true },
  '/pages/IntelligentQA/index': { as: 16, startsEmpty: true },
})
