import importX from 'eslint-plugin-import-x'
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import reactHooks from 'eslint-plugin-react-hooks'
import tseslint from 'typescript-eslint'

// The floors of the house, lowest first. A file may import from its own floor and from those below.
const floors = ['platform', 'core', 'ui', 'features', 'shell']
const floorRules = floors.map((floor, index) => ({
  target: `./src/${floor}`,
  from: floors.slice(index + 1).map(upper => `./src/${upper}`),
  message: 'Imports run downwards only: platform, core, ui, features, shell.',
}))

// The features in their order: each may import from those before it, and can be read without the others.
const features = [
  'inbox',
  'settings',
  'malls',
  'account',
  'cards',
  'events',
  'offers',
  'rewards',
  'dining',
  'receipts',
  'parking',
  'payment',
  'redemption',
  'home',
  'member',
]
const featureRules = [
  ...features.map((feature, index) => ({
    target: `./src/features/${feature}/**/!(*.test).{ts,tsx}`,
    from: features.slice(index + 1).map(later => `./src/features/${later}`),
    message:
      `Features import those before them alone: ${features.join(', ')}. What both need belongs to ` +
      'the earlier one, or to a floor below; a worker of the later one can listen to the earlier.',
  })),
  {
    target: `./src/features/!(${features.join('|')})/**`,
    from: ['./src/features'],
    message: 'Give a new feature its place in the order, in eslint.config.mjs and in the README.',
  },
]

// One of these in the start weighs more than a whole feature's code.
const heavyLibraries = [
  '@noble/ciphers',
  'barcode-detector',
  'entities',
  'expo-calendar',
  'expo-camera',
  'expo-image-manipulator',
  'expo-image-picker',
  'expo-media-library',
  'expo-sharing',
  'fast-xml-parser',
  'jsbarcode',
  'leaflet',
  'node-forge',
  'qrcode',
  'react-native-maps',
  'react-native-view-shot',
]

export default tseslint.config(
  {
    ignores: [
      'node_modules',
      'dist',
      'android',
      'ios',
      '.expo',
      'playwright-report',
      'test-results',
    ],
  },
  {
    files: ['**/*.{ts,tsx}'],
    extends: [...tseslint.configs.recommendedTypeChecked],
    languageOptions: {
      parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname },
    },
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: { 'import-x/resolver-next': [createTypeScriptImportResolver()] },
    rules: {
      ...reactHooks.configs.recommended.rules,
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_' },
      ],
      // The app's services are plain records of functions without "this", which may be taken apart.
      '@typescript-eslint/unbound-method': 'off',
      // Metro takes pictures, fonts and films through require() alone.
      '@typescript-eslint/no-require-imports': [
        'error',
        { allow: ['\\.(png|jpg|gif|mp4|webm|woff2)$'] },
      ],
      'import-x/no-cycle': 'error',
      // Packages first, then the floors, then the neighbours; "eslint --fix" puts them in order.
      'import-x/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', 'sibling'],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'never',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      'import-x/no-restricted-paths': [
        'error',
        { zones: [...floorRules, ...featureRules].filter(zone => zone.from.length > 0) },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'JSXOpeningElement[name.name="Image"] > JSXAttribute[name.name="alt"]',
          message: 'Browsers leave it out: a Picture has its name everywhere.',
        },
      ],
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: heavyLibraries.flatMap(name => [`/${name}`, `/${name}/*`]),
              allowTypeImports: true,
              message: 'It is heavy: load it with import() where it is used.',
            },
          ],
        },
      ],
    },
  },
  // Playwright's fixtures hand their value to a function that is called "use", but is no hook.
  { files: ['e2e/**/*.ts'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
  // A phone gives many answers later that are known at once here.
  { files: ['phone/device/*.ts'], rules: { '@typescript-eslint/require-await': 'off' } },
)
