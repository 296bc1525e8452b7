/*
 * Runs the gift event in two halves of one box: the choice of a player, then the result for both
 * sides. The picker sends the choice by itself, and the result comes back later through
 * showGiftAni, which takes the other player from the picker. The result therefore depends on the
 * picker still holding the player chosen since the last open.
 */
import { flyCoins } from '#hud/currency/flyCoins';
import { UserBuffMgr } from '#player/buffs/UserBuffMgr';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { EventFrame } from './EventFrame';
import { type Candidates, PlayerPicker } from './PlayerPicker';
import { self, showCard, showPicked } from './playerCard';

/** The leaderboard perks that put a dog into the red bag. */
const DOG_BAG_BUFFS = ['11020301', '11020302'];
const DOG_BAG_FLIGHTS = 5;
const COINS_FRAME = 19;

const hasDogBag = () => DOG_BAG_BUFFS.some((buff) => UserBuffMgr.getInstance().has_buff(buff));

/** The player gives a red bag to another player, and both get coins. */
export class GiftEvent {
  private readonly picker: PlayerPicker;

  constructor(
    private readonly page: ui.game.main.eventUI,
    private readonly frame: EventFrame,
  ) {
    const style = {
      message: 100229,
      badge: 'main/img_hbadd1.png',
      select: 'SHARE_GIFT_SELECT_PLAYER',
      parentView: 'eventView',
    } as const;
    this.picker = new PlayerPicker(frame, page.gift1, style);
  }

  open(candidates: Candidates): void {
    const { page } = this;
    // An earlier gift leaves the result half showing, so both halves are set again.
    page.giftChoice.visible = true;
    page.giftResult.visible = false;
    this.picker.open(candidates, hasDogBag() ? page.redbagdog01 : page.redbag01);
  }

  showGiftAni(selfGold: number, otherGold: number): void {
    const { page, frame } = this;
    page.giftChoice.visible = false;
    page.giftResult.visible = true;
    showCard(page.giftSelf, self());
    showPicked(page.giftOther, this.picker.chosen);
    page.redBagCoin.text = makeSplitNumberText(selfGold);
    page.giftCount.text = makeSplitNumberText(otherGold);
    page.selfGold.text = `+${makeSplitNumberText(selfGold)}`;
    // An otherGold of 0 falls back to the player's own sum: 2000 and 0 give the same text on both
    // labels.
    page.otherGold.text = `+${makeSplitNumberText(otherGold > 0 ? otherGold : selfGold)}`;
    frame.lightEffectEnd();
    // Locked until the result animation completes, so the event can't be ended halfway through it.
    page.btnOK1.disabled = true;
    frame.play(hasDogBag() ? page.redbagdog02 : page.redbag02, () => {
      page.btnOK1.disabled = false;
    });
    frame.after(COINS_FRAME, () => {
      const flight = { spread: [0.6, 1], times: hasDogBag() ? DOG_BAG_FLIGHTS : 1 } as const;
      // The two flights cross, from icon1 to the other player and from icon2 to this one.
      flyCoins(page, { ...flight, from: page.icon1, to: page.giftOther.getChildByName('box_ava') });
      flyCoins(page, { ...flight, from: page.icon2, to: page.giftSelf.getChildByName('box_ava') });
    });
  }
}
