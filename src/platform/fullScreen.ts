/** iPhones show only a video over the whole screen, and in their own way. */
type ApplePlayer = HTMLVideoElement & { webkitEnterFullscreen?: () => void }

/** Shows a video over the whole screen where the browser lets us; tells when the user has left it. */
export async function enterFullScreen(video: ApplePlayer, left: () => void) {
  video.addEventListener('webkitendfullscreen', left)
  video.addEventListener('fullscreenchange', () => {
    if (!document.fullscreenElement) left()
  })
  if (video.requestFullscreen) await video.requestFullscreen().catch(() => {})
  else video.webkitEnterFullscreen?.()
}

export async function leaveFullScreen() {
  if (document.fullscreenElement) await document.exitFullscreen()
}
