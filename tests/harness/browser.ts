import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  export interface ProvidedContext {
    browser: string;
  }
}

/** One browser for all walks; each walk gets a window of its own in it. */
export default async function launchBrowser(project: TestProject) {
  const server = await chromium.launchServer({
    executablePath: process.env.CHROMIUM || undefined,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
  });
  project.provide('browser', server.wsEndpoint());
  return () => server.close();
}
