/** The colours of packs' backgrounds. A colour's position, from 1, is its `iGiftType`. */
export const PACK_COLOURS = ['orange', 'blue', 'green', 'purple', 'pink', 'red'] as const;

/** Each illustration of a pack, and the colour that goes with it. */
export const PACKS = {
  daily: 'orange',
  strength: 'blue',
  gold: 'purple',
  food: 'green',
  gems: 'pink',
  value: 'purple',
  tickets: 'orange',
  train: 'green',
  vip: 'purple',
  no_ads: 'blue',
  holiday: 'red',
} as const;

export const STYLES = Object.fromEntries(
  PACK_COLOURS.map((colour, i) => [
    i + 1,
    { cMainBoxBgSrc: `market/stage/${colour}.png`, cAbbrBoxSrc: `market/card_${colour}.png` },
  ]),
);

/** The columns that give goods their name and look. */
export function packLook(pack: keyof typeof PACKS, cn: string, en: string) {
  return {
    cName: { cn, en },
    cPackTitleSrc: `market/pack_${pack}.png`,
    iGiftType: PACK_COLOURS.indexOf(PACKS[pack]) + 1,
  };
}
