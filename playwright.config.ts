import { defineConfig } from '@playwright/test'

// Metro's types make process.env a record of anything.
const environment: Record<string, string | undefined> = process.env

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  // Browsers draw on cores of their own: a worker for each core takes longer.
  workers: '50%',
  // A slow machine may lose a race once; a real fault fails every time.
  retries: environment.CI ? 1 : 0,
  reporter: 'list',
  // The app's start takes several seconds where many journeys share a slow machine: only what hangs
  // should fail.
  timeout: 60_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Pages that come with a movement would keep every step waiting.
    contextOptions: { reducedMotion: 'reduce' },
    locale: 'en-HK',
    timezoneId: 'Asia/Hong_Kong',
    // Recording costs a quarter of the time; `npx playwright test name --trace on` shows what happened.
    trace: 'on-first-retry',
    launchOptions: { executablePath: environment.CHROME_PATH },
  },
})
