import { execute } from '@/api/modules/execute'
import { mask } from '@/platform/feedback'
import { readGeo } from '@/records/mapAnswers'

/** Longitude and latitude (GCJ-02) of an address; undefined when the map service does not know it. */
async function find(address: string): Promise<string[] | undefined> {
  const close = mask('加载中', { block: false })
  try {
    return readGeo((await execute.getGeo(address)).msg)
  } catch {
    return undefined
  } finally {
    close()
  }
}

/** The map applications that an address can be opened in, and the link that each of them takes. */
export const maps = [
  {
    name: '打开高德地图',
    missing: '未下载高德地图',
    async link(address: string) {
      const [lon, lat] = (await find(address)) ?? []
      if (!lon || !lat) return undefined
      const name = encodeURIComponent(address)
      return `androidamap://viewMap?sourceApplication=Orvanta&poiname=${name}&lat=${lat}&lon=${lon}&dev=0`
    },
  },
  {
    name: '打开百度地图',
    missing: '未下载百度地图',
    link: (address: string) =>
      `baidumap://map/geocoder?src=andr.baidu.openAPIdemo&address=${encodeURIComponent(address)}`,
  },
  {
    name: '打开腾讯地图',
    missing: '未下载腾讯地图！',
    link: (address: string) =>
      `qqmap://map/search?&from=${encodeURIComponent('我的位置')}&center=CurrentLocation&keyword=${encodeURIComponent(address)}`,
  },
]
