import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { marketState } from '../marketState';
import { MarketGoodType } from '../marketTypes';
import type { PopRequest } from '../notifications';
import { check_show_flash_sale_gift } from './flow';
import { is_main_gift, isPassing, offerRun } from './OfferRun';

const BOARDS = [SceneEnum.GAME_SCENE, SceneEnum.NEW_CROWN_SCENE];

/** A gift's record, or a new one if the server has sent none. */
export function recordOf(goods_id: number): PopRequest {
  const none = { goods_id, end_time: -1, buy_cnt: 0, try_buy: 0, has_pop: 0, last_buy_time: 0 };
  return marketState().flash_sale_info.get(goods_id) ?? none;
}

/** After a passing gift, the flow goes on. After any other, returns the next attached or interrupted gift. */
export function continueRun({ goods_id, continue_pop }: PopRequest): PopRequest | undefined {
  const run = offerRun();
  const { flash_sale_info } = marketState();
  if (flash_sale_info.has(goods_id) && isPassing(goods_id) && continue_pop !== 0) {
    check_show_flash_sale_gift(run.pop_sale_need_type, [-1], {
      flash_sale_icnt: run.flash_sale_icnt,
      popNodeIndexCnt: run.popNodeIndexCnt + 1,
      not_lack: run.flash_sale_not_lack,
    });
    return undefined;
  }
  const id = run.appdxNodes.pop() ?? run.lastPopNodes.pop();
  // The gift may have been sold out since it was queued.
  if (id === undefined || (flash_sale_info.has(id) && !is_main_gift(id))) return undefined;
  return recordOf(id);
}

/** Points a player who has declined strength to the rewards for watching ads. */
export function offerFreeZone(): void {
  const badge = PlayerProxy.getCurPlayerProxy().badges.redPointsData[RedPointType.AD_MARKET];
  const lacksStrength = offerRun().pop_sale_need_type === MarketGoodType.SINGLE_STRENGTH;
  if (
    getModuleSwitch('FREE_ZONE_POPUP_OPEN') &&
    lacksStrength &&
    BOARDS.includes(getToScene()) &&
    badge?.status
  ) {
    notify('SHOW_AD_MARKET_VIEW');
  }
}
