import { CODE_LENGTH } from '#activity/giftCode/wire';
import { CODE_INVALID, CODE_USED, TOO_MANY_CODES } from '#config/TextId';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { HOUR } from '#server/time/days';
import { CODES } from './codes';

declare module '#server/State' {
  interface PlayerState {
    used_codes: string[];
  }
}

/** How many wrong codes a player may enter in an hour, so that codes can't be guessed. */
const MOST_WRONG = 10;

/** Each player's wrong codes. A refused request leaves no trace in the saved state. */
const wrongCodes = new WeakMap<PlayerState, { since: number; count: number }>();

/** Gift codes. Each pays a player once. */
export const giftCode: Feature = {
  newPlayer: () => ({ used_codes: [] }),

  handlers: {
    'cdkey/exchange_cdkey': ({ cdkey }, { server, player }) => {
      const now = server.time.now();
      const last = wrongCodes.get(player);
      const wrong = last && now - last.since < HOUR ? last : { since: now, count: 0 };
      if (wrong.count >= MOST_WRONG) throw new Refused(textReason(TOO_MANY_CODES));
      const code = text(cdkey, CODE_LENGTH).toUpperCase();
      if (!Object.hasOwn(CODES, code)) {
        wrongCodes.set(player, { ...wrong, count: wrong.count + 1 });
        throw new Refused(textReason(CODE_INVALID));
      }
      if (player.used_codes.includes(code)) throw new Refused(textReason(CODE_USED));
      player.used_codes.push(code);
      return { reward_list: give(server, player, CODES[code]!) };
    },
  },
};
