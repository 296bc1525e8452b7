import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, join } from 'node:path';
import { type WebSocket, WebSocketServer } from 'ws';
import { type Handler, serveFiles } from './files';
import { GameServer, type ServerOptions } from './GameServer';
import { httpListener } from './http';
import { localLogin } from './localLogin';
import { fileStorage } from './storage';

export interface StartOptions extends ServerOptions {
  /** 0 takes any free port. */
  port: number;
  /** Where the players' state is kept; without it, it ends with the server. */
  stateFile?: string;
  /** Folders of built files to serve, the first that has one winning. */
  content?: string[];
  /** Answers requests for which no folder has a file. */
  otherwise?: Handler;
}

export interface RunningServer {
  url: string;
  /** The game line's address. */
  line: string;
  game: GameServer;
  http: Server;
  close(): Promise<void>;
}

/** No request of the game is longer. */
const LARGEST_FRAME = 1_000_000;

/** Starts the game server: files, reports and the game line on one port. */
export async function startServer({
  port,
  stateFile,
  content = ['dist/client', 'dist/cdn'],
  otherwise,
  ...options
}: StartOptions): Promise<RunningServer> {
  const game = new GameServer({
    ...(stateFile && { storage: fileStorage(stateFile) }),
    testLogin: localLogin(stateFile && join(dirname(stateFile), 'login.json')),
    ...options,
  });
  const http = createServer(httpListener(game, serveFiles(content, otherwise)));
  const sockets = new WebSocketServer({ server: http, maxPayload: LARGEST_FRAME });
  sockets.on('error', () => {}); // the HTTP server's own errors; `listen` reports them
  sockets.on('connection', (socket, request) => connect(game, socket, request.socket.remoteAddress ?? ''));
  await listen(http, port);
  const address = `localhost:${(http.address() as AddressInfo).port}/`;
  return {
    url: `http://${address}`,
    line: `ws://${address}`,
    game,
    http,
    close: async () => {
      game.close();
      sockets.close();
      for (const socket of sockets.clients) socket.terminate();
      await new Promise((resolve) => {
        http.close(resolve);
        http.closeAllConnections();
      });
    },
  };
}

function connect(game: GameServer, socket: WebSocket, address: string): void {
  const session = game.connect({ address, send: (data) => socket.send(data), close: () => socket.close() });
  socket.on('message', (data) => session.receive(String(data)));
  socket.on('close', () => game.disconnected(session));
  socket.on('error', (error) => game.log(`${address}: ${error.message}`));
}

function listen(http: Server, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, () => {
      http.off('error', reject);
      resolve();
    });
  });
}
