import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'chrome']
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'

/** The Chromium that the tests run in: the setting CHROMIUM, or the first one on the PATH. */
function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of NAMES) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      const file = join(folder, name)
      if (existsSync(file)) return file
    }
  }
  return existsSync(MAC) ? MAC : undefined
}

/** How the tests and the benchmark start it: without the requests that it makes for itself. */
export const launchOptions = () => ({
  executablePath: findChromium(),
  args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
})

/** On Debian as root, installs Chromium and the Chinese fonts; elsewhere says what to install. */
export function ensureChromium() {
  if (findChromium()) return
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    const run = (/** @type {string[]} */ ...words) =>
      execFileSync('apt-get', words, { stdio: ['ignore', 'ignore', 'inherit'] })
    run('update', '-qq')
    run('install', '-y', '-qq', 'chromium', 'fonts-noto-cjk')
  }
  if (!findChromium()) {
    console.error('The tests need Chromium: install it, or name its program in the setting CHROMIUM.')
    process.exit(1)
  }
}
