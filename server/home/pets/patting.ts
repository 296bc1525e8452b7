/*
 * Lets a player pat pets in other homes for coins, and sends the owner a message with a claw. The
 * limits are kept with the one who pats, in `patted`, which starts afresh on the first valid
 * request of a new day. The checks come first, then the pat is recorded, the owner told and the
 * coins given.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NO_PATS_LEFT, NO_SUCH_PET, PATTED_ALREADY, PATTED_YOUR_PET } from '#config/TextId';
import { PetID } from '#player/records/enums';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { postSystemMessage } from '#server/social/messages/post';
import { areBlocked } from '#server/social/players/profiles';
import { dayOf } from '#server/time/days';
import { MsgType, PetTouchState } from '#social/model/enums';
import { ownedPet } from './pets';

declare module '#server/State' {
  interface PlayerState {
    /** The pets that the player has patted on a day, as "owner/pet". */
    patted: { day: number; pets: string[] };
  }
}

const REWARD = [{ type: T.COIN, amount: 200 }];
const PATS_A_DAY = 10;

/** A player may pat a few of the others' pets a day, each once, for a few coins. The owner gets a paw. */
export const patting: Feature = {
  newPlayer: () => ({ patted: { day: 0, pets: [] } }),

  handlers: {
    'pet_event/touch_head': ({ player_id, pet_id }, { server, player }) => {
      const owner = server.state.player(text(player_id));
      if (!owner || owner === player) throw new Refused(textReason(NO_SUCH_PET));
      // Checked against the owner's pets, not those of the player who pats.
      ownedPet(owner, text(pet_id));

      const day = dayOf(server.time.now());
      const key = `${player_id}/${pet_id}`;
      if (player.patted.day !== day) player.patted = { day, pets: [] };
      // Tested before the daily limit, so that after ten pats a repeat is still answered as
      // already patted.
      if (player.patted.pets.includes(key))
        throw new Refused(textReason(PATTED_ALREADY), { state: PetTouchState.PATTED });
      if (player.patted.pets.length >= PATS_A_DAY)
        throw new Refused(textReason(NO_PATS_LEFT), { state: PetTouchState.NO_PATS_LEFT });
      player.patted.pets.push(key);
      // A block between the two keeps back only the owner's message and claw; the pat counts and
      // pays all the same.
      if (!areBlocked(player, owner)) {
        // Any pet other than the default dog brings a cat's claw.
        const reward = [{ type: pet_id === PetID.DEFAULT_DOG ? T.DOG_CLAW : T.CAT_CLAW, amount: 1 }];
        const msg = textReason(PATTED_YOUR_PET);
        postSystemMessage({ server, player }, owner, { type: MsgType.touched_by_other, msg, reward });
      }
      return { reward: give(server, player, REWARD), state: PetTouchState.PATTED };
    },
  },
};
