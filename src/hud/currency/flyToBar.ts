import { notify } from '#core/GameFacade';
import { UI_ZORDER_TIPS } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { clock, Node } from '#engine';
import { getMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import type { UserInfoView } from './UserInfoView';
import { UserInfoViewMediator } from './UserInfoViewMediator';

const FLIGHT_MS = 3000;

/** The currency bar of the running scene. */
export const currencyBar = (): UserInfoView | undefined =>
  getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)?.userInfoView;

/** Flies bursts of ten from a node to the currency bar. They fly above all pages, and on after their own has closed. */
export function flyToBar(what: 'coin' | 'dogFood', from: Node, bursts: number, spread = 1): void {
  const bar = currencyBar();
  if (!bar) return;
  const parent = getRunningScene()!.addChild(new Node());
  parent.zOrder = UI_ZORDER_TIPS;
  clock.once(FLIGHT_MS, parent, parent.destroy);
  const endNode = what === 'coin' ? bar.imgCoin : bar.imgDogFood;
  const look = { itemNum: 10, itemScale: 1, offScaleX: spread, offScaleY: spread, fadeScale: 0 };
  const flight = { parent, endNode, ...look, ...wayBetween(parent, from, endNode) };
  for (let burst = 0; burst < bursts; burst++) {
    if (what === 'coin') notify('FLY_COIN', flight);
    else notify('FLY_IMG', { ...flight, resUrl: 'top_num/icon_dogfood.png' });
  }
}
