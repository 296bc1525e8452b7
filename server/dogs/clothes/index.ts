/*
 * Ties dog clothes to the dogs' worth, the neighbours and the game's requests. `compose` and the
 * neighbours' turn both hand an id to `giveClothes`, which dresses the adults of that kind;
 * `dress` then calls `appraise`, which comes back to `dogWorthBonus` here for the price of what
 * the dog wears. So `clothes_id` must be set before the appraisal.
 */
import { OPENS_WITH_STARS } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { Refused, textReason } from '#server/refusals';
import { adultsOf } from '../kennel/dogs';
import { draw, roundOf } from './draw';
import { compose, dress, giveClothes } from './wardrobe';

/** A neighbour's best clothes rise by one level with this many stars. */
const STARS_PER_LEVEL = 100;

/** Dog clothes: drawn on a wheel, composed in pairs, and worn by every adult of their kind. */
export const clothes: Feature = {
  newPlayer: () => ({ clothes: { wardrobe: [], round: 0, draw_count: 0, draw_ids: {} } }),

  gates: { backyard_pet_clothes: true },

  adultAdded: dress,
  // A dog without clothes, or with an id that the table lacks, adds 0.
  dogWorthBonus: ({ server }, { clothes_id }) =>
    (clothes_id && server.table('backyard_pet_clothes/clothes')[clothes_id]?.iPrice) || 0,

  neighbours: {
    clothes: (neighbour) => {
      const { server, player } = neighbour;
      if (!isOpen(neighbour, 'backyard_pet_clothes')) return;
      // The reach is rounded up: 250 stars allow levels up to 3, and 0 stars allow none above
      // level 0.
      for (const [id, row] of Object.entries(server.table('backyard_pet_clothes/clothes'))) {
        const isInReach =
          row!.iLevel <= Math.ceil(player.star / STARS_PER_LEVEL) &&
          adultsOf(player, String(row!.iKind)).length > 0;
        if (isInReach && server.random.chance(0.35)) giveClothes(neighbour, Number(id));
      }
    },
  },

  handlers: {
    'backyard_pet_clothes/backyard_pet_clothes_round_info': ({ pet_type }, actor) =>
      roundOf(actor, whole(pet_type)),
    'backyard_pet_clothes/backyard_pet_clothes_draw_lottery': ({ pet_type, channel }, actor) =>
      draw(admitted(actor), whole(pet_type), channel),
    'backyard_pet_clothes/backyard_pet_clothes_wardrobe_info': (_, { player }) => ({
      pet_clothes: player.clothes.wardrobe.map((clothes_id) => ({ clothes_id, valid_time: 0 })),
    }),
    'backyard_pet_clothes/compose_clothes': ({ clothes_id }, actor) => ({
      compose_id: compose(admitted(actor), whole(clothes_id)),
    }),
  },
};

/**
 * Returns the actor, so that a handler can wrap its argument and be refused before `draw` or
 * `compose` changes anything.
 */
function admitted(actor: Actor): Actor {
  if (!isOpen(actor, 'backyard_pet_clothes')) throw new Refused(textReason(OPENS_WITH_STARS));
  return actor;
}
