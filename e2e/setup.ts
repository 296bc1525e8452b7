/*
 * Starts a server for the built client before the tests and passes them its address.
 */
import type { TestProject } from 'vitest/node';
import { serveGame } from '#tools/start/serve';

declare module 'vitest' {
  interface ProvidedContext {
    gameUrl: string;
  }
}

/** Serves the built game for the journeys. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const game = await serveGame({ port: 0, client: 'dist/client' });
  project.provide('gameUrl', game.url);
  // Vitest calls the returned function as teardown.
  return game.close;
}
