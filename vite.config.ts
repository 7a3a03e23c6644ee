import vue from '@vitejs/plugin-vue'
import { playwright } from '@vitest/browser-playwright'
import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { sampleServer } from './sample/vite.ts'
import { launchOptions } from './tools/chromium.js'
import { firstFrame } from './tools/firstFrame.ts'

const vantStyles = readdirSync('node_modules/vant/es').map((name) => `vant/es/${name}/style`)

export default defineConfig(({ command, mode }) => {
  // Tests have a server of their own, whatever `.env.local` says.
  const envDir = mode === 'test' ? false : import.meta.dirname
  // While it is developed without a real server, the app gets the sample server and the phone's stand-ins.
  process.env.VITE_SAMPLE ??= command === 'serve' && !loadEnv(mode, envDir).VITE_SERVER ? 'on' : 'off'
  return {
    envDir,
    plugins: [
      // Pictures have plain addresses under public/.
      vue({ template: { transformAssetUrls: false } }),
      firstFrame(),
      ...(process.env.VITE_SAMPLE === 'on' ? [sampleServer()] : []),
    ],
    define: {
      // All components are of the newer kind, which needs less of Vue.
      __VUE_OPTIONS_API__: false,
      // It has to be there when no picture can be had.
      MISSING_PICTURE: JSON.stringify(readFileSync('public/static/missing.svg', 'utf8')),
    },
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    server: { host: true },
    // Found late, a dependency would reload the page; the styles are plain files.
    optimizeDeps: {
      include: [
        'vue',
        'pinia',
        'vant',
        'dompurify',
        'modern-screenshot',
        'marked',
        'eventsource-parser',
        '@tiptap/core',
        '@tiptap/pm/state',
        '@tiptap/starter-kit',
        '@tiptap/extension-image',
      ],
      exclude: vantStyles,
    },
    build: {
      // An iPhone remembers a preload that has failed, beyond a reload too.
      modulePreload: false,
      // The README tells this range; `lib` in tsconfig.json holds the code to it.
      target: ['chrome108', 'safari15.4'],
      rolldownOptions: {
        output: {
          codeSplitting: {
            groups: [
              // On a phone's network files cost more than bytes: all that the first screen needs is one of each kind,
              { name: 'start', test: /\/src\/(main\.ts|pages\/index\/index\.vue)/, priority: 2 },
              // one of what the home tab adds after it,
              {
                name: 'home',
                test: /\/src\/(afterLaunch|pages\/index\/|.*\/(Publish|ExhibitorPush|IntegralBtn|StoreVipBar|askAndroid)\.)/,
                priority: 2,
              },
              // and one of what most pages share.
              { name: 'shared', test: /\/(src|node_modules)\//, minShareCount: 4, priority: 1 },
            ],
          },
        },
      },
    },
    test: {
      include: ['{src,sample,test}/**/*.test.ts'],
      setupFiles: ['test/setup.ts'],
      // A page's code is compiled when a test first opens it, which takes its time on a busy machine.
      testTimeout: 120_000,
      // The browser reports each refused request, too; `test/setup.ts` throws what nobody expects.
      onConsoleLog: (log) => !log.startsWith('PromiseRejectionEvent'),
      expect: { poll: { timeout: 30_000 } },
      browser: {
        enabled: true,
        headless: true,
        screenshotFailures: false,
        provider: playwright({
          // Whatever can't be tapped by then is not there.
          actionTimeout: 30_000,
          contextOptions: {
            // Pages stand at once, so that a test never meets two of them.
            reducedMotion: 'reduce',
            // The server's times are its own, wherever the phone is.
            timezoneId: 'America/Los_Angeles',
          },
          launchOptions: launchOptions(),
        }),
        instances: [{ browser: 'chromium', viewport: { width: 375, height: 812 } }],
      },
    },
  }
})
