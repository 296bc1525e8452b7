/*
 * Lays out the window in which a flight stops: a stage with the hero, a text, a scrolling row of
 * rewards, the ways to revive and the button home. Texts, pictures and visibility are mostly left
 * open here, and CatAdventureStopView fills them in through the var names, so renaming one breaks
 * that class.
 */
import type { PicturePath } from '#content/art/paths';
import {
  adButton,
  box,
  button,
  colors,
  image,
  label,
  list,
  middle,
  moved,
  type Piece,
  type Props,
  panel,
  popup,
  slot,
  sway,
  timeline,
} from '#ui/kit';

export const path = 'game/operatingActivities/CatAdventure/CatAdventureStop';
export const bundle = 'CatAdventure';
export const assets = ['game/catAdventure.atlas', 'game/getprops.atlas'];

/**
 * Ties the hero's picture to its animation: moved and the loop timeline have to use the same key.
 */
const HERO = 10;
const line = { left: 20, right: 20, align: 'center' } as const;
/**
 * The three revive buttons share this one place, so the view must show one at a time or move one.
 * Its top of 74 has to match FIRST_WAY there.
 */
const revive = { width: 380, centerX: 0, top: 74 } as const;

/**
 * The icon ends at 22 + 62 = 84, so the label starts at 100 to stay clear of it.
 */
const paid = (icon: PicturePath, props: Props<'Button'>): Piece =>
  ({
    ...button('primary', { cn: '赶走老鹰', en: 'Drive it away' }, { ...revive, labelStyle: { left: 100 }, ...props }),
    child: [image(icon, { x: 22, y: 12, width: 62, height: 62 }), label('number', '', { var: 'itemNun', x: 58, y: 52, width: 60, fontSize: 24 })],
  }) as Piece;

/** Where a flight stops: at the eagle, or at the top. */
export default popup({
  width: 640,
  height: 900,
  colour: 'orange',
  title: { var: 'labTitle' },
  close: false,
  child: [
    image(
      'game/market/stage/blue.png',
      { var: 'imgStage', width: 568, height: 250, centerX: 0, top: 6 },
      moved(HERO, image('game/catAdventure/eagle.png', { var: 'imgHero', x: 284, y: 128, ...middle })),
    ),
    label('heading', '', { var: 'labText', ...line, top: 266, height: 84, fontSize: 28, wrap: true, valign: 'middle' }),
    panel(
      { left: 16, right: 16, top: 354, height: 150 },
      list(
        { var: 'BiglistGoods', x: 20, y: 18, width: 512, height: 114, rows: 1, gapX: 12, scrollDirection: 'horizontal' },
        slot({ width: 114, height: 114 }, { side: 72 }, { fontSize: 26 }),
      ),
    ),
    box(
      { var: 'boxRevive', left: 0, right: 0, top: 516, height: 170 },
      label('caption', '', { var: 'reviveText', ...line, top: 4, fontSize: 24, color: colors.text }),
      label('caption', '', { var: 'text04', ...line, top: 36 }),
      button('primary', { cn: '赶走老鹰', en: 'Drive it away' }, { var: 'btnReviveFree', ...revive }),
      adButton('primary', { cn: '赶走老鹰', en: 'Drive it away' }, { var: 'btnReviveAd', ...revive }),
      paid('game/getprops/icon_fuhuoquan.png', { var: 'btnReviveItem' }),
    ),
    button('calm', '', { var: 'btnHome', width: 380, centerX: 0, bottom: 8 }),
  ],
  animations: [timeline('loop', { [HERO]: { y: sway(128, 116), rotation: sway(-3, 3) } })],
});
