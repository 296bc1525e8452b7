/*
 * Connects the buttons of the first-share page to the server. A press on the share button asks for
 * room, shares the dog, and then either waits for the channel's callback or judges the next return
 * to the game by the time since the press. A share that counts is sent with choice 1, and the
 * reward is fetched after that; giving up sends choice 0.
 */
import { ConstVal } from '#config/ConstVal';
import { DOG_SHARE_TITLE, NOT_SHARED, SHARED } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock, isDesktopBrowser } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { askForRoom } from '../room/askForRoom';
import type { PetBreedFirstShareView } from './PetBreedFirstShareView';
import { sendReqfirstPetShareOption } from './requests';

const { SHARE_FIRST_PET } = SHARE_TYPE;
const FETCH_DELAY_MS = 100;
const TAP = { throttle: 500 };

/** Shares the offered dog, and judges by the time away whether the share took place. */
export class PetBreedFirstShareMediator extends VexaMediator<PetBreedFirstShareView> {
  static override readonly NAME = 'PetBreedFirstShareMediator';

  override readonly notifications: NotificationHandlers = { PLATFORM_ON_SHOW: () => this.judgeShare() };

  /** When the share button was last pressed, in server seconds; 0 if it hasn't been. */
  private shareOptionTime = 0;

  override init(): void {
    const { view } = this;
    // The earned dog is of the offered kind, so room for it is asked for before sharing. The offer
    // is read at the press because showBoxShare can replace it.
    view.btnShare.onClick(this, () => askForRoom(this, [view.offer.type], () => this.onFirstDogShare()), TAP);
    view.btnShareClose.onClick(this, this.onBtnShareClose, TAP);
    view.btnTipAbandon.onClick(this, this.onBtnTipAbandon, TAP);
    // Called without arguments, showBoxShare returns to the offer it showed last.
    for (const button of [view.btnTipBack, view.btnTipClose])
      button.onClick(this, () => view.showBoxShare(), TAP);
    view.btnGet.onClick(view, view.leave, TAP);
  }

  private onFirstDogShare(): void {
    const { type, evaluate } = this.view.offer;
    const now = Now() / 1000;
    const message = {
      shareId: '30000001',
      title: getTextById(DOG_SHARE_TITLE),
      imagePath: ResManager.getShareDir('home_share/00006.jpg'),
      query: `share_type=${SHARE_FIRST_PET}&type=${type}&evalue=${evaluate}&user_id=${playerId()}&share_timestamp=${now}`,
    };
    logShare('PetBreedFirstShareView', SHARE_FIRST_PET);
    const channel = sdkPlatform();
    // This channel reports success itself. shareOptionTime stays 0 here, so a return to the game
    // isn't judged as well.
    if (channel?.sharesInside()) return channel.share(message, () => this.shared());
    channel?.share(message);
    this.shareOptionTime = now;
    // A desktop browser doesn't leave the game to share.
    if (isDesktopBrowser()) this.countShare();
  }

  private judgeShare(): void {
    if (!this.shareOptionTime) return;
    // The time runs from the press and isn't reset by a failure: returns after 1 and 2.5 seconds
    // are both measured from the same press, so the second can still succeed.
    if (Now() / 1000 - this.shareOptionTime < ConstVal('SHARE_VALID_SECOND', 0))
      return tip(NOT_SHARED, 'share fail');
    this.shared();
  }

  private shared(): void {
    tip(SHARED, 'share success');
    this.countShare();
  }

  /** The server only hands the dog over once it has stored the share. */
  private countShare(): void {
    this.sendShareOption(1, () => clock.once(FETCH_DELAY_MS, this, () => notify('TRY_GET_FIRST_SHARE_PET')));
  }

  private onBtnShareClose(): void {
    if (ConstVal('NEED_SHARE_CANCEL_CONFIRM', false)) return this.view.showBoxTip();
    this.sendShareOption(0);
    this.view.leave();
  }

  /**
   * Destroys the page at once, since leave() would animate the offer box, which has already gone.
   */
  private onBtnTipAbandon(): void {
    this.sendShareOption(0);
    this.view.destroy();
  }

  private sendShareOption(choice: 0 | 1, onStored?: () => void): void {
    sendReqfirstPetShareOption(this.view.offer.type, this.view.offer.evaluate, choice, onStored);
  }
}
