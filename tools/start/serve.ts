import { type BoardChoice, tablesFrom, withBoard } from '#server/configuration/Tables';
import { type RunningServer, startServer } from '#server/index';
import { CDN } from '../content/cdn';
import { readTables } from '../content/readTables';

export interface ServeOptions {
  /** 0 takes any free port. */
  port: number;
  /** The built client; without it the client is served from its sources, which are watched. */
  client?: string;
  /** The file that stores the players' state; without it, the state is lost when the server stops. */
  stateFile?: string;
  /** Overrides the knife board that the tables give players. */
  board?: BoardChoice;
}

/** Runs the game server, which serves client and content as well. */
export async function serveGame({ port, client, stateFile, board }: ServeOptions): Promise<RunningServer> {
  const loadTables = async () => withBoard(tablesFrom(await readTables()), board);
  const tables = await loadTables();
  if (client) return startServer({ port, stateFile, tables, neighbours: true, content: [client, CDN] });
  const { serveSources } = await import('./watch');
  const sources = await serveSources();
  const server = await startServer({
    port,
    stateFile,
    tables,
    neighbours: true,
    content: [CDN],
    otherwise: sources.middlewares,
  });
  sources.onTables(async () => server.game.loadTables(await loadTables()));
  return server;
}
