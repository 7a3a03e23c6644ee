import { perRun } from '@/platform/run'
import type { Position, SharedParameters } from '@/platform/vendors'

/** What this phone is and has; tests change it at any time. */
export const device = perRun(() => ({
  /** The Android version: 34 is Android 14. */
  apiLevel: 34,
  number: '13800000001',
  mobileData: true,
  position: { latitude: 31.0303, longitude: 121.2277 } as Position,
  city: '上海市',
  /** By their Android package names. */
  apps: ['com.tencent.mm', 'com.tencent.mobileqq', 'com.autonavi.minimap'],
  opensDocuments: true,
  badge: 0,
  /** In bytes. */
  cache: 13_002_342,
  /** The link that launched the app, until the app has read it. */
  launchArguments: '',
  /** What the link carried by which the app was installed, until the app has heard of it. */
  installedBy: undefined as SharedParameters | undefined,
}))
