import { defineConfig } from '@playwright/test';

import walks from './playwright.config.mts';

export default defineConfig(walks, { testMatch: 'pictures/*.walk.ts', outputDir: '../test-results/pictures', retries: 0 });
