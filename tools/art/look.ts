import { writeFileSync } from 'node:fs';
import { documentOf, render } from './draw';
import { loadSets } from './sets';

/** Writes one drawing as a PNG: `npx tsx tools/art/look.ts game/bg/park out.png [scale]` */
const [path = '', file = 'out.png', scale = '1'] = process.argv.slice(2);
const sets = await loadSets();
const found = sets.flatMap((set) => set.pictures.filter(({ name }) => `${set.path}/${name}` === path));
if (!found.length) throw new Error(`There is no drawing ${path}`);
const { png } = await render(documentOf(found[0]!.picture), Number(scale), false);
writeFileSync(file, png);
