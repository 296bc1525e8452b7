/*
 * Builds the bracket as layers over a night background: light, dim ways, golden ways, seats,
 * contestants, watch buttons and, on top, the time and the group tabs. A way is drawn twice on the
 * same corners, and its golden copy starts hidden under a name from line02 to line15, so showing
 * that copy is enough to light it. Positions follow the breadth-first order of SPOTS, and names
 * add 1 to them.
 */
import { arrowButton, box, image, label, list, type Piece, type Props, textStyles } from '#ui/kit';
import { twoDigits } from '#util/time/durations';
import { contestant } from './contestant';
import { SPOTS, wayFrom } from './places';
import { bracketLight } from './shine';

const THICK = 9;
const [GOLD, DIM] = ['#ffd54a', '#8f7fd0'];

/** A way through the bracket, of straight pieces with round ends. */
function way(position: number, color: string, props: Props<'Box'> = {}): Piece {
  // Position 7 leads to 3: down from y 244 to 252, across from x 100 to 186, then down to 260.
  const corners = wayFrom(position);
  const pieces = corners.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = corners[i]!;
    // Half of THICK is added on each side, so two pieces overlap in a full square at a turn
    // instead of leaving a notch. The crossbar from position 7 gets x 95.5, y 247.5 and width 95.
    return image('game/peak/way.png', {
      x: Math.min(x, fromX) - THICK / 2,
      y: Math.min(y, fromY) - THICK / 2,
      width: Math.abs(x - fromX) + THICK,
      height: Math.abs(y - fromY) + THICK,
      tint: color,
    });
  });
  return box(props, ...pieces);
}

const positions = SPOTS.map((_, position) => position);
const watched = positions.slice(0, 7);
/**
 * Leaves out position 0, since wayFrom(0) would look up SPOTS[-1] and fail.
 */
const led = positions.slice(1);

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
  // Anchored in its middle, unlike a contestant, so y needs no shift. The 8 extra units leave a
  // rim of 4 around the avatar.
  return image(
    'game/peak/seat.png',
    { name: `place${twoDigits(position + 1)}`, x, y, width: size + 8, height: size + 8, ...middle },
    label('number', '', { name: 'label', left: 0, right: 0, centerY: 0, align: 'center', color: '#cdb8ff' }),
  );
}

function watchButton(position: number): Piece {
  const { x, y, size } = SPOTS[position]!;
  const skin = 'game/icons/play.png';
  // The button is centred near the upper right corner of the avatar, at (414, 434) for position 0.
  const place = { x: x + size / 2 + 2, y: y - size / 2 + 2, width: 46, height: 46, anchorX: 0.5, anchorY: 0.5 };
  return { type: 'Button', props: { name: `btnWatch${twoDigits(position + 1)}`, skin, ...place, visible: false } };
}

const groupTab: Piece = {
  type: 'TwoWayButton',
  props: {
    name: 'btnGroup',
    skin: 'game/common/btn_tab02.png',
    selectedSkin: 'game/common/btn_tab01.png',
    width: 116,
    height: 56,
    labelStyle: { ...textStyles.heading, fontSize: 24, left: 8, right: 8, bottom: 8, color: '#8f4a22' },
    selectedLabelStyle: { color: '#ffffff', stroke: 5, strokeColor: '#b04c14' },
  },
};

/** The bracket of a group, or of the last eight. */
export const bracket: Piece = box(
  { var: 'boxSchedule', y: 156, width: 720, height: 930 },
  image('game/peak/night.png', { x: 8, width: 704, height: 930 }),
  bracketLight(SPOTS[0]!.y),
  box({ name: 'boxWays' }, ...led.map((position) => way(position, DIM))),
  box({ name: 'boxLine' }, ...led.map((position) => way(position, GOLD, { name: `line${twoDigits(position + 1)}`, visible: false }))),
  box({ name: 'boxPlaces' }, ...positions.map(emptyPlace)),
  box({ name: 'boxPlayers' }, ...positions.map(place)),
  box({ name: 'boxWatch' }, ...watched.map(watchButton)),
  box(
    { x: 20, y: 4, width: 680, height: 88 },
    label('number', '', { var: 'labStageTime', width: 680, align: 'center', fontSize: 22, stroke: 5 }),
    box(
      { var: 'boxGroups', y: 28, width: 680, height: 60 },
      arrowButton('left', { name: 'btnLeft', x: 26, y: 28, size: 52 }),
      list({ name: 'list_tab', x: 60, width: 560, height: 58, rows: 1, gapX: 6, scrollDirection: 'horizontal' }, groupTab),
      arrowButton('right', { name: 'btnRight', x: 654, y: 28, size: 52 }),
    ),
  ),
);
