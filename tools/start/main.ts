import { parseArgs } from 'node:util';
import { buildClient } from '../client/build';
import { buildContent } from '../content/build';
import { progress } from '../shared/progress';
import { type GameHost, serveGame } from './serve';

const DEFAULT_PORT = 8080;

/** `npm start`: builds what has changed and serves the game on one port. */
export async function main(args: string[]): Promise<void> {
  const { values } = parseArgs({ args, options: { port: { type: 'string' } } });
  const asked = values.port ?? process.env.PORT;
  await progress('Building the content', () => buildContent());
  await progress('Building the client', buildClient);
  const { url } = asked ? await serveGame(portNumber(asked)) : await serveOnFreePort(DEFAULT_PORT);
  console.log(`\nThe game is at ${url}\nCtrl+C ends it.`);
}

function portNumber(text: string): number {
  const port = Number(text);
  if (!Number.isInteger(port) || port < 0 || port > 65535) throw new Error(`"${text}" is no port number.`);
  return port;
}

async function serveOnFreePort(port: number): Promise<GameHost> {
  try {
    return await serveGame(port);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return serveOnFreePort(port + 1);
  }
}
