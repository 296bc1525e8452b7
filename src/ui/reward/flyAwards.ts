import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { getMediator, type VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '../fly/pointIn';
import type { AwardItem } from './AwardItem';

/** The bars that count coins and strength, while a scene shows them. */
type CurrencyBar = VexaMediator & { userInfoView: { imgCoin: Node } };
type BoardPanel = VexaMediator & { mainInfoView: { donutImg: Node } };

/** The counter icon that an item flies to, or null if none is visible. */
function getRewardDestUI(type: number): Node | null {
  if (type === ITEM_PROP_TYPE.COIN) {
    return getMediator<CurrencyBar>('UserInfoViewMediator')?.userInfoView.imgCoin ?? null;
  }
  if (type !== ITEM_PROP_TYPE.STRENGTH) return null;
  const panel = getMediator<BoardPanel>('MainInfoMediator') ?? getMediator<BoardPanel>('NCMainInfoMediator');
  return panel?.mainInfoView.donutImg ?? null;
}

/** Flies coins and strength from the reward images to their counters. */
export function flyAwards(parent: Node, rewards: readonly AwardItem[], images: readonly Node[]): void {
  for (const [i, { type }] of rewards.entries()) {
    const [image, endNode] = [images[i], getRewardDestUI(type)];
    if (!image || !endNode) continue;
    const way = { parent, endNode, ...wayBetween(parent, image, endNode) };
    if (type === ITEM_PROP_TYPE.COIN) {
      notify('FLY_COIN', { ...way, itemNum: 10, itemScale: 1, offScaleX: 1.2, offScaleY: 1.2 });
    } else {
      const size = { itemScale: 0.4, offScaleX: 0.6, offScaleY: 1, fadeScale: 0 };
      notify('FLY_IMG', { ...way, ...size, itemNum: 5, resUrl: 'getprops/icon_boom01.png' });
    }
  }
}
