/*
 * Starts a local run of the game and keeps it up until a signal ends it. The port is settled
 * first, because claiming the saved players records it and the server then listens on it. Content
 * and client are built before the server starts; in watch mode the client build is left out and
 * the server works from the sources.
 */
import { parseArgs } from 'node:util';
import { buildClient } from '../client/build';
import { buildContent } from '../content/build';
import { progress } from '../shared/progress';
import { takePlayers } from './players';
import { freePort, isFree } from './port';
import { serveGame } from './serve';

const DEFAULT_PORT = 8080;

/** `npm start`: builds what has changed and serves the game; with `--watch`, changes show at once. */
export async function main(args: string[]): Promise<void> {
  const { values } = parseArgs({
    args,
    options: { port: { type: 'string' }, watch: { type: 'boolean' }, board: { type: 'string' } },
  });
  const { board } = values;
  // Besides refusing other values, this narrows `board` from a string to the two choices that
  // `serveGame` accepts.
  if (board !== undefined && board !== 'levels' && board !== 'classic')
    throw new Error('--board is "levels" or "classic".');
  // The option wins over the environment variable. An empty value counts as no request, so the
  // search from the default port applies.
  const requested = values.port ?? process.env.PORT;
  const port = requested ? await wantedPort(requested) : await freePort(DEFAULT_PORT);
  await progress('Building the content', () => buildContent());
  if (!values.watch) await progress('Building the client', buildClient);
  const client = values.watch ? undefined : 'dist/client';
  const stateFile = await takePlayers(port);
  const { url, close } = await serveGame({ port, client, stateFile, board });
  console.log(`\nThe game is at ${url}\nCtrl+C ends it.`);
  if (!stateFile)
    console.log('Another run is using the saved players. This one starts without them and saves nothing.');
  for (const signal of ['SIGINT', 'SIGTERM']) {
    // The handler is gone after its first signal, so a second Ctrl+C during a slow close ends the
    // process at once. The exit follows even when closing fails.
    process.once(signal, () => void close().finally(() => process.exit()));
  }
}

async function wantedPort(text: string): Promise<number> {
  const port = Number(text);
  if (!Number.isInteger(port) || port < 0 || port > 65_535)
    throw new Error(`"${text}" is not a port number.`);
  // The run that owns the state file is identified by its port, so pick a concrete one here.
  if (port === 0) return freePort(DEFAULT_PORT);
  // A requested port is never swapped for the next free one, unlike the default.
  if (!(await isFree(port))) throw new Error(`Port ${port} is taken by another program.`);
  return port;
}
