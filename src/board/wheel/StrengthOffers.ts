import { ConstVal } from '#config/ConstVal';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { getTextById } from '#config/texts';
import { GameFacade, notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import type { MainInfoMediator } from '../hud/MainInfoMediator';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the page with the ways to more strength. */
    SHOW_NO_STRENGTH_VIEW: void;
    /** Offers strength for sharing the game. */
    SHOW_STRENTH_SHARE: void;
  }
}

const NO_STRENGTH = 30000063;
const GO_HOME = 100421;

/** Helps a player who hasn't the strength for a throw: there is always something for him to see. */
export class StrengthOffers {
  /** The board has opened the time until strength comes back, which it does once. */
  private hasShownTime = false;

  /** Ads first, then the time, then his home or his friends. `isIdle` tells that a knife is waiting. */
  show(isIdle: boolean): void {
    const { records, star, userId } = PlayerProxy.getCurPlayerProxy();
    const hud = getMediator<MainInfoMediator>('MainInfoMediator');
    const adsSeen = records.viewAdData[AD_POS.NO_STRENGTH_AD]?.cnt ?? 0;
    if (adsSeen < ConstVal('STRENGTH_AD_CNT', 0) && offer('SHOW_NO_STRENGTH_VIEW')) {
      return hud?.showTimeBox();
    }
    const text = getTextById(NO_STRENGTH);
    const isBeginner = star < ConstVal('NO_STRENGTH_SHARE_BEGINING_COUNT', 0);
    const isTimeShown = hud?.view.timeBox.visible ?? false;
    if (!this.hasShownTime && !isTimeShown && getModuleSwitch('AP_SHOWTIME_OPEN')) {
      this.hasShownTime = true;
      hud?.showTimeBox();
      notify('SHOW_TIPS', { text, key: 'shoot_knife_tips' });
    } else if (isBeginner && isIdle && getModuleSwitch('AP_NEWBEE_OPEN')) {
      const onConfirm = Handler.once(null, () => notify('REQ_GET_HOME_INFO', { playerId: userId }));
      notify('SHOW_MSG', {
        text,
        buttons: [getTextById(GO_HOME)],
        key: '__msg_box_newbie_to_home',
        onConfirm,
      });
    } else if (isBeginner || !getModuleSwitch('AP_SHARE_OPEN') || !offer('SHOW_STRENTH_SHARE')) {
      notify('SHOW_TIPS', { text, key: 'shoot_knife_tips' });
    }
    // A box that has just been opened stays.
    if (hud?.view.timeBox.visible) hud.hideTimeBox();
  }
}

/** Has a feature offer its way to more strength; false where the game doesn't have it. */
function offer(way: 'SHOW_NO_STRENGTH_VIEW' | 'SHOW_STRENTH_SHARE'): boolean {
  const facade = GameFacade.getInstance();
  const isThere = facade.hasCommand(way);
  if (isThere) facade.sendNotification(way);
  return isThere;
}
