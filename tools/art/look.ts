import { writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { documentOf } from './draw';
import { loadSets } from './sets';

/** Writes one picture alone as PNG: `npx tsx tools/art/look.ts game/bg/park out.png [scale]` */
const [path = '', file = 'out.png', scale = '1'] = process.argv.slice(2);
const sets = await loadSets();
const found = sets.flatMap((set) => set.pictures.filter(({ name }) => `${set.path}/${name}` === path));
if (!found.length) throw new Error(`There is no drawing ${path}`);
writeFileSync(
  file,
  new Resvg(documentOf(found[0]!.picture), { fitTo: { mode: 'zoom', value: Number(scale) } })
    .render()
    .asPng(),
);
