/** The sample accounts: the last two digits of the phone number choose the role. */
export interface SampleUser {
  uid: string
  phone: string
  nickName: string
  tenant: number
  /** The first one is the session's. */
  roles: { roleKey: string; roleName: string }[]
  maxRoleKey: string
  /** Face and voice print are registered. */
  certified: boolean
  /** The home menus that the account sees; all of them when absent. */
  menus?: string[]
}

export const SAMPLE_PASSWORD = 'Orvanta2027'
/** The last characters of every sample account's ID number. */
export const SAMPLE_ID_END = '27001X'

const roleNames: Record<string, string> = {
  care_hly: '护理员',
  care_hlpxs: '护理培训师',
  project_hly: '项目护理员',
  project_hlpxs: '项目培训师',
  sps: '适配师',
  ast_dz: '站长',
  ast_qyjl: '区域经理',
  ast_sqjl: '省区经理',
  ast_csfzr: '城市负责人',
  ast_zjl: '总经理',
  ckgly: '仓库管理员',
  driver: '送货员',
  valuation_pgs: '评估员',
  sale_ylgw: '养老顾问',
  crm_role_sale: '客户经理',
}

type Row = [number: number, nickName: string, roles: string, menus?: string, tenant?: number]

const rows: Row[] = [
  [0, '周全', Object.keys(roleNames).join(' ')],
  [1, '林小雅', 'care_hly', 'long-care'],
  [2, '何静', 'care_hlpxs', 'long-care'],
  [3, '宋敏', 'project_hly', 'home-visit'],
  [4, '罗佳', 'project_hlpxs', 'home-visit'],
  [5, '陈立', 'sps', 'lease warehouse'],
  [6, '方华', 'ast_dz', 'lease data-board crm crm-general'],
  [7, '韩磊', 'ast_qyjl', 'lease data-board crm'],
  [8, '曹阳', 'ast_sqjl', 'lease data-board'],
  [9, '许诺', 'ast_csfzr', 'lease data-board'],
  [10, '高远', 'ast_zjl', 'lease data-board'],
  [11, '孙平', 'ckgly', 'warehouse'],
  [12, '马强', 'driver', 'driver'],
  [13, '郑洁', 'valuation_pgs', 'evaluate'],
  [14, '唐宁', 'sale_ylgw crm_role_sale', 'crm crm-general'],
  [15, '冯一诺', 'care_hly', 'long-care', 1],
  [16, '董晴', 'care_hly', 'long-care assistant', 4],
  [17, '袁野', 'care_hly', 'long-care assistant', 4],
  [18, '沈悦', 'care_hly', 'long-care'],
  [19, '姚静仪', 'care_hlpxs', 'long-care'],
  [20, '魏琳', 'valuation_pgs', 'evaluate'],
]

function toUser([number, nickName, roleKeys, menus, tenant = 5]: Row): SampleUser {
  const roles = roleKeys.split(' ').map((roleKey) => ({ roleKey, roleName: roleNames[roleKey]! }))
  return {
    uid: String(1000 + number),
    phone: `138000000${String(number).padStart(2, '0')}`,
    nickName,
    tenant,
    roles,
    maxRoleKey: (roles.findLast((role) => role.roleKey.startsWith('ast_')) ?? roles[0]!).roleKey,
    certified: number !== 0,
    menus: menus?.split(' '),
  }
}

export const users = rows.map(toUser)
