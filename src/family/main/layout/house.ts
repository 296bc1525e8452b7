import { box, colors, image, label, mask, move, moved, type Piece, type Props, timeline } from '#ui/kit';

const [NEAR_CLOUD, FAR_CLOUD, STAMP] = [10, 11, 12];
/** The friends in the loft: where they look over its rail, from the left. */
const FRIENDS = [
  { compId: 20, skin: 'game/familyRooms/friend1.png', x: 262, y: 160 },
  { compId: 21, skin: 'game/familyRooms/friend3.png', x: 360, y: 152 },
  { compId: 22, skin: 'game/familyRooms/friend2.png', x: 458, y: 162 },
] as const;

const cloud = (compId: number, y: number, scale: number): Piece =>
  moved(compId, image('game/familyRooms/cloud.png', { y, scaleX: scale, scaleY: scale }));

const garden = (props: Props<'Image'>) => image('game/familyHouse/garden.jpg', { width: 720, height: 1600, centerY: 0, ...props });

/** The house in its garden, with the family's name over the door. */
export const house: Piece[] = [
  mask({ var: 'clickMask', alpha: 1 }),
  // The garden goes on in its mirror images on wide screens.
  garden({ x: 0, scaleX: -1 }),
  garden({ x: 1440, scaleX: -1 }),
  garden({ var: 'family_bg', mouseEnabled: true }),
  cloud(FAR_CLOUD, 6, 0.7),
  cloud(NEAR_CLOUD, 76, 1),
  image('game/familyRooms/wall.png', { x: 18, y: 300, width: 684, height: 972 }),
  image('game/familyRoof/roof.png', { y: -64, width: 720, height: 400 }),
  ...FRIENDS.map(({ compId, skin, x, y }) => moved(compId, image(skin, { x, y, anchorX: 0.5, anchorY: 0.5 }))),
  image('game/familyRooms/balcony.png', { x: 125, y: 190 }),
  label('heading', '', { var: 'familyname', x: 180, y: 264, width: 360, height: 48, fontSize: 34, align: 'center', color: colors.ink }),
  { type: 'Button', props: { var: 'btn_back', skin: 'game/common/btn_back.png', x: 16, y: 20, width: 78, height: 78 } },
];

/** They pop up when the page opens, and then bob, each at their own pace. */
const peeking = FRIENDS.map(({ compId, y }, i) => {
  const start = 6 + i * 7;
  const height = move(y + 74, [start, y + 74], [start + 18, y, 'backOut']);
  return [compId, { y: height }] as const;
});
const bobbing = FRIENDS.map(({ compId, y }, i) => {
  const at = 20 + i * 46;
  return [compId, { y: move(y, [at, y], [at + 10, y + 12, 'quadOut'], [at + 24, y, 'backOut'], [240, y]) }] as const;
});
export const friendTimelines = [timeline('open', Object.fromEntries(peeking)), timeline('friends', Object.fromEntries(bobbing))];

const across = (from: number, frames: number) => ({ x: move(from, [frames, 760]) });

export const cloudTimeline = timeline('cloud', {
  [NEAR_CLOUD]: { x: move(470, [1200, 760], [1201, -240], [4200, 470]) },
  [FAR_CLOUD]: across(-200, 4200),
});

/** A paw stamp that lands on the chat when the player has greeted the family. */
export const stamp: Piece = moved(STAMP, box({ x: 360, y: 800, alpha: 0 }, image('game/familyRooms/stamp.png', { anchorX: 0.5, anchorY: 0.5 })));

const landing = move(2.4, [12, 0.92, 'quadIn'], [20, 1, 'quadOut'], [70, 1]);
export const stampTimeline = timeline('qiandao', {
  [STAMP]: { alpha: move(0, [8, 1], [52, 1], [70, 0]), scaleX: landing, scaleY: landing },
});
