import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serveFiles } from '#server/files';
import { CDN } from '../content/build';

export interface GameHost {
  url: string;
  close(): Promise<void>;
}

export interface ServeOptions {
  /** 0 takes any free port. */
  port: number;
  /** The built client; without it the client is served from its sources, which are watched. */
  client?: string;
}

/** Serves client and content on one port. */
export async function serveGame({ port, client }: ServeOptions): Promise<GameHost> {
  const server = createServer();
  await listen(server, port);
  if (client) server.on('request', serveFiles([client, CDN]));
  else {
    const { serveSources } = await import('./watch');
    const { middlewares } = await serveSources(server);
    server.on('request', serveFiles([CDN], middlewares));
  }
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}/`,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function listen(server: Server, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      server.off('error', reject);
      resolve();
    });
  });
}
