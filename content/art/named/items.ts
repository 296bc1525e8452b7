/*
 * Assigns icons to item names, set by set. Different names may share one drawing, as food serves
 * both icon_dogfood and icon_dogfood01, so restyling an icon shows up in several places. Shared
 * icons are passed as functions, bare SVG strings are wrapped by icon or centred first, and
 * several builds the stacked tickets from a single one.
 */
import { toyTicket } from '../accessories/tickets';
import { medal } from '../common/marks';
import icons, { icon } from '../icons/index';
import { artSet, centred, P, type Picture, put } from '../kit';
import { claw, copter, dart } from './pieces';

/**
 * Each of these is a function that returns a Picture; several calls the one it gets, so pass them
 * on uncalled.
 */
const {
  coin,
  diamond,
  food,
  food_bag,
  food_bag_gold,
  strength,
  star,
  ticket,
  ticket_pink,
  ticket_blue,
  ticket_red,
  ticket_green,
  ticket_mansion,
  ticket_level,
} = icons.pictures;

/** The offset between the images of a stack, as a fraction of their size. */
const APART = 0.11;

/** A stack of copies of an image, fitted into the size of one. */
const several = (count: number, drawing: () => Picture) => (): Picture => {
  const { w, h, svg } = drawing();
  // Copies shrink by what the offsets take up: for 3 the scale is 1 - 2 * 0.11 = 0.78, so the last
  // copy starts at 0.22 and ends at 1. A count of 1 keeps the full size, and from 11 on the scale
  // would be negative.
  const scale = 1 - (count - 1) * APART;
  // Later copies cover earlier ones, so the lower right one is on top. The fit needs a drawing
  // whose coordinates start at the top left corner.
  const copies = Array.from({ length: count }, (_, i) => put(i * APART * w, i * APART * h, svg, { scale }));
  return { w, h, svg: copies.join('') };
};

/** The item tables name these. */
export const items = [
  artSet({
    name: 'getprops',
    pictures: {
      icon_prop01: coin,
      icon_package_gem: diamond,
      icon_boom01: strength,
      icon_boom11: icons.pictures.inspiration,
      icon_dogfood: food,
      icon_dogfood01: food,
      icon_dogfood03: food_bag,
      icon_secretdogfood_1: food_bag,
      icon_secretdogfood_2: food_bag_gold,
      icon_star_1: star,
      icon_gutou_ss: icons.pictures.bone_white,
      icon_gutou_sss: icons.pictures.bone_yellow,
      icon_gutou_ssss: icons.pictures.bone_colour,
      icon_gutou_sssss: icons.pictures.bone_gold,
      icon_giftticket: ticket,
      icon_choujiangquan: ticket_pink,
      icon_acc_ticket1: ticket_blue,
      icon_toy_ticket: () => centred(96, 96, toyTicket()),
      icon_pk: ticket_red,
      icon_tongguanka: ticket_level,
      icon_furniture_ticket_1: ticket_green,
      icon_furniture_ticket_2: several(2, ticket_green),
      icon_furniture_ticket_3: several(3, ticket_green),
      icon_haozhai_ticket_1: ticket_mansion,
      icon_haozhai_ticket_2: several(2, ticket_mansion),
      icon_refresh: icons.pictures.refresh,
      icon_fuhuoquan: icon(dart()),
      icon_fly: icon(copter()),
      icon_foot1: icon(claw(P.pink)),
      icon_foot2: icon(claw(P.orange)),
      icon_foot3: icon(claw(P.purple)),
    },
  }),
  artSet({
    name: 'top_num',
    pictures: {
      icon_dogfood: food,
      icon_star02: star,
      icon_gold: coin,
      icon_diamond: diamond,
      icon_boom: strength,
    },
  }),
  artSet({
    name: 'massage',
    pictures: {
      icon_envelope: icons.pictures.mail,
      icon_gift03: icons.pictures.gift,
      icon_gift_open: icons.pictures.chest_open,
    },
  }),
  artSet({
    name: 'rankBuff',
    pictures: {
      icon_jian: icons.pictures.knife,
      icon_king02: icons.pictures.crown,
      icon_hongbao: icons.pictures.red_bag,
      icon_gift03: icons.pictures.gift,
      icon_pet: icons.pictures.paw,
      icon_supertreat: icons.pictures.bone_gold,
    },
  }),
  artSet({
    name: 'rank',
    pictures: { icon_rank1: () => medal(1), icon_rank2: () => medal(2), icon_rank3: () => medal(3) },
  }),
];
