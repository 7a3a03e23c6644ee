import type { Size } from '@/utils/zoom'

/** A landscape video takes the room's width, any other its height; one without a size is fitted into it. */
export function placeVideo(video: Size | undefined, room: Size): Size {
  if (!video?.width || !video.height) return room
  return video.height < video.width
    ? { width: room.width, height: (video.height * room.width) / video.width }
    : { width: (video.width * room.height) / video.height, height: room.height }
}
