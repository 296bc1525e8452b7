import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { LayoutAnimation, PageLayout } from '#engine';
import {
  box,
  button,
  centredAt,
  genderBadge,
  image,
  label,
  move,
  moved,
  nightMask,
  type Piece,
  type Props,
  playerHead,
  row,
  timeline,
} from '#ui/kit';
import { grow, type Motion } from '#ui/reward/layout/celebration';

export { grow, type Motion };

/** A part of a page with its timelines. Each part numbers its animated nodes from its own hundred. */
export interface Part {
  node: Piece;
  animations: LayoutAnimation[];
}

export const GOLD = '#ffe066';

/** A page of parts over a dark backdrop. */
export function eventPage(...parts: Part[]): PageLayout<Words> {
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [nightMask({ var: 'blackBg' }), ...parts.map(({ node }) => node)],
    animations: parts.flatMap(({ animations }) => animations),
  };
}

/** A box that covers the page and is hidden at first. */
export const layer = (props: Props<'Box'>, ...child: Piece[]): Piece => box({ width: 720, height: 1280, visible: false, ...props }, ...child);

/** A box of the given size, placed and scaled by its centre. */
export const around = (x: number, y: number, width: number, height: number) => ({ ...centredAt(x, y), width, height });

/** An image that is placed by the middle of its bottom edge. */
export const standing = (skin: PicturePath, x: number, y: number, props: Props<'Image'> = {}): Piece =>
  image(skin, { x, y, anchorX: 0.5, anchorY: 1, ...props });

/** Turning rays in a glow. `turn` animates them. */
export function rays(id: number, x: number, y: number, size: number, props: Props<'Box'> = {}): Piece {
  const light = { ...around(0, 0, size, size), blendMode: 'lighter', tint: '#ffb84a' } as const;
  return box(
    { x, y, ...props },
    moved(id, image('game/effect/rays.png', { ...light, alpha: 0.6 })),
    image('game/effect/glow.png', { ...light, alpha: 0.6 }),
  );
}

/** One pass moves each ray to the place of the next. */
export const turn = (frames: number) => ({ rotation: move(0, [frames, 30]) });

export const bob = (y: number, frames: number) => ({ y: move(y, [frames / 2, y - 14, 'quadInOut'], [frames, y, 'quadInOut']) });

export const fadeIn = (start: number) => ({ alpha: move(0, [start, 0], [start + 10, 1]) });

/** Sets an image's skin in a timeline's first frame. */
export const skin = (path: string) => [{ index: 0, value: `game/${path}.png`, tween: false }];

/** Outlined text across its parent. */
export const line = (text: Words | string, y: number, props: Props<'Label'> = {}): Piece =>
  label('number', text, { left: 24, right: 24, top: y, fontSize: 34, align: 'center', ...props });

/** An amount of coins in large golden figures. */
export const amount = (y: number, props: Props<'Label'>): Piece => line('', y, { fontSize: 72, stroke: 11, color: GOLD, ...props });

export const confirm = (props: Props<'Button'>, text: Words = { cn: '确定', en: 'OK' }): Piece =>
  button('primary', text, { width: 320, centerX: 0, ...props });

/** A player's avatar, badge and name on a card, 220 by 230. */
export function playerCard(props: Props<'Image'>, ...more: Piece[]): Piece {
  return row(
    'plain',
    { width: 220, height: 230, ...props },
    playerHead({ name: 'box_ava', size: 112, centerX: 0, top: 28 }),
    genderBadge({ name: 'sex', x: 166, y: 130 }),
    label('heading', '', { name: 'name', left: 16, right: 16, top: 162, fontSize: 30, align: 'center' }),
    ...more,
  );
}

/** The card of a picked player, with how often they did the same to this one. */
export const pickedCard = (deed: PicturePath, props: Props<'Image'>): Piece =>
  playerCard(
    props,
    image(deed, { x: 12, y: 12, width: 36, height: 36 }),
    label('heading', '', { name: 'msg1', x: 8, y: 46, width: 44, fontSize: 22, align: 'center' }),
  );

/** The light behind a picker. */
export function lightEffect(y: number): Part {
  const [LIGHT, RAYS] = [10, 11];
  return {
    node: moved(LIGHT, rays(RAYS, 360, y, 1000, { var: 'guangxiao', alpha: 0 })),
    animations: [timeline('guangxiao01', { [LIGHT]: grow(0, 24) }), timeline('guangxiao02', { [RAYS]: turn(200) })],
  };
}
