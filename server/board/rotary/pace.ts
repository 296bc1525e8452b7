import { ROUND_NOT_COUNTED } from '#config/TextId';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';

/** The fastest fingers throw about ten knives a second. Continuous throwing takes twice as long. */
const MS_PER_KNIFE = 100;

export interface Dealt {
  /** In milliseconds. Turns dealt by older versions have none. */
  dealt_at?: number;
}

/** Refuses a finished turn if its knives can't all have been thrown since it was dealt. */
export function checkPace(server: GameServer, { dealt_at = 0 }: Dealt, knives: number): void {
  if (server.time.now() - dealt_at < knives * MS_PER_KNIFE) throw new Refused(textReason(ROUND_NOT_COUNTED));
}
