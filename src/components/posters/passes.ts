import { TIMEOUT } from '@/config/settings'
import { toDataUrl } from '@/platform/files'
import { inTime } from '@/platform/network'

/** What admits one person to a fair or conference. The pictures are data URLs, ready to be drawn. */
export interface Pass {
  qrcode: string
  image: string
  zhanhui_name: string
  zhanhui_name_en: string
  /** The holder. */
  lxrName: string
  mer_name: string
  job?: string
  /** "menpiao" for a visitor, otherwise the stand. */
  svg_id: string
}

/** A code is small: where a full hall holds it up, it is better asked for again than waited for. */
export const fetchCode = (address: string) => inTime(TIMEOUT.request, () => toDataUrl(address))

const PATIENCE = 1500
/** The fair's picture only adorns a pass: whoever stands at the gate on a bad line gets the code without it. */
export const adornment = (picture: Promise<string>) =>
  Promise.race([picture, new Promise<string>((resolve) => setTimeout(resolve, PATIENCE, ''))]).catch(() => '')

const kinds = {
  attendee: { name: '参会证', english: 'Vistor', welcome: '欢迎莅临参会凭二维码刷卡核验签到' },
  visitor: { name: '观展证', english: 'Vistor', welcome: '欢迎莅临观展凭二维码刷卡入闸' },
  exhibitor: { name: '展商证', english: 'Exhibitor', welcome: '欢迎莅临观展' },
}

/** All passes of a conference are alike; at a fair the stand decides. */
export function passKind({ svg_id }: Pick<Pass, 'svg_id'>, isConference = false) {
  const kind = isConference ? 'attendee' : svg_id === 'menpiao' ? 'visitor' : 'exhibitor'
  return { kind, ...kinds[kind], stand: kind === 'exhibitor' ? svg_id : '' }
}
