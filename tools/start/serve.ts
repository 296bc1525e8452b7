import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serveFiles } from '#server/files';

export interface GameHost {
  url: string;
  server: Server;
  close(): Promise<void>;
}

/** Serves the built client and its content on one port; port 0 takes any free one. */
export async function serveGame(port: number, listener?: RequestListener): Promise<GameHost> {
  const server = createServer(listener ?? serveFiles(['dist/client', 'dist/cdn']));
  await listen(server, port);
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}/`,
    server,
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
