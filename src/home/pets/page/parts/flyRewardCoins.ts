import { notify } from '#core/GameFacade';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import type { PetPage } from './PetPage';

/** Flies coins from the reward box to the currency bar, if there is one. */
export function flyRewardCoins(page: PetPage): void {
  const endNode = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.view.imgCoin;
  if (!endNode) return;
  const way = wayBetween(page, page.imgReceiveGood, endNode);
  notify('FLY_COIN', { parent: page, itemNum: 10, offScaleX: 0.6, endNode, ...way });
}
