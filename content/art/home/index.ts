import { type House, houses, stepsOf } from '../../homes';
import { mapImages } from '../../homes/map';
import { maskName, piecesOf } from '../../homes/pieces';
import { type ArtSet, artSet, type Picture } from '../kit';
import { portrait } from './portraits';
import { mask, wallsOf } from './shell';

/** Sharp enough at the zoom of the map, and lets two rooms fit side by side on an atlas page. */
const SCALE = 1.125;

/** A house's atlases: one for its map, and one for each area's furniture. */
function atlasesOf(house: House): ArtSet[] {
  const atlases: Record<string, Record<string, () => Picture>> = {};
  const add = (atlas: string, name: string, draw: () => Picture) => {
    atlases[atlas] = { ...atlases[atlas], [name]: draw };
  };
  for (const [name, image] of mapImages(house)) add(`map${house.id}`, name, () => image);
  for (const area of house.areas) {
    add(`map${house.id}`, maskName(area), () => mask(wallsOf(area)));
    for (const { atlas, name, sketch } of stepsOf(area).flatMap((step) => piecesOf(house, area, step))) add(atlas, name, () => sketch.picture);
  }
  return Object.entries(atlases).map(([name, pictures]) => ({ name: `home/${name}`, scale: SCALE, pictures }));
}

const portraits = artSet({
  name: 'home/houses',
  files: 'png',
  scale: 1,
  pictures: Object.fromEntries(houses.map((house) => [`house${house.id}`, () => portrait(house)])),
});

export default [...houses.flatMap(atlasesOf), portraits];
