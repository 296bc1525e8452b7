import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import type { UserInfoView } from '#hud/widgets';
import { getMediator, type VexaMediator } from '#scene/VexaMediator';
import type { FlyBody } from '#ui/fly/burst';
import { wayBetween } from '#ui/fly/pointIn';

/** Flies coins from a node of a page to the currency bar, if the scene has one. */
export function flyCoins(
  parent: Node,
  from: Node,
  look: Pick<FlyBody, 'itemNum' | 'itemScale' | 'offScaleX'>,
): void {
  const endNode = getMediator<VexaMediator<UserInfoView>>('UserInfoViewMediator')?.view.imgCoin;
  if (endNode)
    notify('FLY_COIN', { parent, endNode, ...wayBetween(parent, from, endNode), fadeScale: 0, ...look });
}
