import { type House, houses, stepsOf } from '../../homes';
import { mapImages } from '../../homes/map';
import { maskName, piecesOf, wornAtlas } from '../../homes/pieces';
import { type ArtSet, artSet, type Picture } from '../kit';
import { portrait } from './portraits';
import { mask, wallsOf } from './shell';

/** At the map's zoom, a phone draws about one pixel per map unit. */
const SCALE = 1;

/**
 * A house's images. Its map, and all that is worn, are needed at once, so each is an atlas. New furniture shows only one
 * of its looks, so each look is a file.
 */
function setsOf(house: House): ArtSet[] {
  const map = `map${house.id}`;
  const folders: Record<string, Record<string, () => Picture>> = {};
  const add = (folder: string, name: string, draw: () => Picture) => {
    folders[folder] = { ...folders[folder], [name]: draw };
  };
  for (const [name, image] of mapImages(house)) add(map, name, () => image);
  for (const area of house.areas) {
    add(map, maskName(area), () => mask(wallsOf(area)));
    for (const { folder, name, sketch } of stepsOf(area).flatMap((step) => piecesOf(house, area, step))) add(folder, name, () => sketch.picture);
  }
  return Object.entries(folders).map(([name, pictures]) => ({
    name: `home/${name}`,
    scale: SCALE,
    files: name === map || name === wornAtlas(house) ? undefined : 'png',
    pictures,
  }));
}

const portraits = artSet({
  name: 'home/houses',
  files: 'png',
  scale: 1,
  pictures: Object.fromEntries(houses.map((house) => [`house${house.id}`, () => portrait(house)])),
});

export default [...houses.flatMap(setsOf), portraits];
