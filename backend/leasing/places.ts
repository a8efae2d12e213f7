import type { Spot } from '../map.ts'

/** What stores devices: the central warehouse, delivery points near the customers, and disinfection centres. */
export interface Place {
  warehouseId: string
  warehouseName: string
  kind: 'central' | 'point' | 'centre'
  spot: Spot
  address: string
  contact: string
  phone: string
}

export const CENTRAL = '600'

const place = (
  warehouseId: string,
  kind: Place['kind'],
  warehouseName: string,
  spot: Spot,
  address: string,
  contact: string,
  phone: string,
): Place => ({ warehouseId, kind, warehouseName, spot, address: `上海市静安区${address}`, contact, phone })

export const warehouses = [
  place(CENTRAL, 'central', 'zizuze', [90, -110], '仓储路1号', '孙平', '13800000011'),
  place('601', 'point', '康宁路配送点', [150, 60], '康宁路2号', '沈志高', '13611110601'),
  place('602', 'point', '安泰路配送点（约1.4公里外）', [1100, 900], '安泰路199号', '卢敏', '13611110602'),
  place('603', 'point', '福康里配送点', [-240, 180], '福康里1号', '谭芳', '13611110603'),
  place('701', 'centre', '静安消洗中心', [-160, -90], '净安路8号', '石磊', '13611110701'),
  place('702', 'centre', '长宁消洗中心（约2.6公里外）', [-2200, 1400], '净宁路30号', '邹勇', '13611110702'),
]

/** What people call a place; the service keeps the central warehouse under a name of its own. */
export const nameOf = ({ kind, warehouseName }: Pick<Place, 'warehouseName'> & { kind: string }) =>
  kind === 'central' ? '静安中心仓库' : warehouseName

export const warehouse = (id: unknown) => warehouses.find((one) => one.warehouseId === String(id))
