import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { ensureChromium } from './chromium.js'

// Runs before `npm start` and `npm test`: fetches whatever a fresh checkout, or a changed lock file, lacks.
const marker = 'node_modules/.package-lock.json'
const isCurrent = existsSync(marker) && statSync(marker).mtimeMs >= statSync('package-lock.json').mtimeMs
if (!isCurrent) execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })

if (process.argv.includes('--browser')) ensureChromium()
