/// <reference types="vite/client" />
import { loadAllFonts } from '#content/fonts/load';
import { gameConfig } from '#core/gameConfig';
import { useHost } from '#engine';
import { silentAudio } from '#engine/host/silentAudio';
import { useSeed } from '#testing/useSeed';
import { watchForFaults } from './faults';
import type { TourLanguage, TourStop, TourStops } from './stops';

const files = import.meta.glob<TourStops>('/src/**/*.tour.ts', { import: 'default' });

export async function listStops(): Promise<TourStop[]> {
  const found = Object.entries(files).map(async ([file, load]) =>
    Object.keys(await load()).map((name) => ({ file, name })),
  );
  return (await Promise.all(found)).flat();
}

/** Runs a stop. It needs a freshly loaded page. */
export async function showStop({ file, name }: TourStop, language: TourLanguage): Promise<void> {
  const [stops] = await Promise.all([files[file]!(), loadAllFonts()]);
  gameConfig.default_language = language;
  useSeed(1);
  watchForFaults();
  await stops[name]!(language);
}

/** Makes runs repeatable: only the stop advances the clock, and no stop sees what another has stored. */
export function useManualClock(): void {
  useHost({ nextFrame: undefined, audio: silentAudio });
  localStorage.clear();
}
