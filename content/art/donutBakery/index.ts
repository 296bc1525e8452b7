/*
 * Registers the bakery's pictures by name in two sets, as the large scene is stored as a jpg at
 * its own scale. Entries are functions, so a picture is drawn when its entry is called.
 */
import { backdrop } from '../bg/scenes';
import { button } from '../common/buttons';
import { ribbon } from '../common/windows';
import { artSet, P } from '../kit';
import { baker, bakery, plate, tray } from './bakery';
import { glassCover, type Rarity, rarityIcon } from './cover';

/**
 * Yields the names `icon_r` to `icon_glass_cover_ssr`. A rarity left out here gets no pictures,
 * and the type does not point it out.
 */
const RARITIES: readonly Rarity[] = ['r', 'sr', 'ssr'];

/** The bakery, and what its pages show around the donuts. */
export default [
  artSet({
    name: 'main_mengwu',
    pictures: {
      btn_mengwu01: () => button(P.sky, 150, 66),
      btn_mengwu02: () => button(P.gold, 150, 66),
      btn_mengwu03: () => button(P.grey, 150, 66),
      btn_production_1: () => button(P.green, 200, 96),
      img_brandnew01: () => ribbon(P.red),
      img_brandnew02: () => ribbon(P.blue),
      ...Object.fromEntries(RARITIES.map((rarity) => [`icon_${rarity}`, () => rarityIcon(rarity)])),
      ...Object.fromEntries(
        RARITIES.map((rarity) => [`icon_glass_cover_${rarity}`, () => glassCover(rarity)]),
      ),
      baker,
      plate,
      tray,
    },
  }),
  artSet({ name: 'donutBakery', files: 'jpg', scale: 1.75, pictures: { bakery: () => backdrop(bakery()) } }),
];
