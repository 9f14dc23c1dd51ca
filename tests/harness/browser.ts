import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { browserOptions } from './launchApp.ts';

declare module 'vitest' {
  export interface ProvidedContext {
    browser: string;
  }
}

/** One browser for all walks; each walk gets a window of its own in it. */
export default async function launchBrowser(project: TestProject) {
  const server = await chromium.launchServer(browserOptions());
  project.provide('browser', server.wsEndpoint());
  return () => server.close();
}
