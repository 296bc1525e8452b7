import { DESIGN_WIDTH } from '#engine';
import { UserBuffMgr } from '#player/buffs/UserBuffMgr';
import { ResManager } from '#res/ResManager';
import { getFruitConfig } from '../orders/fruits';
import { ShootItemType } from '../turn/enums';
import type { GameUIView } from './GameUIView';

/** The wheel on the board's page. Every donut has the same collision radius. */
export const WHEEL = { x: DESIGN_WIDTH / 2, y: 400, radius: 172 };
/** Where knives meet the crowns. */
export const IMPACT = { x: WHEEL.x, y: WHEEL.y + 220 } as const;

const CROWN_ITEM_RADIUS = 30;
/** The perk of the world's top players, who get a special knife. */
const CHAMPION = '11010301';

/** The player's knife image: the champion's, or else the board's usual one. */
export function knifeOr(usual: string): string {
  return UserBuffMgr.getInstance().has_buff(CHAMPION) ? 'main/icon_rankbuff_kinfe01.png' : usual;
}

/** The image path of a crown or a fruit. */
export function getShootItemResByType(kind: ShootItemType): string {
  const res = kind === ShootItemType.CROWN ? 'main/icon_king.png' : getFruitConfig()[kind]?.cRes;
  return ResManager.getResDir(res ?? '');
}

/** Gives a board of the modes with levels its knife, and their smaller collision radius for crowns. */
export function useCrownStyle(board: GameUIView, knife: string): void {
  board.setKnifeTexturePath(ResManager.getResDir(knife));
  board.itemRadius = CROWN_ITEM_RADIUS;
}
