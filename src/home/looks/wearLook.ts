import { AREA_UNFINISHED, GO_AND_EARN_COINS, REPAIR_FIRST } from '#config/TextId';
import { tip } from '#config/tip';
import { PlayerProxy } from '#player/PlayerProxy';
import { offerCoins } from '../building/refusals';
import { homeData } from '../data/homeData';
import { areaOfPos } from '../data/rules';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { _reqSetColorNet, _reqSetSetNet } from './lookRequests';
import type { LookOption } from './options';

/** Asks the server for a look. A colour also takes the position's set off. */
export function wearLook({ posId, isSet, setId, color, unlockWay }: LookOption): void {
  if (isSet) _reqSetSetNet(posId, setId);
  else _reqSetColorNet(posId, color, unlockWay);
}

/** Buys a locked look. Tickets are checked by the server alone, which answers a shortage with an offer. */
export function unlockLook(option: LookOption, tipKey: string): void {
  const { coin } = PlayerProxy.getCurPlayerProxy().bag;
  if (option.unlockWay === ColorDoBoxUnlockWay.useCoin && coin < option.coin) {
    offerCoins();
    tip(GO_AND_EARN_COINS, tipKey);
  } else if (option.isSet && !homeData().isAreaAllTaskFinished(areaOfPos(option.posId)))
    tip(AREA_UNFINISHED, tipKey);
  else wearLook(option);
}

/** No look can be picked while furniture is damaged. Shows why, and returns whether that is the case. */
export function refuseUntilRepaired(): boolean {
  const isDamaged = homeData().hasNeedRepairPos();
  if (isDamaged) tip(REPAIR_FIRST);
  return isDamaged;
}
