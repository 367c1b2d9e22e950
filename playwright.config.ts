import { defineConfig } from "@playwright/test";

export default defineConfig({
  testDir: "e2e",
  globalSetup: "./e2e/tayyorla.ts",
  fullyParallel: true,
  workers: "75%",
  forbidOnly: !!process.env.CI,
  // A busy machine makes a page late, not wrong
  retries: 2,
  timeout: 60_000,
  expect: { timeout: 20_000 },
  reporter: "list",
  use: {
    viewport: { width: 360, height: 740 },
    hasTouch: true,
    isMobile: true,
    locale: "uz-UZ",
    timezoneId: "Asia/Tashkent",
    screenshot: "only-on-failure",
  },
});
