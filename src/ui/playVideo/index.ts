import { showOver } from '@/platform/pages/lifecycle'
import FullScreenVideo from './FullScreenVideo.vue'

/** Plays a video over the whole screen until it ends, the user moves its position or leaves the full screen. */
export const playFullScreen = (address: string) => showOver(FullScreenVideo, { address })

/** A still picture that the storage makes of a stored video's beginning. */
export const videoCover = (address: string) => `${address}?x-oss-process=video/snapshot,t_1,m_fast`
