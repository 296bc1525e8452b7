/*
 * Shows an offer of boxes with its price in diamonds and turns the player's choice into a request.
 * The kind of the offer decides the wording and which request is sent. The price depends on the
 * time, so it is worked out again every second and once more on accepting. Either button closes
 * the page.
 */
import { BOX_LATER, BOX_LEAVE, BOX_NO_PLACE, BOX_OPEN_NOW, BOX_OPEN_OTHER } from '#config/TextId';
import { getTextById } from '#config/texts';
import { clock } from '#engine';
import { checkDiamondIsEnough } from '#market/orders/diamonds';
import { showDiamonds } from '#market/showDiamonds';
import * as ui from '#ui/pages';
import { DogAdventureMgr } from './DogAdventureMgr';
import { BoxType } from './enums';
import {
  sendReqDiscardAbandonTreasureBox,
  sendReqOpenAbandonTreasureBox,
  sendReqOpenTreasureBox,
} from './requests';
import type { TreasureBox } from './wire';

const THROTTLE = 500;
const TICK = 1000;
const [MIDDLE, APART] = [254, 110];
const TEXTS = { TIP_OPEN: BOX_OPEN_NOW, TIP_OPEN_OTHER: BOX_OPEN_OTHER, TIP_FULL: BOX_NO_PLACE };

/** `TIP_FULL` is about the boxes that found no place; the others are about one that isn't ready. */
export interface BoxOffer {
  kind: keyof typeof TEXTS;
  boxes: TreasureBox[];
}

/** Offers to open treasure boxes at once, for diamonds. */
export class DogAdventureTipView extends ui.game.operatingActivities.DogAdventure.DogAdventureTipsUI {
  /**
   * Unset until show is called, although init has already started the clock by then.
   */
  private offer!: BoxOffer;

  override init(): void {
    super.init();
    this.btnAccept.onClick(this, this.accept, { throttle: THROTTLE });
    this.btnNo.onClick(this, this.decline, { throttle: THROTTLE });
    clock.loop(TICK, this, this.showPrice);
    showDiamonds(this.labDiamonds);
  }

  show(offer: BoxOffer): void {
    const { kind, boxes } = offer;
    this.offer = offer;
    this.showBoxes(boxes);
    this.labText.text = getTextById(TEXTS[kind]);
    this.btnNo.label = getTextById(kind === 'TIP_FULL' ? BOX_LEAVE : BOX_LATER);
    this.showPrice();
  }

  /** Both kinds lie side by side, or one in the middle. */
  private showBoxes(boxes: readonly TreasureBox[]): void {
    const kinds = [
      [this.giftSilver, BoxType.SILVER, -APART],
      [this.giftGold, BoxType.GOLD, APART],
    ] as const;
    // Counts the different types, not the boxes: three gold ones aren't mixed.
    const isMixed = new Set(boxes.map(({ box_type }) => box_type)).size > 1;
    for (const [place, type, side] of kinds) {
      const count = boxes.filter(({ box_type }) => box_type === type).length;
      place.visible = count > 0;
      // Mixed boxes lie at 254 - 110 = 144 and 254 + 110 = 364, a single kind at 254.
      place.x = MIDDLE + (isMixed ? side : 0);
      place.getChildByName('picture').skin = DogAdventureMgr.getInstance().getTreasureBoxSkin(type);
      // A lone box needs no number, but beside the other kind even one is marked x1.
      place.getChildByName('count').text = count > 1 || isMixed ? `x${count}` : '';
    }
  }

  private get cost(): number {
    return DogAdventureMgr.getInstance().getOpenCost(this.offer.boxes);
  }

  private showPrice(): void {
    // The clock may tick before there is an offer to price.
    if (this.offer) this.Num.text = this.cost;
  }

  private accept(): void {
    // The cost is taken afresh, since the one on the button can be up to a tick old.
    if (!checkDiamondIsEnough(this.cost)) return;
    // Boxes without a place are opened together, so their request names none. Otherwise the first
    // box is meant, and the list must not be empty.
    if (this.offer.kind === 'TIP_FULL') sendReqOpenAbandonTreasureBox();
    else sendReqOpenTreasureBox(this.offer.boxes[0]!.box_id);
    this.closeView();
  }

  private decline(): void {
    // A box that merely isn't ready stays where it is, so declining it needs no request.
    if (this.offer.kind === 'TIP_FULL') sendReqDiscardAbandonTreasureBox();
    this.closeView();
  }
}
