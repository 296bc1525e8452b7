/** The part of WebSocket that the client uses. Non-browser hosts and tests provide their own implementations. */
export interface GameSocket {
  binaryType?: string;
  onopen: ((event: never) => unknown) | null;
  onclose: ((event: never) => unknown) | null;
  onmessage: ((event: never) => unknown) | null;
  onerror: ((event: never) => unknown) | null;
  send(text: string): void;
  close(): void;
}

export type OpenSocket = (address: string) => GameSocket;

/** Detaches all listeners from a socket and closes it. */
export function closeSocket(socket: GameSocket): void {
  socket.onopen = socket.onclose = socket.onmessage = null;
  socket.onerror = () => {}; // some sockets throw if an error has no listener
  socket.close();
}
