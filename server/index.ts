import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, join } from 'node:path';
import { type WebSocket, WebSocketServer } from 'ws';
import { features } from './features';
import { type Handler, serveFiles } from './files';
import { GameServer, type ServerOptions } from './GameServer';
import { httpListener } from './http';
import { localLogin } from './localLogin';
import { isLocal, LOOPBACK } from './onlyLocal';
import { fileStorage } from './saving/fileStorage';

export interface StartOptions extends Omit<ServerOptions, 'features'> {
  /** 0 takes any free port. */
  port: number;
  /** Where the state is saved. Without it, the state is lost when the server stops. */
  stateFile?: string;
  /** Folders of built files to serve, searched in order. */
  content?: string[];
  /** Handles requests for which no folder has a file. */
  otherwise?: Handler;
}

export interface RunningServer {
  url: string;
  /** The WebSocket address. */
  socketUrl: string;
  game: GameServer;
  http: Server;
  close(): Promise<void>;
}

/** In bytes; well above the game's largest request. */
const LARGEST_FRAME = 1_000_000;

/** Starts the game server: files, reports and the WebSocket on one port, on loopback only. */
export async function startServer({
  port,
  stateFile,
  content = ['dist/client', 'dist/cdn'],
  otherwise,
  ...options
}: StartOptions): Promise<RunningServer> {
  const game = new GameServer({
    features,
    ...(stateFile && { storage: fileStorage(stateFile) }),
    testLogin: localLogin(stateFile && join(dirname(stateFile), 'login.json'), options.log ?? console.warn),
    ...options,
  });
  const http = createServer(httpListener(game, serveFiles(content, otherwise)));
  const sockets = new WebSocketServer({
    server: http,
    maxPayload: LARGEST_FRAME,
    verifyClient: ({ req }: { req: IncomingMessage }) => isLocal(req),
  });
  sockets.on('error', () => {}); // the HTTP server's own errors; `listen` reports them
  sockets.on('connection', (socket, request) => connect(game, socket, request.socket.remoteAddress ?? ''));
  await listen(http, port);
  const address = `localhost:${(http.address() as AddressInfo).port}/`;
  return {
    url: `http://${address}`,
    socketUrl: `ws://${address}`,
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
    http.listen(port, LOOPBACK, () => {
      http.off('error', reject);
      resolve();
    });
  });
}
