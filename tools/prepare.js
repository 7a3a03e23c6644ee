import { execSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { ensureChromium } from './chromium.js'

// Runs before `npm start` and `npm test`: fetches whatever a fresh checkout, or a changed lock file, lacks.
const marker = 'node_modules/.installed'
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
const installed = existsSync(marker) ? readFileSync(marker, 'utf8') : ''

if (installed !== wanted) {
  try {
    // Adds and removes single packages, so that a failure leaves what works; what has been fetched before is used again.
    execSync('npm install --no-save --no-audit --no-fund --prefer-offline', { stdio: ['ignore', 'inherit', 'pipe'] })
    writeFileSync(marker, wanted)
  } catch (error) {
    const [reason = ''] = /npm (?:error|ERR!) .*/.exec(String(/** @type {{ stderr?: Buffer }} */ (error).stderr)) ?? []
    console.error(`The packages could not be installed: ${reason || 'npm failed'}`)
    if (!existsSync('node_modules/vite')) process.exit(1)
    console.error('Going on with those that are there.')
  }
}

if (process.argv.includes('--browser')) ensureChromium()
