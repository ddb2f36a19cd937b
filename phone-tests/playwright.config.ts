import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: '.',
  // Each run empties its folder, also while the browser tests are running.
  outputDir: '../test-results/phones',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: 2,
  retries: process.env.CI ? 1 : 0,
  timeout: 120_000,
  reporter: [['list']],
  projects: [{ name: 'android' }, { name: 'ios' }],
});
