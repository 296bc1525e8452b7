/*
 * Draws an area's bare structure and the veil that covers it while it is locked. `shell` lays the
 * floor first, then goes through the two sides in `carries`, the left one first, and adds what
 * each side needs. Walls, roofs and fences are written once, for the right side, and placed turned
 * for the left. `wallsOf` applies the same test for a wall as `shell`, so the veil from `mask` has
 * the outline of the area.
 */
import type { House, Plot } from '../../homes';
import { across, area, box, clear, down, ellipse, line, P, type Picture, picture, put, shade } from '../kit';
import { fence, roofTiles } from './furniture';
import { project, type Sketch, shape, type Thing } from './Sketch';
import { ROOM, type Surface, WALL } from './surfaces';

/** How far a roof reaches back from its wall, and how high it rises. */
const ROOF = 64;
const SLAB = 14;

const gloom = (opacity: number): string => clear('#6b1f3c', opacity);

const wall =
  (surface: Surface, shaded: boolean): Thing =>
  (s) => {
    const face = box(0, 0, ROOM, WALL);
    const light =
      area(face, across(gloom(0.14), [gloom(0), 25])) + area(face, down(gloom(0.2), [gloom(0), 14])) + (shaded ? area(face, gloom(0.09)) : '');
    s.front(0, 0, 0, ROOM, WALL, surface(ROOM, WALL) + light + line(face, 2.5));
  };

const roof: Thing = (s, { main, trim }) => {
  // The lower edge starts `ROOF` further in than the upper one, which puts it at the corner of the
  // room. The roofs of both sides thus meet along a diagonal instead of overlapping. The height of
  // 90 is the length of the slope, about 64 times the square root of 2.
  const slope = `M0 0H${ROOM + ROOF}V90H${ROOF}Z`;
  const tiles = `<clipPath id="slope"><path d="${slope}"/></clipPath><g clip-path="url(#slope)">${roofTiles(ROOM + ROOF, 90, main)}</g>`;
  s.plane(
    [-ROOF, -ROOF, WALL + ROOF],
    [ROOM, -ROOF, WALL + ROOF],
    [-ROOF, 0, WALL],
    ROOM + ROOF,
    90,
    area(slope, down(shade(main, 0.25), main)) + tiles + line(slope, 3),
  );
  s.rod([-ROOF, -ROOF, WALL + ROOF], [ROOM, -ROOF, WALL + ROOF], 9, shade(main, -0.15));
  s.rod([0, 0, WALL], [ROOM, 0, WALL], 9, trim);
};

const chimney: Thing = (s) => {
  s.box(200, -58, WALL + 36, 44, 30, 76, P.red.light);
  s.box(196, -62, WALL + 112, 52, 38, 12, P.cream);
  s.sprite(222, -44, WALL + 130, 110, 84, area(ellipse(0, -8, 12) + ellipse(14, -32, 16) + ellipse(34, -62, 20), P.white, 0.8));
};

function floor(s: Sketch, surface: Surface, edge: string, attached: boolean): void {
  const square = box(0, 0, ROOM, ROOM);
  const contact = attached ? area(square, down(gloom(0.18), [gloom(0), 9])) + area(square, across(gloom(0.18), [gloom(0), 9])) : '';
  s.top(0, 0, -SLAB, ROOM + 12, ROOM + 10, area(box(0, 0, ROOM + 12, ROOM + 10, 10), P.ink, 0.16));
  // The slab hangs below zero, so its top is the height 0 on which walls and furniture stand.
  s.box(0, 0, -SLAB, ROOM, ROOM, SLAB, edge);
  s.top(0, 0, 0, ROOM, ROOM, surface(ROOM, ROOM) + contact + line(square, 2.5));
}

/** An area without its furniture: floor, walls or fences, roof and decor. */
export const shell =
  (house: House, { walls, carries, attached, decor, cell, floor: surface }: Plot): Thing =>
  (s, { trim }) => {
    floor(s, surface, walls ? trim : P.sand.base, attached);
    for (const [side, carried] of carries.entries()) {
      const isLeft = side === 0;
      // A side that is carried needs a wall even if the area has none, and then shows the house's
      // facade. With neither, an attached area gets a fence and a detached one stays open. Further
      // down, a carried side gets a beam where a walled one would have its roof.
      if (walls || carried) s.place(0, 0, 0, wall(walls ?? house.facade, isLeft), isLeft);
      else if (attached) s.place(0, 0, 0, fence(ROOM), isLeft);
      if (walls && !carried) s.place(0, 0, 0, roof, isLeft);
      if (carried) s.place(0, 0, 0, () => s.rod([0, 0, WALL - 6], [ROOM, 0, WALL - 6], 9, trim), isLeft);
      if (walls || carried) s.place(0, 0, 0, () => s.rod([ROOM, 0, 0], [ROOM, 0, WALL], 9, trim), isLeft);
    }
    if (cell[1] === 0) s.place(0, 0, 0, chimney);
    for (const thing of decor) s.place(0, 0, 0, thing);
  };

/** A mask is drawn at this share of its size, to save texture memory. */
export const MASK_SCALE = 0.5;

/** The sides on which an area has a wall. */
export const wallsOf = ({ walls, carries }: Plot): boolean[] => carries.map((carried) => carried || !!walls);

/** The veil over a locked area, with a padlock. The middle of its foot is the floor's front corner. */
export function mask([left, right]: readonly boolean[]): Picture {
  // The corners go around the outline in order, from the front over the left and the back to the
  // right. With two walls, or none, the back corner comes twice, which doesn't change the shape.
  const corners = [
    project(ROOM, ROOM),
    project(0, ROOM),
    ...(left ? [project(0, ROOM, WALL), project(0, 0, WALL)] : [project(0, 0)]),
    ...(right ? [project(0, 0, WALL), project(ROOM, 0, WALL)] : [project(0, 0)]),
    project(ROOM, 0),
  ];
  const padlock =
    line('M-26 -8V-30a26 26 0 0 1 52 0V-8', 14, P.white) +
    shape(box(-44, -12, 88, 72, 16), P.white, 0) +
    area(ellipse(0, 16, 10) + box(-4, 18, 8, 24, 3), P.ink);
  // Without walls the veil covers just the floor, so the padlock moves down towards its middle.
  const veil = `<polygon points="${corners.join(' ')}" fill="#4a3d86" opacity=".55"/>${put(0, left || right ? 90 : 176, padlock)}`;
  // The veil is drawn around the floor's back corner, so parts of it have negative coordinates;
  // the shift by `ROOM` and `WALL` brings them into the picture.
  return picture(ROOM * 2 * MASK_SCALE, (ROOM + WALL) * MASK_SCALE, put(ROOM * MASK_SCALE, WALL * MASK_SCALE, veil, { scale: MASK_SCALE }));
}
