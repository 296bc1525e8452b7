import { clock } from '#engine';
import type { GameSocket, OpenSocket } from '#net/GameSocket';
import type { GameServer } from '#server/GameServer';
import type { Session } from '#server/Session';

/** Milliseconds that a frame takes to arrive. */
const LATENCY = 5;

/** Runs a callback after the latency, in the order of the calls. */
function later(run: () => void): void {
  clock.once(LATENCY, {}, run);
}

/** Opens sockets to a server in the same process. They carry the real frames, delivered by the test's clock. */
export function memorySockets(serverNow: () => GameServer | null): OpenSocket {
  return () => new MemorySocket(serverNow);
}

class MemorySocket implements GameSocket {
  onopen: GameSocket['onopen'] = null;
  onclose: GameSocket['onclose'] = null;
  onmessage: GameSocket['onmessage'] = null;
  onerror: GameSocket['onerror'] = null;
  private session?: Session;
  private closed = false;

  constructor(serverNow: () => GameServer | null) {
    later(() => this.open(serverNow()));
  }

  send(text: string): void {
    later(() => {
      if (!this.closed) this.session?.receive(text);
    });
  }

  close(): void {
    if (this.closed) return;
    this.closed = true;
    this.session?.server.disconnected(this.session);
    later(() => this.onclose?.({} as never));
  }

  private open(server: GameServer | null): void {
    if (this.closed) return;
    if (!server) {
      this.onerror?.({} as never);
      return this.close();
    }
    this.session = server.connect({
      address: '127.0.0.1',
      send: (data) => later(() => this.closed || this.onmessage?.({ data } as never)),
      close: () => this.close(),
    });
    this.onopen?.({} as never);
  }
}
