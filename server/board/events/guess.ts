import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { Refused } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { acquaintancesOf } from '../acquaintances';
import { cardOf, spendOn } from './targets';

const WRONG_NAMES = 2;
const CHINESE = /\p{Script=Han}/u;

/** Guessing the name of another player's dog among three. */
export const guess: Feature = {
  itemUses: {
    [T.GUESS_ITEM]: ({ server, player }) => {
      const [owner] = acquaintancesOf(server, player).suggested;
      if (!owner) throw new Refused('there is no other player');
      player.turn_events.offers[T.GUESS_ITEM] = [owner.user_id];
      const name = dogNameOf(server, owner);
      const wrong = server.random.sample(
        namesLike(server, name).filter((other) => other !== name),
        WRONG_NAMES,
      );
      return {
        isKept: true,
        dog_owner_info: cardOf(owner),
        dog_names: server.random.sample([name, ...wrong]),
        right_max_gold: server.table('rotary/event_args').GUESS_RIGHT_GOLD,
      };
    },
  },

  handlers: {
    'social/guess_dog': ({ player_id, dog_name }, session) => {
      const { server, player } = session;
      const isRight = text(dog_name) === dogNameOf(server, spendOn(session, T.GUESS_ITEM, player_id));
      const { GUESS_RIGHT_GOLD: right_gold, GUESS_WRONG_GOLD: wrong_gold } =
        server.table('rotary/event_args');
      give(server, player, [{ type: T.COIN, amount: isRight ? right_gold : wrong_gold }]);
      return { right: isRight ? 1 : 0, right_gold, wrong_gold };
    },
  },
};

/** Dog names in the same script as a name, so that the right one doesn't stand out. */
function namesLike(server: GameServer, name: string): readonly string[] {
  const [chinese, latin] = server.table('rotary/event_args').DOG_NAMES;
  return CHINESE.test(name) ? chinese : latin;
}

/** Always the same name for one owner, so that it can be remembered. */
export function dogNameOf(server: GameServer, owner: PlayerState): string {
  const names = namesLike(server, owner.name);
  const code = [...owner.user_id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return names[code % names.length]!;
}
