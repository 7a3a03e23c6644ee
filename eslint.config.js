import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import importX from 'eslint-plugin-import-x'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

// The folders of src from the lowest to the highest; those in one row may use each other.
const layers = [
  ['config'],
  ['platform'],
  ['utils'],
  ['services'],
  ['api', 'store'],
  ['composables'],
  ['ui'],
  ['components'],
  ['pages', 'pageMine', 'pagePro', 'pagepublic', 'pageAdmin'],
]

/**
 * Makes one zone for each row but the last, which has nothing above it. slice(0, -1) keeps the
 * indexes, so level + 1 is the next row up in layers. For ['api', 'store'], at level 4, the
 * targets are those two folders, and the forbidden sources are composables, ui, components, the
 * five page folders, App.vue and main.ts. Neither api nor store is in that list, which is why they
 * may import each other.
 */
const upward = layers.slice(0, -1).map((folders, level) => ({
  target: folders.map((folder) => `./src/${folder}`),
  from: [
    ...layers
      .slice(level + 1)
      .flat()
      .map((folder) => `./src/${folder}`),
    './src/App.vue',
    './src/main.ts',
  ],
  message:
    'Each imports only from those before it: config, platform, utils, services, api and store, composables, ui, components, pages.',
}))

/** Times are the server's, by its clock and in its zone; the phone's differ. */
const clocks = [
  {
    selector:
      'CallExpression[callee.object.name="Date"][callee.property.name="now"], NewExpression[callee.name="Date"][arguments.length=0]',
    message: 'Take now() or phoneTime() of src/platform/clock.ts.',
  },
  {
    selector: 'MemberExpression[property.name=/^(get|set)(FullYear|Month|Date|Day|Hours|Minutes)$/]',
    message: 'That is the phone’s own zone: src/utils/dates.ts reads and writes the server’s.',
  },
]

/**
 * Where two entries that match a file set the same rule with options, the later options replace
 * the earlier ones and are not merged. That is why the src/api entry at the end spreads clocks
 * again: with the template rule alone, the clock checks would stop for that folder. A new
 * no-restricted-syntax entry has to repeat what should still hold.
 */
export default ts.config(
  { ignores: ['dist', 'node_modules'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    plugins: { 'import-x': importX },
    settings: { 'import-x/resolver-next': [createTypeScriptImportResolver()] },
    rules: {
      'vue/multi-word-component-names': 'off',
      // The type checker knows every name.
      'no-undef': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      // Packages first, then `@/…`, then what lies near, each by the alphabet.
      'import-x/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', ['sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          alphabetize: { order: 'asc', caseInsensitive: true },
          'newlines-between': 'never',
        },
      ],
    },
  },
  {
    files: ['src/**'],
    rules: {
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: [
            ...upward,
            {
              target: './src/ui',
              from: ['./src/api', './src/store'],
              message: 'What knows a record of the trade, or asks the server, belongs in components.',
            },
            {
              target: './src',
              from: './sample',
              message: 'Only the start-up may switch the sample server on.',
            },
          ],
        },
      ],
    },
  },
  {
    // Tests look at the whole app.
    files: ['src/main.ts', 'src/**/*.test.ts'],
    rules: { 'import-x/no-restricted-paths': 'off' },
  },
  {
    files: ['src/{pages,pageMine,pagePro,pagepublic,pageAdmin}/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^@/(pages|pageMine|pagePro|pagepublic|pageAdmin)/',
              message: 'Pages reach each other by path. What two pages share lies beside them, or in components.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', '**/*.test.ts'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...['window', 'navigator', 'localStorage', 'sessionStorage', 'fetch', 'WebSocket', 'location', 'history'].map(
          (name) => ({ name, message: 'Only src/platform reaches the browser.' }),
        ),
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', 'src/utils/dates.ts', 'src/ui/calendar/**', '**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...clocks] },
  },
  {
    files: ['src/api/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...clocks,
        {
          selector: 'TemplateLiteral:not(TaggedTemplateExpression > TemplateLiteral)',
          message: 'Write path`…`, which encodes each value as one segment.',
        },
      ],
    },
  },
)
