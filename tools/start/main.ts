import { parseArgs } from 'node:util';
import { buildClient } from '../client/build';
import { buildContent } from '../content/build';
import { progress } from '../shared/progress';
import { type GameHost, serveGame } from './serve';

const DEFAULT_PORT = 8080;

/** `npm start`: builds what has changed and serves the game; with `--watch`, changes show at once. */
export async function main(args: string[]): Promise<void> {
  const { values } = parseArgs({ args, options: { port: { type: 'string' }, watch: { type: 'boolean' } } });
  const asked = values.port ?? process.env.PORT;
  await progress('Building the content', () => buildContent());
  if (!values.watch) await progress('Building the client', buildClient);
  const client = values.watch ? undefined : 'dist/client';
  const { url } = asked
    ? await serveGame({ port: portNumber(asked), client })
    : await serveOnFreePort(DEFAULT_PORT, client);
  console.log(`\nThe game is at ${url}\nCtrl+C ends it.`);
}

function portNumber(text: string): number {
  const port = Number(text);
  if (!Number.isInteger(port) || port < 0 || port > 65535) throw new Error(`"${text}" is no port number.`);
  return port;
}

async function serveOnFreePort(port: number, client?: string): Promise<GameHost> {
  try {
    return await serveGame({ port, client });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return serveOnFreePort(port + 1, client);
  }
}
