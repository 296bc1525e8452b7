/*
 * Builds the keyframe timelines of a fight when the module loads: the entrance, a jump for each
 * rival card, a blow for each mix of card, strength and outcome, and two rewards. A timeline maps
 * numbers from `ids` to motions, and `move` takes a start value and steps of frame, value and
 * ease. The parts of a blow share one landing frame from `LANDS`, so attacker, rival, texts and
 * shake stay in time when it changes.
 */
import type { Keyframe, LayoutAnimation } from '#engine';
import { move, timeline } from '#ui/kit';

/** Where everything stands in a fight, and how it moves. Frames are sixtieths of a second. */

export const RIVAL = { x: 360, y: 516, scale: 1.24 };
export const ROW = { y: 236, scale: 0.7 };
export const OWN_SCALE = 0.86;

/**
 * Cards count from 1, so own dogs get ids 21 to 26 and the waiting row 31 to 36. A tenth card in
 * the row would collide with `rival` at 40.
 */
const [FIGHTERS, OWN, ROW_CARD] = [6, 20, 30];
export const ids = {
  own: (card: number) => OWN + card,
  row: (card: number) => ROW_CARD + card,
  rival: 40,
  impact: 41,
  damage: 42,
  counter: 43,
  bark: 44,
  stage: 45,
  red: 46,
  blue: 47,
  reward: 48,
  result: 49,
} as const;

/**
 * Six cards stand 120 apart, from x 60 to x 660.
 */
export const rowCard = (card: number) => ({ x: 60 + (card - 1) * 120, y: ROW.y });

/** The first of the player's dogs has the highest card, at the upper left. */
export function ownCard(card: number): { x: number; y: number } {
  // Places count from the upper left in rows of three: card 6 is place 0 at 92, 866, and card 1 is
  // place 5 at 392, 1076.
  const place = FIGHTERS - card;
  return { x: 92 + (place % 3) * 150, y: place < 3 ? 866 : 1076 };
}

/**
 * Frames count from the start of the timeline, not from the step before.
 */
type Steps = [frame: number, value: number, ease?: string][];
type Motion = Record<string, Keyframe[]>;

/**
 * Scales both axes alike. The attacker sets them apart instead, to squash and stretch.
 */
const grow = (from: number, ...steps: Steps): Motion => ({
  scaleX: move(from, ...steps),
  scaleY: move(from, ...steps),
});

/** When a blow lands. The heavy one takes a run-up. */
const LANDS = { 1: 20, 2: 20, 3: 34 } as const;
const SHAKE = { 1: 4, 2: 8, 3: 15 } as const;
type Hit = keyof typeof LANDS;

/** The attacker gathers itself, leaps at the rival and comes back; if it loses, the rival throws it out of the ring. */
function attacker(card: number, hit: Hit, wins: boolean): Motion {
  const { x, y } = ownCard(card);
  const at = LANDS[hit];
  // The crouch ends 12 frames before the blow: at frame 8 for the two lighter ones, at 22 for the
  // heavy one.
  const ready = at - 12;
  // 1 if the card stands left of the rival, -1 if right. It mirrors sideways shifts and turns, so
  // one set of numbers serves both: card 6 at x 92 aims at 334, card 4 at x 392 aims at 386.
  const side = x < RIVAL.x ? 1 : -1;
  const target = { x: RIVAL.x - side * 26, y: RIVAL.y + 156 };
  // A beaten attacker is struck 8 frames after landing, the same frame at which `rival` lunges
  // down, so the two must change together. Its spin ends at a full 360 degrees, which looks
  // upright again.
  const after: { x: Steps; y: Steps; rotation: Steps } = wins
    ? {
        x: [
          [at + 10, target.x - side * 30, 'quadOut'],
          [at + 28, x, 'quadInOut'],
        ],
        y: [
          [at + 10, target.y - 40, 'quadOut'],
          [at + 28, y, 'quadIn'],
        ],
        rotation: [
          [at + 10, -6 * side, 'quadOut'],
          [at + 28, 0, 'quadInOut'],
        ],
      }
    : {
        x: [
          [at + 8, target.x],
          [at + 32, x, 'quadOut'],
        ],
        y: [
          [at + 8, target.y + 10],
          [at + 16, target.y - 70, 'quadOut'],
          [at + 32, y, 'quadIn'],
        ],
        rotation: [
          [at + 8, 6 * side],
          [at + 32, 360 * -side, 'quadOut'],
        ],
      };
  // Crouch, leap and impact are the same for both outcomes. The steps of `after` start at `at + 8`
  // or later, which keeps them behind the shared ones in time.
  return {
    x: move(x, [ready, x - side * 8, 'quadOut'], [at, target.x, 'quadIn'], ...after.x),
    y: move(
      y,
      [ready, y + 22, 'quadOut'],
      [at - 5, target.y - 34, 'quadOut'],
      [at, target.y, 'quadIn'],
      ...after.y,
    ),
    rotation: move(0, [ready, -7 * side, 'quadOut'], [at, 16 * side, 'quadIn'], ...after.rotation),
    scaleX: move(
      OWN_SCALE,
      [ready, OWN_SCALE * 1.08, 'quadOut'],
      [at - 3, 1.06],
      [at, 1.24],
      [at + 4, 1.06],
      [at + 30, OWN_SCALE, 'quadInOut'],
    ),
    scaleY: move(
      OWN_SCALE,
      [ready, OWN_SCALE * 0.84, 'quadOut'],
      [at - 3, 1.16],
      [at, 0.92],
      [at + 4, 1.06],
      [at + 30, OWN_SCALE, 'quadInOut'],
    ),
  };
}

/** The rival falls out of the ring, or strikes back. */
function rival(hit: Hit, wins: boolean, side: number): Motion {
  const at = LANDS[hit];
  const { x, y, scale } = RIVAL;
  // The push grows with the strength: 13, 18 or 23 pixels.
  const pushed = 8 + 5 * hit;
  // A beaten rival flies to the side away from the attacker, and fades over the last 12 frames.
  if (wins)
    return {
      x: move(x, [at, x], [at + 5, x + side * pushed * 2, 'quadOut'], [at + 28, x + side * 150]),
      y: move(y, [at, y], [at + 10, y - 60 - pushed, 'quadOut'], [at + 28, y + 40, 'quadIn']),
      rotation: move(0, [at, 0], [at + 28, side * 75, 'quadOut']),
      alpha: move(1, [at + 16, 1], [at + 28, 0]),
      ...grow(scale, [at, scale], [at + 3, scale * 0.9], [at + 28, scale * 0.7]),
    };
  return {
    x: move(
      x,
      [at, x],
      [at + 4, x + side * pushed, 'quadOut'],
      [at + 8, x - side * 14, 'quadIn'],
      [at + 22, x, 'quadInOut'],
    ),
    y: move(
      y,
      [at, y],
      [at + 4, y - pushed, 'quadOut'],
      [at + 8, y + 58, 'quadIn'],
      [at + 22, y, 'quadInOut'],
    ),
    rotation: move(0, [at, 0], [at + 4, side * 7], [at + 8, -side * 10], [at + 22, 0, 'quadInOut']),
    ...grow(scale, [at + 4, scale * 0.95], [at + 8, scale * 1.12], [at + 22, scale]),
  };
}

/**
 * Swings to both sides with less and less force and ends at 0, so the stage is left where it
 * stood. `blow` passes a negative size for y, which makes the movement slanted.
 */
const shake = (at: number, size: number): Keyframe[] =>
  move(
    0,
    [at, 0],
    [at + 2, size],
    [at + 5, -size],
    [at + 8, size * 0.6],
    [at + 11, -size * 0.4],
    [at + 15, 0],
  );

/** A text that pops up when the blow lands. */
const pop = (at: number, y: number, size: number): Motion => ({
  ...grow(0.2, [at, 0.2], [at + 6, size * 1.25, 'quadOut'], [at + 11, size], [at + 30, size]),
  y: move(y, [at, y], [at + 12, y - 26, 'quadOut'], [at + 34, y - 44]),
  alpha: move(0, [at, 0], [at + 1, 1], [at + 24, 1], [at + 34, 0]),
});

export const TEXTS_Y = 384;

function blow(card: number, hit: Hit, wins: boolean): LayoutAnimation {
  const at = LANDS[hit];
  const side = ownCard(card).x < RIVAL.x ? 1 : -1;
  const size = 0.7 + hit * 0.25;
  // The name holds card, strength and outcome: `hit_3_2_1` is card 3 striking with strength 2 and
  // winning.
  return timeline(`hit_${card}_${hit}_${wins ? 1 : 0}`, {
    [ids.own(card)]: attacker(card, hit, wins),
    [ids.rival]: rival(hit, wins, side),
    [ids.impact]: {
      ...grow(0.2, [at - 1, 0.2], [at + 5, size, 'quadOut'], [at + 14, size * 1.15]),
      rotation: move(card * 25, [at, card * 25], [at + 14, card * 25 + 20]),
      alpha: move(0, [at - 1, 0], [at, 1], [at + 6, 1], [at + 14, 0]),
    },
    [ids.damage]: pop(at, TEXTS_Y + 20, 0.9 + hit * 0.12),
    [ids.counter]: pop(at, TEXTS_Y, 1.1),
    [ids.bark]: pop(at, TEXTS_Y, 0.9),
    [ids.stage]: { x: shake(at, SHAKE[hit]), y: shake(at, -SHAKE[hit] * 0.7) },
  });
}

/** A rival dog jumps from its row into the ring. */
function rise(card: number): LayoutAnimation {
  // Moves the row card itself, not the `rival` node. Its last step matches `RIVAL` in place and
  // scale, so that node can take over without a visible jump.
  const from = rowCard(card);
  return timeline(`up${card}`, {
    [ids.row(card)]: {
      x: move(from.x, [8, from.x], [24, RIVAL.x, 'quadOut']),
      y: move(
        from.y,
        [8, from.y + 10, 'quadOut'],
        [16, from.y - 30, 'quadOut'],
        [24, RIVAL.y, 'quadIn'],
        [28, RIVAL.y - 12],
        [32, RIVAL.y],
      ),
      ...grow(
        ROW.scale,
        [8, ROW.scale * 0.9],
        [24, RIVAL.scale, 'quadIn'],
        [28, RIVAL.scale * 0.95],
        [32, RIVAL.scale],
      ),
    },
  });
}

/**
 * Card numbers 1 to 6, as `ids`, `ownCard` and `rowCard` expect. With three strengths and two
 * outcomes they give 36 blows.
 */
const cards = Array.from({ length: FIGHTERS }, (_, i) => i + 1);

/** Every blow that a card can strike: its strength, and whether it wins. */
export const blows: LayoutAnimation[] = cards.flatMap((card) =>
  ([1, 2, 3] as const).flatMap((hit) => [blow(card, hit, false), blow(card, hit, true)]),
);

export const rises: LayoutAnimation[] = cards.map(rise);

/** Both teams come in. */
export const entrance = timeline('open', {
  [ids.red]: { y: move(-320, [12, -320], [34, 0, 'backOut']) },
  [ids.blue]: { y: move(620, [26, 0, 'backOut']) },
  [ids.stage]: { alpha: move(0, [8, 1]) },
});

const REWARD_Y = 700;

/** What a beaten dog brings. */
export const littleReward = timeline('jiesuan', {
  [ids.reward]: {
    ...grow(0.3, [10, 1.15, 'quadOut'], [16, 1], [62, 1]),
    y: move(REWARD_Y, [56, REWARD_Y - 10], [72, REWARD_Y - 80, 'quadIn']),
    alpha: move(0, [4, 1], [56, 1], [72, 0]),
  },
});

/** What the last one brings. */
export const bigReward = timeline('jiesuan2', {
  [ids.result]: { ...grow(0.6, [16, 1, 'backOut']), alpha: move(0, [6, 1]) },
});
