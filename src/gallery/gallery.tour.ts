/// <reference types="vite/client" />
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { showSection } from './showSection';

type Section = typeof import('./physics');

/** One stop for every section: each file beside this one that exports `section`. */
const files = import.meta.glob<Section>(['./*.ts', '!./*.tour.ts', '!./*.test.ts', '!./showSection.ts']);

const stops: TourStops = {};
for (const [file, load] of Object.entries(files)) {
  const name = file.slice('./'.length, -'.ts'.length);
  stops[`gallery/${name}`] = async () => {
    await showSection((await load()).section);
    await advance(600);
  };
}

export default stops;
