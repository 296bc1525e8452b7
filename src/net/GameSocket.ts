/** What the client needs of a WebSocket. Hosts without the browser's bring their own, tests one without a network. */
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

/** Closes a socket, of which nobody hears any more. */
export function closeSocket(socket: GameSocket): void {
  socket.onopen = socket.onclose = socket.onmessage = null;
  socket.onerror = () => {}; // some sockets throw an error that nobody listens to
  socket.close();
}
