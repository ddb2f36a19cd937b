import { defineConfig, type OxlintOverride } from 'oxlint';

/** From bottom to top: a file may import from its own folder and from the layers below. */
const layers = [
  'platform',
  'utils',
  'i18n',
  'model',
  'navigation',
  'api',
  'stores',
  'fields',
  'live',
  'ui',
  'report-engine',
  'cells',
];
/** Features are above all layers and do not import each other. */
const features = [
  'auth',
  'solutions',
  'reports',
  'records',
  'field-settings',
  'collaboration',
  'inbox',
  'people',
];

const forbid = (folder: string, others: string[]): OxlintOverride => ({
  files: [`src/${folder}/**`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        paths:
          folder === 'platform'
            ? []
            : [
                {
                  name: 'react-native',
                  importNames: ['Modal'],
                  message: 'It turns iPhones upright: use the one of @/platform/Modal.',
                },
                {
                  name: '@shopify/flash-list',
                  message: 'It mounts all rows on hidden screens of browsers: use @/platform/FlashList.',
                },
              ],
        patterns: [
          {
            group: others.map((other) => `@/${other}/**`),
            message:
              'A file may import only from its own folder and from the layers below it (see docs/architecture.md).',
          },
        ],
      },
    ],
  },
});

export default defineConfig({
  plugins: ['typescript', 'react', 'import', 'unicorn', 'oxc'],
  categories: { correctness: 'error' },
  ignorePatterns: ['dist', 'build', 'node_modules'],
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/consistent-type-imports': 'error',
    'no-console': ['error', { allow: ['error'] }],
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  overrides: [
    {
      files: ['src/**'],
      excludeFiles: ['src/**/*.test.ts', 'src/report-engine/pipeline/plainReport.ts'],
      rules: {
        'no-restricted-properties': [
          'error',
          {
            property: 'toSorted',
            message: 'The JavaScript engine of the phones lacks it: use [...list].sort().',
          },
          ...['toLocaleLowerCase', 'toLocaleUpperCase'].map((property) => ({
            property,
            message: 'On phones set to Turkish, it makes "gıf" of "GIF".',
          })),
        ],
      },
    },
    ...layers.map((layer, index) => forbid(layer, [...layers.slice(index + 1), ...features, 'app'])),
    ...features.map((feature) => forbid(feature, [...features.filter((other) => other !== feature), 'app'])),
    {
      files: ['local-platform/**', 'scripts/**', 'bench/**', 'tests/**', 'phone-tests/**'],
      rules: { 'no-console': 'off' },
    },
  ],
});
