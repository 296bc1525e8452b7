/*
 * Lays out 15 places of a bracket as a binary tree, with the ways between them, the players and
 * the buttons for their matches. SPOTS gives the middle and size of a position, and wayFrom the
 * corners of the way to its parent, so seats, players and ways stay aligned through one table. The
 * layers are stacked from back to front as ways, seats, players and buttons; players and buttons
 * start hidden. Positions count from 0, but the names of the pieces count from 1.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { arrowButton, box, image, label, list, move, moved, type Piece, tab, timeline } from '#ui/kit';
import { twoDigits } from '#util/time/durations';
import { contestant } from './layout/contestant';
import { SPOTS, wayFrom } from './layout/places';

export const path = 'game/dogBattle/PeakBracket';
export const bundle = 'PeakArenaMainRank';

const THICK = 9;
/**
 * Both `moved` and the `shine` timeline take this number, which ties the rotation to the rays.
 */
const LIGHT = 1;
const positions = SPOTS.map((_, position) => position);

/** Turns behind the best place. */
const light = moved(
  LIGHT,
  image('game/effect/rays.png', {
    x: 360,
    y: SPOTS[0]!.y,
    width: 420,
    height: 420,
    alpha: 0.5,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
) as Piece;

/** The way from a position to the next one, of straight pieces with round ends. */
function way(position: number): Piece {
  // Position 0 has no parent in SPOTS, so this is only called for 1 to 14.
  const corners = wayFrom(position);
  const pieces = corners.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = corners[i]!;
    // From position 3 the way runs from x 236 to 306 at y 306, which gives one piece with x 231.5,
    // y 301.5, width 79 and height 9.
    return image('game/peak/way.png', {
      x: Math.min(x, fromX) - THICK / 2,
      y: Math.min(y, fromY) - THICK / 2,
      width: Math.abs(x - fromX) + THICK,
      height: Math.abs(y - fromY) + THICK,
    });
  });
  return box({ name: `line${twoDigits(position + 1)}` }, ...pieces);
}

/**
 * SPOTS holds the middle of an avatar and `contestant` takes its upper edge, so position 0 lands
 * at 484 - 52 = 432.
 */
function place(position: number): Piece {
  const { x, y, size } = SPOTS[position]!;
  return contestant(
    { name: `boxPlayer${twoDigits(position + 1)}`, x, y: y - size / 2, size, visible: false },
    image('game/peak/bet.png', { name: 'imgBet', x: 85 - size / 2 - 20, y: -10, width: 44, height: 44 }),
  );
}

function emptyPlace(position: number): Piece {
  const { x, y, size } = SPOTS[position]!;
  const middle = { anchorX: 0.5, anchorY: 0.5 };
  return image(
    'game/peak/seat.png',
    { name: `place${twoDigits(position + 1)}`, x, y, width: size + 8, height: size + 8, ...middle },
    label('number', '', { name: 'label', left: 0, right: 0, centerY: 0, align: 'center', color: '#cdb8ff' }),
  );
}

/**
 * Only positions 0 to 6 get one, because their two children, up to position 14, are also on show.
 */
function watchButton(position: number): Piece {
  const { x, y, size } = SPOTS[position]!;
  const skin = 'game/icons/play.png';
  const place = { x: x + size / 2 + 2, y: y - size / 2 + 2, width: 46, height: 46, anchorX: 0.5, anchorY: 0.5 };
  return { type: 'Button', props: { name: `btnWatch${twoDigits(position + 1)}`, skin, ...place, visible: false } };
}

const groupTab = tab({ name: 'btnGroup', width: 116, height: 56, labelStyle: { fontSize: 24, left: 8, right: 8 } });

/** The bracket of a group, or of the last eight. */
export default {
  type: 'View',
  props: { width: 720, height: 930 },
  child: [
    image('game/peak/night.png', { x: 8, width: 704, height: 930 }),
    light,
    box({ var: 'boxLine' }, ...positions.slice(1).map(way)),
    box({ var: 'boxPlaces' }, ...positions.map(emptyPlace)),
    box({ var: 'boxPlayers' }, ...positions.map(place)),
    box({ var: 'boxWatch' }, ...positions.slice(0, 7).map(watchButton)),
    label('number', '', { var: 'time', x: 20, y: 8, width: 680, align: 'center', fontSize: 24, stroke: 5 }),
    box(
      { var: 'boxGroups', x: 20, y: 38, width: 680, height: 60 },
      arrowButton('left', { name: 'btnLeft', x: 26, y: 28, size: 52 }),
      list({ name: 'list_tab', x: 60, width: 560, height: 58, rows: 1, gapX: 6, scrollDirection: 'horizontal' }, groupTab),
      arrowButton('right', { name: 'btnRight', x: 654, y: 28, size: 52 }),
    ),
  ],
  animations: [timeline('shine', { [LIGHT]: { rotation: move(0, [180, 45]) } })],
} satisfies PageLayout<Words>;
