import type { Tables } from '#config/Tables';
import type { EntryName } from '#scene/view/entryNames';

const inOrder = (...names: EntryName[]) =>
  Object.fromEntries(names.map((name, i) => [name, { iPosOrder: i + 1 }]));

/** The shop, and the gifts that take its place. */
const SHOP = ['dog_gift', 'return_gift', 'holiday_gift', 'shop'] as const;
/** Only one of these is visible at a time. */
const TOURNAMENTS = ['star_tournament', 'family_tournament'] as const;

/** A knife board has these, and those of its own kind of play. */
const board = (...own: EntryName[]) => ({
  LEFT_TOP: inOrder('bonus', 'video', 'order', 'puzzle', 'claw', 'family', 'activity', 'skill'),
  RIGHT_TOP: inOrder(
    ...SHOP,
    'open_server',
    'little_activities',
    ...TOURNAMENTS,
    ...own,
    'challenge',
    'bot',
    'new_gift',
  ),
});

/**
 * The entries in the top corners of each scene, from the top down. The triggered gift comes last: it appears at any moment,
 * and would move the others from under the player's finger. On a full side it covers the entry before it, so that is one
 * which the knife boards have too.
 */
export default {
  ROTARY: board(),
  CROWN: board('gold_tournament'),
  HOME: {
    LEFT_TOP: inOrder(
      'rank',
      'family',
      'email',
      'walkdog',
      'suite',
      'mansion_invitation',
      'mansion_task',
      'ren_la_ren',
      'friend_rank',
    ),
    RIGHT_TOP: inOrder(
      ...SHOP,
      'first_charge',
      'monthly_gift',
      'growth_diary',
      'seven_day',
      'little_activities',
      'recharge_task',
      ...TOURNAMENTS,
      'new_gift',
    ),
  },
  BACKYARD: {
    LEFT_TOP: inOrder(
      'pet_handbook',
      'pet_achieve',
      'pet_level',
      'pet_rank',
      'steal_food',
      'dog_arena',
      'cute_house',
      'summon_dog',
    ),
    RIGHT_TOP: inOrder(
      ...SHOP,
      'first_charge',
      'open_server',
      'backyard_pet_clothes',
      'dog_accessory',
      'super_breed',
      'final_breed',
      'little_activities',
      'new_gift',
    ),
  },
} satisfies Tables['icon/icon_pos'];
