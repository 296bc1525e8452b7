import { rm } from 'node:fs/promises';
import type { TestProject } from 'vitest/node';
import { buildPage } from '#tools/client/build';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the client that the journeys play. */
    client: string;
  }
}

/** Builds the client with the journeys' entry script, once for all test files. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const client = await buildPage('/e2e/page.ts');
  project.provide('client', client);
  return () => rm(client, { recursive: true });
}
