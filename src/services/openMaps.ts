/*
 * Finds out which map apps are installed, lets the user choose one and opens it on the way to a
 * fixed target. The rows of one table serve the installed check, the choice and the address alike.
 * handleNavigation runs these steps in order and has to read the phone's position first, since
 * openURL hands the stored position to routeAddress. A position that can't be read and an app that
 * won't open end in a message to the user.
 */
import { MAP_SOURCE } from '@/config/settings'
import { platformName, type PlatformName } from '@/platform/device'
import { showActionSheet, showDialog, $showToast, whileBusy } from '@/platform/messages'
import { followPage } from '@/platform/pages/stack'
import { vendors, type OtherApp, type Position } from '@/platform/vendors'

export interface Place extends Position {
  name: string
}

interface MapApp extends OtherApp {
  title: string
  name: 'amap' | 'baidumap' | 'qqmap'
}

const mapApps: MapApp[] = [
  { title: '高德地图', name: 'amap', androidName: 'com.autonavi.minimap', iosName: 'iosamap://' },
  { title: '百度地图', name: 'baidumap', androidName: 'com.baidu.BaiduMap', iosName: 'baidumap://' },
  { title: '腾讯地图', name: 'qqmap', androidName: 'com.tencent.map', iosName: 'qqmap://' },
]

/** The address at which a map app plans the way from one place to another. */
export function routeAddress(app: MapApp['name'], platform: PlatformName, to: Place, from: Position) {
  const name = encodeURIComponent(to.name)
  const android = platform === 'android'
  if (app === 'amap') {
    const start = android ? 'amapuri://route/plan/?sid=&did=' : `iosamap://path?sourceApplication=${MAP_SOURCE}`
    return `${start}&dlat=${to.latitude}&dlon=${to.longitude}&dname=${name}&dev=0&t=0`
  }
  if (app === 'qqmap') {
    const target = `${to.latitude},${to.longitude}`
    return `qqmap://map/routeplan?type=drive&to=${name}&tocoord=${target}&referer=${MAP_SOURCE}`
  }
  // Only this address names the start; the other two leave it out. The %7C is an encoded "|"
  // between name and position.
  const ways = `origin=${from.latitude},${from.longitude}&destination=name:${name}%7Clatlng:${to.latitude},${to.longitude}`
  const end = android
    ? 'coord_type=wgs84&mode=driving&src=andr.baidu.openAPIdemo'
    : 'mode=driving&src=ios.baidu.openAPIdemo'
  return `baidumap://map/direction?${ways}&${end}`
}

/** Leads the user to a place with a map app of their choice. */
export class openMaps {
  private selfLocation?: Position

  constructor(private readonly target: Place) {}

  async getSelfLocation(): Promise<boolean> {
    try {
      this.selfLocation = await whileBusy('获取中...', () => vendors().locate())
      return true
    } catch {
      void $showToast('获取当前位置失败，请尝试打开定位信息重试')
      return false
    }
  }

  async handleNavigation() {
    const isHere = followPage()
    // Finding the position takes time; a user who has left the page by then gets no sheet.
    if (!(await this.getSelfLocation()) || !isHere()) return
    const { latitude, longitude, name } = this.target
    if (!Number(latitude) || !Number(longitude) || !name) return
    const { apps } = vendors()
    // The results keep the order of mapApps, so the filter can match them by place. Without apps
    // each is undefined and none is offered.
    const installed = await Promise.all(mapApps.map((app) => apps?.isInstalled(app)))
    const offered = mapApps.filter((_app, place) => installed[place])
    if (!offered.length) {
      void $showToast('请安装地图软件')
      return
    }
    const choice = await showActionSheet(
      offered.map((app) => app.title),
      '选择地图应用',
    )
    // The choice counts within the offered apps: with the first and third installed, 1 is qqmap. A
    // choice outside the list opens nothing.
    if (offered[choice]) await this.openURL(offered[choice], platformName())
  }

  async openURL(app: MapApp, platform: PlatformName) {
    try {
      await vendors().apps!.open(routeAddress(app.name, platform, this.target, this.selfLocation!), app.androidName)
    } catch (error) {
      void showDialog({ content: (error as Error).message, showCancel: false })
    }
  }
}
