/*
 * Builds the page part for playing a trick on another player: a choice layer with the dog and a
 * picker, and a result layer that shows the visit. `trick` joins both layers with three timelines,
 * and `badboy03` and `badboy04` play the same visit with and without a treat. A node and its
 * motion are tied by number: `moved(id, node)` in the tree and the same id as a key in a timeline.
 * An id that changes in one place breaks that link. The layers start hidden, so whoever uses the
 * page must make them visible.
 */
import { box, centredAt, image, label, move, moved, type Piece, type Props, timeline } from '#ui/kit';
import { picker } from './picker';
import { amount, around, confirm, fadeIn, grow, layer, line, type Motion, type Part, pickedCard, skin, standing } from './pieces';

/**
 * `SMOKE` comes last because the ten puffs take the ids 210 to 219. An id added after it must
 * start at 220.
 */
const [DOG, PICKER, STAGE, RUNNER, WINNER, MUD, BUBBLE, DONE, HOUSE, SMOKE] = [200, 201, 202, 203, 204, 205, 206, 207, 208, 210];
/**
 * The height of the feet, since `standing` places an image by its bottom edge.
 */
const GROUND = 868;
/**
 * The runner's x ends here, and the puffs start from this point.
 */
const DOOR = { x: 440, y: 760 };
/** The frames in which the dog reaches the door, and comes out again. */
const [ARRIVES, LEAVES] = [36, 104];

/**
 * Steps of 137.5 degrees send neighbouring puffs far apart: 0, 137.5, 275, then 412.5, which is
 * 52.5. The starts run from frame 28 to 64 in steps of 4, so the smoke begins before the dog
 * arrives.
 */
const puffs = Array.from({ length: 10 }, (_, i) => ({ angle: (i * 137.5 * Math.PI) / 180, start: ARRIVES - 8 + i * 4 }));

/**
 * Each puff drifts for 52 frames to a point on an ellipse around a centre 50 above the door, and
 * fades in its last 16 frames. The last one ends at frame 116, after the dog has begun to reappear
 * at 104.
 */
function smoke(): Motion {
  const puff = ({ angle, start }: (typeof puffs)[number]) => {
    // Scale 0 up to `start` is what hides a waiting puff, because its alpha is 1 from the
    // beginning.
    const [end, size] = [start + 52, move(0, [start, 0], [start + 16, 3.2, 'quadOut'], [start + 52, 4])];
    // The key at `start` repeats the door's position, which keeps the puff there until its turn.
    // Without it the drift would begin at frame 0.
    return {
      x: move(DOOR.x, [start, DOOR.x], [end, DOOR.x + Math.cos(angle) * 150, 'quadOut']),
      y: move(DOOR.y, [start, DOOR.y], [end, DOOR.y - 50 + Math.sin(angle) * 110, 'quadOut']),
      scaleX: size,
      scaleY: size,
      alpha: move(1, [end - 16, 1], [end, 0]),
    };
  };
  // The keys must match the ids that `result` gives to the puff images, in the same order.
  return Object.fromEntries(puffs.map((one, i) => [SMOKE + i, puff(one)]));
}

/** The dog runs into the house, which shakes in a cloud of smoke, and comes out with or without a treat. */
function outcome(hasTreat: boolean): Motion {
  // The house swings between 353 and 367 every 5 frames from frame 40. The twelfth key, at frame
  // 95, puts it back at 360 before the dog comes out at 104.
  const shakes = Array.from({ length: 12 }, (_, i): [number, number] => [ARRIVES + 4 + i * 5, i === 11 ? 360 : 360 + (i % 2 ? 7 : -7)]);
  // Three hops of 12 frames: y is 842 at frame 6, 868 at 12, and so on. The last landing is at
  // frame 36, which is `ARRIVES`, so a change of that frame needs other hops.
  const hops = [1, 2, 3, 4, 5, 6].map((i): [number, number, string] => [i * 6, GROUND - (i % 2) * 26, i % 2 ? 'quadOut' : 'quadIn']);
  return {
    [STAGE]: fadeIn(0),
    [RUNNER]: { x: move(-160, [ARRIVES, DOOR.x]), y: move(GROUND, ...hops), alpha: move(1, [ARRIVES - 2, 1], [ARRIVES + 4, 0]) },
    [HOUSE]: { x: move(360, [ARRIVES, 360], ...shakes) },
    ...smoke(),
    [MUD]: hasTreat ? { alpha: move(0) } : fadeIn(ARRIVES + 30),
    [WINNER]: { ...grow(LEAVES, 18), skin: skin(hasTreat ? 'event/prankster_treat' : 'event/prankster_trick') },
    [BUBBLE]: grow(LEAVES + 12, 16),
    [DONE]: { alpha: move(0, [LEAVES + 26, 0], [150, 1]) },
  };
}

const splat = (x: number, y: number, size: number, rotation: number) => image('game/event/splat.png', { ...around(x, y, size, size), rotation });
const shield = (name: string, x: number) => image('game/icons/shield.png', { var: name, x, y: 104, width: 56, height: 56 });

/**
 * The order of the children is the drawing order: the puffs follow the runner and the winner and
 * so cover both. The winner's picture here is a placeholder, as each outcome timeline sets its own
 * skin in the first frame.
 */
function result(): Piece {
  return layer(
    { var: 'treatResult' },
    moved(
      STAGE,
      box({}, pickedCard('game/icons/paw.png', { var: 'victim', x: 50, y: 190 }), moved(HOUSE, standing('game/event/cottage.png', 360, 890))),
    ),
    moved(MUD, box({}, splat(360, 580, 130, 0), splat(540, 730, 110, 80), splat(330, 780, 80, 200), splat(520, 570, 70, 140))),
    moved(RUNNER, standing('game/event/prankster_run.png', -160, GROUND)),
    moved(WINNER, standing('game/event/prankster_treat.png', 170, GROUND + 16)),
    ...puffs.map((_, i) => moved(SMOKE + i, image('game/effect/puff.png', centredAt(DOOR.x, DOOR.y)))),
    moved(
      BUBBLE,
      image(
        'game/common/chat_other.png',
        { x: 276, y: 250, anchorY: 0.25, width: 400, height: 190 },
        label('heading', '', { var: 'damageAction', left: 44, right: 24, top: 30, fontSize: 30 }),
        image('game/main/img_gutou.png', { var: 'damageImg', x: 44, y: 84, width: 76, height: 76 }),
        label('heading', '', { var: 'damageCount', x: 122, y: 100, width: 130, fontSize: 38 }),
        shield('sugar_bg2', 256),
        shield('sugar_bg3', 314),
      ),
    ),
    moved(
      DONE,
      box({ width: 720, y: 916 }, line('', 0, { var: 'treatMsg' }), amount(52, { var: 'treatGetGold' }), confirm({ var: 'btnOK2', top: 168 })),
    ),
  );
}

/** The trick: a picker under the masked dog, then the visit. `beside` is shown next to the dog. */
export function trick(name: string, title: Props<'Label'>, close?: Props<'Button'>, ...beside: Piece[]): Part {
  // The dog stays invisible at y 760 until frame 18, then rises to 440 with an overshoot and tilts
  // to -7 and back by frame 50. The ids are fixed, so two of these parts on one page would share
  // them.
  return {
    node: layer(
      { var: name },
      layer(
        { var: 'treatChoice' },
        moved(DOG, standing('game/event/prankster.png', 360, 440)),
        image(
          'game/common/plate_gold.png',
          { var: 'dogName', x: 470, y: 250, width: 200 },
          label('heading', '', { name: 'dogNick', left: 20, right: 20, top: 6, fontSize: 26, align: 'center' }),
        ),
        ...beside,
        moved(PICKER, picker({ title, colour: 'pink', props: { var: 'treat1' }, close })),
      ),
      result(),
    ),
    animations: [
      timeline('badboy01', {
        [PICKER]: grow(0, 20),
        [DOG]: { alpha: move(0, [18, 0], [19, 1]), y: move(760, [18, 760], [38, 440, 'backOut']), rotation: move(0, [36, 0], [43, -7], [50, 0]) },
      }),
      timeline('badboy03', outcome(true)),
      timeline('badboy04', outcome(false)),
    ],
  };
}
