/*
 * Describes the red bag page as three overlaid stages built by one function. `stage` gives each
 * the same frame of rays, ribbon, centrepiece and lower box, and three timelines for opening,
 * looping and closing. The first stage adds a rain of small bags, whose positions and motion are
 * computed once when the module loads. Box and timeline names are the ones that `SuperRedbagView`
 * and its mediator use, so they must change together.
 */
import { box, button, centredAt, image, label, list, move, moved, type Piece, ribbon, slot, type Text, timeline } from '#ui/kit';
import { goods } from '../layout/coins';
import { around, bob, confirm, eventPage, fadeIn, grow, layer, line, type Motion, type Part, playerCard, rays, turn } from '../layout/pieces';

export const path = 'game/main/SupperGift';
export const assets = ['game/getprops.atlas'];

/**
 * The length of one looping pass in frames.
 */
const LOOP = 240;
/**
 * The first id of the falling bags, which take 50 to 63. The stages use 10 to 13, 20 to 23 and 30
 * to 33.
 */
const RAIN = 50;

/**
 * Multiplying and taking the remainder scatters the bags without random numbers, so the page is
 * the same on each load. Bag 1 gets x 297, size 85 and start 71. Sizes stay within 56 to 99.
 */
const drops = Array.from({ length: 14 }, (_, i) => ({ x: 20 + ((i * 277) % 680), size: 56 + ((i * 29) % 44), start: (i * 71) % LOOP }));

/** Each bag falls once in a pass, from its own height. */
const rain: Motion = Object.fromEntries(
  drops.map(({ start }, i) => {
    // The height at frame 0 of a bag that is already `start` frames into its fall of 1700. For
    // start 71 that is about 303.
    const from = -200 + (1700 * start) / LOOP;
    // With start 71, the bag falls from 303 to 1500 by frame 169, jumps to -200 at 170 without a
    // tween, and is back at 303 at frame 241. Both stretches have the same speed, and the last key
    // equals the first, so the loop shows no seam. For start 0 the last two keys share frame 241
    // and the value -200.
    const y = [...move(from, [LOOP - start, 1500]), { index: LOOP - start + 1, value: -200, tween: false }, { index: LOOP + 1, value: from }];
    // One whole turn per pass, forwards for odd bags and backwards for even ones, so the angle
    // also matches where the loop restarts.
    return [RAIN + i, { y, rotation: move(i * 50, [LOOP + 1, i * 50 + (i % 2 ? 360 : -360)]) }];
  }),
);

interface Stage {
  /**
   * Becomes the `var` of the stage's layer, by which the view finds the box.
   */
  name: string;
  /** The names of its opening, looping and closing timelines. */
  timelines: readonly [string, string, string];
  title: Text;
  /** The centrepiece, at y 480. */
  hero: Piece;
  /**
   * Placed in a box at y 700, so a `top` of 234 lies at 934 on the page.
   */
  below: Piece[];
  /**
   * Drawn before the rays, and so beneath everything else in the stage.
   */
  behind?: Piece[];
  loop?: Motion;
}

/**
 * Takes four ids from `id` on: the layer, rays, hero and lower box. Ids of two stages must
 * therefore lie at least four apart. The hero's own y has to be 480, because the loop sets it
 * outright, from 480 up to 466 at frame 120 and back.
 */
function stage(id: number, { name, timelines: [open, loop, close], title, hero, below, behind = [], loop: more }: Stage): Part {
  const [RAYS, HERO, BELOW] = [id + 1, id + 2, id + 3];
  const parts = [...behind, rays(RAYS, 360, 480, 1000), ribbon(title, { ...centredAt(360, 210), width: 580 }), moved(HERO, hero)];
  return {
    node: moved(id, layer({ var: name }, ...parts, moved(BELOW, box({ width: 720, y: 700 }, ...below)))),
    animations: [
      timeline(open, { [id]: { alpha: move(0, [8, 1]) }, [HERO]: grow(0, 22), [BELOW]: fadeIn(14) }),
      timeline(loop, { [RAYS]: turn(LOOP + 1), [HERO]: bob(480, LOOP), ...more }),
      timeline(close, { [id]: { alpha: move(1, [14, 0]) } }),
    ],
  };
}

/**
 * Place and size shared by the lesser button of the first two stages, under the main one.
 */
const second = { size: 'medium', width: 260, centerX: 0, top: 350 } as const;

/** The super red bag: closed, opened by sharing, and with a friend's help. */
export default eventPage(
  stage(10, {
    name: 'boxBefore',
    timelines: ['before_Open', 'loop_hongbaoyu', 'before_close'],
    title: { cn: '超级红包', en: 'Super Red Packet' },
    hero: image('game/event/red_bag.png', around(360, 480, 345, 437)),
    behind: drops.map(({ x, size }, i) => moved(RAIN + i, image('game/icons/red_bag.png', { ...around(x, -200, size, size), alpha: 0.7 }))),
    loop: rain,
    below: [
      line({ cn: '好友帮拆，你们都能得到', en: 'When a friend helps, you both get' }, 16, { fontSize: 30 }),
      goods(3, { var: 'boxAward', top: 68 }),
      confirm({ var: 'btnOpen', top: 234, width: 400 }, { cn: '分享并拆开', en: 'Share and open' }),
      button('calm', { cn: '放弃', en: 'Give up' }, { var: 'btnNo', ...second }),
    ],
  }),
  stage(20, {
    name: 'boxAfter',
    timelines: ['after_open', 'after_loop', 'after_close'],
    title: { cn: '红包拆开啦', en: 'It’s open!' },
    hero: image('game/event/red_bag_open.png', around(360, 480, 345, 437)),
    below: [
      goods(5, { var: 'boxGifts', top: 50 }),
      confirm({ var: 'btnDone', top: 234, width: 400 }, { cn: '收下', en: 'Collect' }),
      button('calm', { cn: '再分享一次', en: 'Share again' }, { var: 'btnAgain', ...second }),
    ],
  }),
  stage(30, {
    name: 'boxSuccess',
    timelines: ['success_open', 'success_Loop', 'success_close'],
    title: { cn: '一起拆开了红包', en: 'Opened together!' },
    hero: box(
      around(360, 480, 640, 380),
      image('game/event/red_bag_dog.png', { x: 380, y: 96, width: 225, height: 285 }),
      playerCard({ var: 'playerInfo2', x: 30, y: 130 }),
      image(
        'game/common/speech.png',
        { x: 70, y: -8, width: 480, height: 134 },
        label('body', '', { var: 'labMessage', left: 30, right: 30, top: 12, height: 78, wrap: true, align: 'center', valign: 'middle' }),
      ),
    ),
    below: [
      list({ var: 'lstReward', width: 682, height: 400, centerX: 0, top: -16, columns: 5, gapX: 8, gapY: 4 }, slot({ rarity: 4 })),
      confirm({ var: 'btnOk', top: 408 }),
    ],
  }),
);
