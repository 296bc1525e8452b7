import { ConstVal } from '#config/ConstVal';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { GO, OUT_OF_STRENGTH } from '#config/TextId';
import { getTextById } from '#config/texts';
import { GameFacade, notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { offerStrength } from '#market/offers/strengthOffer';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { hudMediator } from '../hud/MainInfoMediator';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the page that offers ways to get more strength. */
    SHOW_NO_STRENGTH_VIEW: void;
    /** Offers strength for sharing the game. */
    SHOW_STRENTH_SHARE: void;
  }
}

/** Responds to a throw without enough strength. The player always gets some feedback. */
export class StrengthOffers {
  /** `hasShownTime`: whether the strength countdown has been opened for want of ads. The board does that once at most. */
  constructor(private hasShownTime = false) {}

  /** Offers ads first, then the countdown, then the home or sharing. `isIdle` is true if a knife is ready. */
  show(isIdle: boolean): void {
    const { records, highestStar, userId } = PlayerProxy.getCurPlayerProxy();
    const hud = hudMediator();
    const adsSeen = records.viewAdData[AD_POS.NO_STRENGTH_AD]?.cnt ?? 0;
    if (adsSeen < ConstVal('STRENGTH_AD_CNT', 0) && offer('SHOW_NO_STRENGTH_VIEW')) {
      return hud?.showTimeBox();
    }
    const text = getTextById(OUT_OF_STRENGTH);
    const isBeginner = highestStar < ConstVal('NO_STRENGTH_SHARE_BEGINING_COUNT', 0);
    const isTimeShown = hud?.view.timeBox.visible ?? false;
    if (!this.hasShownTime && !isTimeShown && getModuleSwitch('AP_SHOWTIME_OPEN')) {
      this.hasShownTime = true;
      hud?.showTimeBox();
      notify('SHOW_TIPS', { text, key: 'shoot_knife_tips' });
    } else if (isBeginner && isIdle && getModuleSwitch('AP_NEWBEE_OPEN')) {
      const onConfirm = Handler.once(null, () => notify('REQ_GET_HOME_INFO', { playerId: userId }));
      notify('SHOW_MSG', {
        text,
        buttons: [getTextById(GO)],
        key: '__msg_box_newbie_to_home',
        onConfirm,
      });
    } else if (isBeginner || !getModuleSwitch('AP_SHARE_OPEN') || !offer('SHOW_STRENTH_SHARE')) {
      offerStrength();
      notify('SHOW_TIPS', { text, key: 'shoot_knife_tips' });
    }
    // A box that is still opening stays open.
    if (hud?.view.timeBox.visible) hud.hideTimeBox();
  }
}

/** Lets a feature offer more strength. Returns false if no feature handles the notification. */
function offer(way: 'SHOW_NO_STRENGTH_VIEW' | 'SHOW_STRENTH_SHARE'): boolean {
  const facade = GameFacade.getInstance();
  const isThere = facade.hasCommand(way);
  if (isThere) facade.sendNotification(way);
  return isThere;
}
