/*
 * Runs a quiz about the name of another player's dog. Using the item picks one owner, stores their
 * id as the only offer, and sends the right name among wrong ones. The `social/guess_dog` request
 * spends the item through `spendOn` and compares the answer with the accepted spellings, so
 * nothing about the shown names has to be stored.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PetID } from '#player/records/enums';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { PET_NAMES } from '#server/home/pets/pets';
import { give } from '#server/player/inventory';
import { Refused } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { acquaintancesOf } from '../acquaintances';
import { spendOn } from './targets';

const WRONG_NAMES = 2;
const CHINESE = /\p{Script=Han}/u;

/** Guessing the name of another player's dog among three. */
export const guess: Feature = {
  itemUses: {
    [T.GUESS_ITEM]: ({ server, player }) => {
      const [owner] = acquaintancesOf(server, player, hasNamedDog).suggested;
      if (!owner) throw new Refused('no other player has a dog');
      // A list of one id, so `spendOn` accepts an answer about this owner and no one else.
      player.turn_events.offers[T.GUESS_ITEM] = [owner.user_id];
      const name = dogNameOf(owner);
      // The right name is filtered out first, or it could appear twice among the choices.
      const wrong = server.random.sample(
        namesLike(server, name).filter((other) => other !== name),
        WRONG_NAMES,
      );
      return {
        isKept: true,
        dog_owner_info: cardOf({ server, player: owner }),
        dog_names: server.random.sample([name, ...wrong]),
        right_max_gold: server.table('rotary/event_args').GUESS_RIGHT_GOLD,
      };
    },
  },

  handlers: {
    'social/guess_dog': ({ player_id, dog_name }, session) => {
      const { server, player } = session;
      // The item is spent before the answer is compared, so a wrong guess uses it up too, and
      // earns the smaller or larger sum set for wrong answers.
      const owner = spendOn(session, T.GUESS_ITEM, player_id);
      const isRight = spellingsOf(server, dogNameOf(owner)).includes(text(dog_name));
      const { GUESS_RIGHT_GOLD: right_gold, GUESS_WRONG_GOLD: wrong_gold } =
        server.table('rotary/event_args');
      give(server, player, [{ type: T.COIN, amount: isRight ? right_gold : wrong_gold }]);
      return { right: isRight ? 1 : 0, right_gold, wrong_gold, right_name: dogNameOf(owner) };
    },
  },
};

export function hasNamedDog(owner: PlayerState): boolean {
  return dogNameOf(owner) !== '';
}

function dogNameOf(owner: PlayerState): string {
  // A missing dog and a dog without a name both give an empty string, which `hasNamedDog` treats
  // alike.
  return owner.pets[PetID.DEFAULT_DOG]?.petName ?? '';
}

/** Names of the same kind and script as a name, so that the right one doesn't stand out. */
function namesLike(server: GameServer, name: string): readonly string[] {
  if (PET_NAMES.includes(name)) return PET_NAMES;
  const [chinese, latin] = server.table('rotary/event_args').DOG_NAMES;
  return CHINESE.test(name) ? chinese : latin;
}

/** A name that the server picked is a text, which the player guesses in their own language. */
function spellingsOf(server: GameServer, name: string): unknown[] {
  // A name that isn't in `PET_NAMES` has one spelling, and the guess must match it exactly.
  if (!PET_NAMES.includes(name)) return [name];
  // An entry of `PET_NAMES` is JSON with a `text_id`. Each table whose name starts with
  // `text/text` adds its wording for that id; a table without it adds undefined, which equals no
  // string.
  const { text_id } = JSON.parse(name);
  return [...server.tables]
    .filter(([table]) => table.startsWith('text/text'))
    .map(([, { content }]) => (content as Record<string, string>)[text_id]);
}
