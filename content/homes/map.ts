import { chance } from '../art/bg/nature';
import { groundOf, lands, TILE } from '../art/home/lands';
import { Sketch } from '../art/home/Sketch';
import { shell } from '../art/home/shell';
import { ROOM, WALL } from '../art/home/surfaces';
import type { Picture, Point } from '../art/kit';
import type { House, Plot } from '.';

/** The size of every map, in tiles. */
export const COLUMNS = 9;
export const ROWS = 10;
/** The distance between two plants of the land around a house. */
const SPACING = 150;

/** A background image with its origin at a point of the map. */
interface Placed {
  readonly name: string;
  readonly sketch: Sketch;
  readonly at: Point;
}

/** Whether a point is on an area, its walls or its roof, or within `margin` of them. */
function covers({ origin, attached }: Plot, [x, y]: Point, margin: number): boolean {
  const slope = Math.abs(x - origin[0]) / 2;
  const top = origin[1] + slope - (attached ? WALL * 0.6 : 0);
  return slope * 2 < ROOM + margin && y > top - margin && y < origin[1] + ROOM - slope + margin;
}

/** Plants on a loose grid, wherever they hide neither an area nor a landmark. */
function plants(house: House, landmarks: readonly Placed[]): Placed[] {
  const { growth, shore = ROWS } = lands[house.land];
  const kinds = growth.map((thing, i) => ({ name: `plant${i}`, sketch: new Sketch(house.look, thing) }));
  const across = Math.ceil((COLUMNS * TILE) / SPACING) + 1;
  return Array.from({ length: across * Math.floor((shore * TILE) / SPACING) }, (_, i): Placed => {
    const row = Math.floor(i / across);
    const x = ((i % across) + (row % 2) / 2 + chance(i) * 0.6 - 0.5) * SPACING;
    const y = (row + 0.4 + chance(i + 0.3) * 0.6) * SPACING;
    return { ...kinds[Math.floor(chance(i + 0.6) * kinds.length)]!, at: [Math.round(x), Math.round(y)] };
  }).filter(({ sketch, at: [x, y] }) => {
    const crown = y + sketch.bounds.y;
    const hidesArea = house.plots.some((area) => covers(area, [x, y], 50) || (y > area.origin[1] + ROOM / 2 && covers(area, [x, crown], 50)));
    const hidesLandmark = landmarks.some(
      ({ at, sketch: { bounds } }) =>
        Math.abs(at[0] + bounds.x + bounds.w / 2 - x) < bounds.w / 2 + 50 && y > at[1] + bounds.y && crown < at[1] + bounds.y + bounds.h,
    );
    return !hidesArea && !hidesLandmark;
  });
}

/** Everything between the ground and the furniture, back to front. */
export function sceneryOf(house: House): Placed[] {
  const landmarks = house.landmarks.map(([x, y, thing], i): Placed => ({ name: `landmark${i}`, sketch: new Sketch(house.look, thing), at: [x, y] }));
  const shells = house.plots.map((area, i): Placed => ({ name: `plot${i}`, sketch: new Sketch(house.look, shell(house, area)), at: area.origin }));
  const backToFront = (list: Placed[]) => list.sort((a, b) => a.at[1] - b.at[1]);
  return [...backToFront([...plants(house, landmarks), ...landmarks]), ...backToFront(shells)];
}

/** The images of a house's map by name, in the order of their tile ids. */
export function mapImages(house: House, scenery = sceneryOf(house)): Map<string, Picture> {
  const sketches = new Map(scenery.map(({ name, sketch }) => [name, sketch]));
  return new Map([...Object.entries(groundOf(house.land)), ...[...sketches].map(([name, { picture }]) => [name, picture] as const)]);
}

/** A house's map in the JSON format of the Tiled editor. */
export function tiledMap(house: House) {
  const scenery = sceneryOf(house);
  const images = mapImages(house, scenery);
  const gid = (name: string) => [...images.keys()].indexOf(name) + 1;
  const { shore = ROWS } = lands[house.land];
  const data = Array.from({ length: COLUMNS * ROWS }, (_, i) => {
    const row = Math.floor(i / COLUMNS);
    return gid(row < shore ? `ground${Math.floor(chance(i) * 2)}` : row === shore ? 'shore' : 'sea');
  });
  const objects = scenery.map(({ name, sketch: { bounds }, at }, i) => ({
    id: i + 1,
    gid: gid(name),
    x: at[0] + bounds.x,
    y: at[1] + bounds.y + bounds.h,
    width: bounds.w,
    height: bounds.h,
  }));
  const tiles = [...images].map(([name, { w, h }], id) => ({ id, image: `map${house.id}/${name}.png`, imagewidth: w, imageheight: h }));
  const layer = { x: 0, y: 0, opacity: 1, visible: true };
  return {
    type: 'map',
    version: '1.10',
    orientation: 'orthogonal',
    renderorder: 'right-down',
    width: COLUMNS,
    height: ROWS,
    tilewidth: TILE,
    tileheight: TILE,
    properties: [{ name: 'atlases', type: 'string', value: `map${house.id}.atlas` }],
    tilesets: [{ firstgid: 1, name: 'scenery', columns: 0, tilecount: tiles.length, tilewidth: TILE, tileheight: TILE, tiles }],
    layers: [
      { ...layer, id: 1, name: 'mapLayer', type: 'tilelayer', width: COLUMNS, height: ROWS, data },
      { ...layer, id: 2, name: 'sceneryLayer', type: 'objectgroup', draworder: 'index', objects },
      { ...layer, id: 3, name: 'furnitureLayer', type: 'objectgroup', draworder: 'index', objects: [] },
    ],
  };
}
