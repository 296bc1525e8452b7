import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The counters of each scene, by the scene's name. */
    'module_switch/topnum_switch_info': Rows<CounterRow>;
  }
}

/** Each counter's position from the left; 0 hides it. */
export interface CounterRow {
  readonly iShowStar?: number;
  readonly iShowDogFood?: number;
  readonly iShowCoin?: number;
  readonly iShowDiamond?: number;
}

/** The counters' names in the page. Counters with equal positions keep this order. */
const COUNTERS = {
  star: 'iShowStar',
  dogfood: 'iShowDogFood',
  coin: 'iShowCoin',
  diamond: 'iShowDiamond',
} as const;

const usual: CounterRow = { iShowStar: 1, iShowDogFood: 2, iShowCoin: 3, iShowDiamond: 0 };
const config: Rows<CounterRow> = { GameScene: usual, HomeScene: usual, PetBreedScene: usual };

/** The counters that a scene shows. Undefined keeps the page's defaults. */
export function countersOf(sceneName: string): CounterRow | undefined {
  return (getGeneralConfig('module_switch/topnum_switch_info') ?? config)[sceneName];
}

/** The counters from the left, the hidden ones first. */
export function inOrder(row: CounterRow): { name: string; place: number }[] {
  return Object.entries(COUNTERS)
    .map(([name, column]) => ({ name, place: row[column] ?? 0 }))
    .sort((a, b) => a.place - b.place);
}
