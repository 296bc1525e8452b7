/*
 * Connects the handbook page with its data and requests. Taps on a bubble or a dog's place become
 * a claim for the matching unclaimed entry, and notifications about the handbook or its pack are
 * passed to the view to redraw. The handlers are attached in init, which then draws what the
 * manager already holds.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { NOTHING_TO_UNLOCK } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { PetBookView } from './PetBookView';
import { sendGetUnlockReward } from './requests';
import type { Shelf } from './Shelf';

const TAP = { throttle: 1000 };

/** Claims the handbook's rewards, and keeps its page up to date. */
export class PetBookMediator extends VexaMediator<PetBookView> {
  static override readonly NAME = 'PetBookMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_HANDBOOK_INFO: ({ updateEventToDoAni }) => this.view.updateHandbookInfo(updateEventToDoAni),
    REQ_GET_RECOMMEND_GIFTPACK_INFO_RET: ({ end_time }) => this.view.updateGiftCountdown(end_time),
  };

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(view, view.closeView);
    view.btnMsg.onClick(this, () => notify('SHOW_PET_BOOK_GIFT_VIEW'), TAP);
    view.btnTips.onClick(this, this.showRules, TAP);
    for (const shelf of view.shelves) {
      // The bubble shows only while pending has an entry, so the first one exists. It is read at
      // the time of the tap, because each draw replaces the list.
      shelf.bubble.onClick(this, () => this.claim(shelf, shelf.pending[0]!.dogType), TAP);
      for (const place of shelf.places) place.onClick(this, () => this.claim(shelf, place.childName), TAP);
    }
    // Draws at once from the stored handbook; the reply to the page's own query redraws it later.
    view.updateHandbookInfo();
  }

  /**
   * A kind that is missing from the shelf's pending list, whether already collected or not yet
   * obtained, gets a tip instead of a request.
   */
  private claim(shelf: Shelf, kind: string): void {
    const event = shelf.pending.find(({ dogType }) => dogType === kind);
    if (event) sendGetUnlockReward(event, [shelf.bubble, ...shelf.places]);
    else tip(NOTHING_TO_UNLOCK, 'petbookview');
  }

  private showRules(): void {
    const description = getGeneralConfig('pet_handbook/handbook_explain')?.[1];
    // If the rules aren't configured, the tap does nothing.
    if (description) notify('SHOW_COMMON_RULE_DESC_VIEW', { description, zOrder: UI_ZORDER_POPUP });
  }
}
