/*
 * Gives the connection one kind of socket on both platforms. In a mini-game host, it wraps the
 * host's task in an object with the browser's `on...` fields, forwarding events one way and `send`
 * and `close` the other.
 */
import { type HostCalls, miniHost } from '#platform/miniHost';
import type { GameSocket, OpenSocket } from './GameSocket';

declare module '#platform/miniHost' {
  interface MiniHost {
    connectSocket?(options: { url: string } & HostCalls): SocketTask;
  }
}

type Listen = (listener: (event: never) => void) => void;

/** A mini-game host's WebSocket. */
export interface SocketTask {
  onOpen: Listen;
  onMessage: Listen;
  onError: Listen;
  onClose: Listen;
  send(options: { data: string }): void;
  close(options: object): void;
}

/** Opens a socket through the mini-game host, which has no `WebSocket`, or else through the browser. */
export const openSocket: OpenSocket = (url) => {
  const host = miniHost();
  if (!host?.connectSocket) return new WebSocket(url);
  const socket: GameSocket = {
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    // `task` is declared below, which works because nothing calls these functions before the
    // socket is returned.
    send: (data) => task.send({ data }),
    close: () => task.close({}),
  };
  // A failure to connect is reported like a later error. The `on...` fields are read when an event
  // arrives, so the caller can set them after receiving the socket.
  const task = host.connectSocket({ url, fail: (error) => socket.onerror?.(error as never) });
  task.onOpen((event) => socket.onopen?.(event));
  task.onMessage((event) => socket.onmessage?.(event));
  task.onError((event) => socket.onerror?.(event));
  task.onClose((event) => socket.onclose?.(event));
  return socket;
};
