import { getDonutInfoConfig } from '#config/donuts';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { MARBLE_NAME } from '#config/TextId';
import { perPlayer } from '#core/playerChange';
import type { Image, Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { cellsWith, donutsOnSale, type MarbleRow, shopStage, TOP_LEVEL, TRIPLE } from './rules';
import type { MarbleBag, MarbleScore, MarbleShop } from './wire';

interface Marbles {
  shop: MarbleShop | null;
  bag: MarbleBag | null;
  score: MarbleScore | null;
}

/** What the server has reported about the player's marbles. */
export const marbles = perPlayer((): Marbles => ({ shop: null, bag: null, score: null }));

export const args = () => getGeneralConfig('marbles_handbook/args');
export const handbook = () => getGeneralConfig('marbles_handbook/handbook') ?? {};
export const marbleRow = (id: number): MarbleRow | undefined => handbook()[id];

export const marbleName = (id: number): string =>
  GameLanguage.getFormatTextByTextID(MARBLE_NAME, { name: marbleRow(id)?.cName ?? '' });

/** What a marble and a refresh of the shop cost now. */
export function prices(): { marble: number; refresh: number } {
  const stage = shopStage(
    handbook(),
    marbles().bag?.bag_items ?? {},
    PlayerProxy.getCurPlayerProxy().highestStar,
  );
  return {
    marble: args()?.[`MARBLES_BUY_COST_LV${stage}`] ?? 0,
    refresh: getGeneralConfig('marbles_handbook/refresh_info')?.[stage - 1]?.iAmount ?? 0,
  };
}

/** The cells whose marbles would merge with another one of this kind. */
export function partnersOf(id: number): number[] {
  const cells = cellsWith(marbles().bag?.bag_items ?? {}, id);
  return cells.length >= TRIPLE - 1 && (marbleRow(id)?.iLevel ?? TOP_LEVEL) < TOP_LEVEL ? cells : [];
}

/** The donuts that the shop has started to sell because the player has got these marbles for the first time. */
export function unlockedBy(newMarbles: readonly number[]): number[] {
  const { handbook_cnt = 0, star_cnt = 0 } = marbles().bag ?? {};
  const stars = newMarbles.reduce((sum, id) => sum + (marbleRow(id)?.iStar ?? 0), 0);
  const before = donutsOnSale(handbook(), handbook_cnt - newMarbles.length, star_cnt - stars);
  return donutsOnSale(handbook(), handbook_cnt, star_cnt).filter((id) => !before.includes(id));
}

/** Fills a `capsule`. */
export function showCapsule(capsule: Node, id: number): void {
  const { cItem = 0, iLevel = 1 } = marbleRow(id) ?? {};
  const level = getGeneralConfig('marbles_handbook/level_info')?.[iLevel];
  const part = (name: string) => capsule.getChildByName<Image>(name)!;
  const skin = (path = '') => path && ResManager.getResDir(path);
  part('imgMarble').skin = skin(getDonutInfoConfig()[cItem]?.cRes);
  part('imgMarble').scale((level?.iScale ?? 100) / 100);
  part('imgLevel').skin = skin(level?.cSkin);
  part('imgLevel01').skin = skin(level?.cBottom);
}
