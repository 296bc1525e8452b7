/*
 * Lays out the battle page as data: a field with two facing columns of five dogs, a header with
 * both players and the turns, and a bar with heads and buttons. The field, the header and the
 * controls are wrapped with ids, and the timelines at the end address them by these ids. Other
 * code finds many of the nodes by `name` or `var`, so renaming one here breaks those lookups.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, middle, move, moved, type Piece, playerHead, timeline } from '#ui/kit';
import { fighter } from './layout/fighter';

export const path = 'game/dogBattle/DogFight';
export const bundle = 'PetBattle';
export const assets = ['game/dogs.atlas', 'game/dogheads.atlas', 'game/effect.atlas', 'game/ani/dog_fight.ani', 'game/ani/dog_fight1.ani'];

const SLOTS = [1, 2, 3, 4, 5];
/**
 * Row tops run from 196 in steps of 180, so the fifth row starts at 196 + 4 * 180 = 916.
 */
const FIRST_ROW = 196;
const ROW = 180;
/** The attacking dogs leap 210 to the right, and land before their targets. */
const COLUMNS = { attack: 130, defense: 440 };

/**
 * At 1560 high and centred on 640, a background reaches 140 beyond the page's top and bottom,
 * which leaves a margin for taller screens and for the vertical shaking.
 */
function background(skin: PicturePath, props: object): Piece {
  return image(skin, { x: 360, y: 640, width: 720, height: 1560, ...middle, ...props });
}

/** A player's plate in the header. */
function player(name: string, skin: PicturePath, x: number, head: number): Piece {
  // The text takes the side that the head leaves free. A head at 16 ends at 78, so the text starts
  // at 90; with the head at 222, the text runs from 48 to 204.
  return image(
    skin,
    { name, x, y: 22 },
    playerHead({ name: 'imgHead', size: 62, x: head, y: 15 }),
    label('number', '', { name: 'labmsg', x: head > 100 ? 48 : 90, y: 26, width: 156, height: 38, align: 'center', fontSize: 27, stroke: 6 }),
  );
}

const header: Piece = box(
  { var: 'boxMsg', width: 720, height: 180, centerX: 0, top: 0 },
  player('boxOwn', 'game/dogBattle/pnl_blue.png', 14, 16),
  image('game/dogBattle/pro_jindu_bg.png', { name: 'turns', x: 96, y: 128, width: 528, height: 38 }),
  player('boxEnemy', 'game/dogBattle/pnl_red.png', 406, 222),
  image('game/dogBattle/img_vs.png', { x: 312, y: 20 }),
  image('game/dogBattle/img_huihe_blue.png', { name: 'blueTurn', x: 66, y: 147, ...middle, rotation: -90, visible: false }),
  image('game/dogBattle/img_huihe_red.png', { name: 'redTurn', x: 654, y: 147, ...middle, rotation: 90, visible: false }),
);

/** One of the player's own dogs with its HP. */
function headBox(slot: number): Piece {
  // Heads are 94 apart and 88 wide, so the fifth runs from 392 to 480 and still fits on the `bg`
  // panel, which ends at 490. `HeadBar` looks up these box names and the two named children.
  return box(
    { name: `boxHead0${slot}`, x: 16 + (slot - 1) * 94, y: 30, width: 88, height: 112 },
    image('game/common/slot.png', { width: 88, height: 88 }),
    { type: 'Image', props: { name: 'Puppy01', x: 10, y: 8, width: 68, height: 68 } },
    image('game/dogBattle/hp_bg.png', { y: 88, width: 88, height: 24 }),
    {
      type: 'ProgressBar',
      props: { name: 'oppositeProgress', skin: 'game/dogBattle/hp_blue.png', sizeGrid: '0,10,0,10', x: 3, y: 91, width: 82, height: 18 },
    },
  );
}

const control = (name: string, skin: PicturePath, x: number): Piece => ({
  type: 'Button',
  props: { var: name, name, skin, x, y: 44, width: 70, height: 70 },
});

const controls: Piece = box(
  { var: 'boxBlue', width: 720, height: 160, centerX: 0, bottom: 0 },
  image('game/dogBattle/pnl_cd.png', { name: 'panel', left: -200, right: -200, top: 0, height: 460 }),
  image('game/common/panel.png', { name: 'bg', x: 6, y: 18, width: 484, height: 134 }),
  ...SLOTS.map(headBox),
  control('btnReplay', 'game/dogBattle/btn_chongbo.png', 496),
  control('btnWatch', 'game/dogBattle/btn_zanting.png', 570),
  control('btnAttac', 'game/dogBattle/btn_tiaoguo.png', 644),
);

/**
 * Both dogs of a slot share a row, so equal slots face each other. The second background starts
 * hidden.
 */
const field: Piece = box(
  { width: 720, height: 1280 },
  background('game/bigColorful/bg_dogBattle.jpg', { var: 'imgGrassland' }),
  background('game/bigColorful/bg_maoxian.jpg', { var: 'dogAdventureBg', visible: false }),
  ...SLOTS.flatMap((slot, row) => [
    fighter('attack', `adultDog0${slot}`, COLUMNS.attack, FIRST_ROW + row * ROW),
    fighter('defense', `enemyDog0${slot}`, COLUMNS.defense, FIRST_ROW + row * ROW),
  ]),
);

/**
 * These ids must differ from each other and match the keys used in the timelines below.
 */
const [FIELD, HEADER, CONTROLS] = [10, 11, 12];
const fade = { alpha: move(1, [12, 0]) };
/**
 * Each pair is a frame and a value. `shake(9)` swings to 9, -9, 5.4, -4.5 and 1.8, then ends on 0
 * so that the field comes to rest where it began. A negative size starts the other way.
 */
const shake = (size: number) => move(0, [2, size], [5, -size], [8, size * 0.6], [11, -size * 0.5], [14, size * 0.2], [17, 0]);

/** Two teams of dogs fight on a lawn. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    // Centred by the outer box, because the shaking sets the inner one's position.
    box({ width: 720, height: 1280, centerX: 0, centerY: 0 }, moved(FIELD, field)),
    moved(HEADER, header),
    moved(CONTROLS, controls),
  ],
  animations: [
    timeline('wiggle', { [FIELD]: { x: shake(9), y: shake(-6) } }),
    timeline('close', { [FIELD]: fade, [HEADER]: fade, [CONTROLS]: fade }),
  ],
} satisfies PageLayout<Words>;
