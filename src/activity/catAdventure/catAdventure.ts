import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { METRES } from '#config/TextId';
import { perPlayer } from '#core/playerChange';
import { type BalloonContent, parseBalloons, topLevel } from './rules';
import type { CatAdventureData } from './wire';

/** What the server has reported about the cat's flight. */
export const catAdventure = perPlayer(() => ({ data: null as CatAdventureData | null }));

export const args = () => getGeneralConfig('cat_adventure/args');

export const top = (): number => topLevel(getGeneralConfig('cat_adventure/height_reward') ?? {});

export const levelRow = (level: number) => getGeneralConfig('cat_adventure/height_reward')?.[level];

/** The height of a level, as text. */
export const metres = (level: number): string =>
  GameLanguage.getFormatTextByTextID(METRES, { height: level * (args()?.LEVEL_HEIGHT ?? 0) });

/**
 * What the four balloons of a level turn out to hold, after one of them has been picked. `won` is the picked one's item
 * type, or undefined for the eagle.
 */
export function balloonsOf(level: number, picked: number, won: number | undefined): BalloonContent[] {
  const row = levelRow(level);
  const column = won === undefined ? 'cBirdShow' : getGeneralConfig('cat_adventure/reward_map')?.[won];
  const balloons = row && column ? parseBalloons(row[column]) : [];
  [balloons[0], balloons[picked]] = [balloons[picked] ?? null, balloons[0] ?? null];
  return balloons;
}
