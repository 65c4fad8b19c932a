import { findNewVersion } from './newVersion.web'

const scriptOf = (build: string) => `/_expo/static/js/web/index-${build}.js`

/** Finds only the script of the build that runs. */
const querySelector = (selector: string) =>
  selector === `script[src$="/index-a1.js"]` ? { src: scriptOf('a1') } : null
Object.assign(global, { document: { querySelector } })
Object.assign(window, { location: { href: 'https://app.example/' } })

test.each([
  { host: 'has another build', page: `<script src="${scriptOf('b2')}"></script>`, isFound: true },
  { host: 'has the same build', page: `<script src="${scriptOf('a1')}"></script>`, isFound: false },
  { host: 'is hidden by a Wi-Fi with a page of its own', page: 'Accept', isFound: false },
  { host: 'does not answer', page: undefined, isFound: false },
])('a new version is found if the host $host: $isFound', async ({ page, isFound }) => {
  const fetch = jest.spyOn(global, 'fetch')
  if (page === undefined) fetch.mockRejectedValue(new Error('offline'))
  else fetch.mockResolvedValue({ text: () => Promise.resolve(page) } as Response)
  expect(Boolean(await findNewVersion())).toBe(isFound)
})
