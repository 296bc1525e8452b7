/*
 * Fills and shows one of the page's four boxes for a feedback request. A request for a pet picks
 * its box directly, while one with share data gets its text and box style from the config tables.
 * `showBox` is the one place that switches boxes, so a page that is already open can take another
 * request. What the player won reaches the currency display either through `syncItems` or, for a
 * reward, after the coins have flown.
 */
import { GREAT, GROUP_RED_PACKET, LOVELY, PUPPY_RESTED, THANKS_FOR_HELP } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock, type Node } from '#engine';
import { currencyBar, flyToBar } from '#hud/currency/flyToBar';
import { SHARE_TYPE } from '#platform/share/enums';
import { syncItems } from '#player/bag/syncItems';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { ShareFeedback } from '../links/wire';
import { FeedbackStyle, getShareFeedBackText } from './feedbackText';
import type { FeedbackRequest } from './notifications';
import { ShareFeedBackViewMediator } from './ShareFeedBackViewMediator';

const COIN_FLIGHT_MS = 700;
const PARENT_VIEW = 'share_feedback';

/** Shows what a share did. Each feedback replaces the one before it. */
export class ShareFeedBackView extends ui.game.ShareFeedbackUI {
  static readonly mediator = ShareFeedBackViewMediator;

  override init(): void {
    super.init();
    this.loop.play(0, true);
    for (const box of [this.saveBySelfBox, this.petShareBox])
      box.getChildByName('btnOK').onClick(this, this.closeView);
    this.helpOtherBtn.onClick(this, () => {
      this.closeView();
      notify('REQ_SYNC_BASIC_INFO');
    });
    // The whole window takes the tap, so its button has no handler of its own. The flight comes
    // before the closing because it starts from the icon on this page.
    this.fruitOrder.onClick(this, () => {
      this.playFeedBackCoinFly();
      this.closeView();
    });
  }

  /**
   * `helpOther` and `helpByOther` without `data` change nothing: the boxes stay as they were.
   */
  showFeedBackBox({ feedBackType, data }: FeedbackRequest): void {
    if (feedBackType === 'sharePet') this.showBox(this.petShareBox);
    else if (feedBackType === 'petSaveBySelf')
      this.showMessage(getTextById(PUPPY_RESTED), getTextById(GREAT));
    else if (data) this.showHelpOther(feedBackType === 'helpOther', data);
  }

  /** Flies the visible reward, if there is one, to the currency bar. */
  playFeedBackCoinFly(): void {
    const bar = currencyBar();
    if (!bar || !this.fruitOrder.getChildByName('reward_cnt').visible) return;
    flyToBar('coin', this.fruitOrder.getChildByName('reward_img'), 1, 1.2);
    // The timer gets the bar as its owner and not this page, which the same tap closes. The
    // balance is asked for only when the flight's time is over.
    clock.once(COIN_FLIGHT_MS, bar, () => notify('REQ_SYNC_BASIC_INFO'));
  }

  private showHelpOther(helpOther: boolean, data: ShareFeedback): void {
    const [text, style] = getShareFeedBackText(helpOther, data);
    const button = getTextById(helpOther ? LOVELY : GREAT);
    // A reward leaves before `syncItems`, so that the balance doesn't rise ahead of the coin
    // flight.
    if (style === FeedbackStyle.REWARD) return this.showReward(text, button, data);
    syncItems(data.reward_list);
    if (style === FeedbackStyle.MESSAGE) return this.showMessage(text, button);
    this.showBox(this.helpOtherBox);
    this.helpOtherText.text = text;
    this.helpOtherBtn.label = button;
    this.helpOtherName.text = data.name;
    showHead(this.helpOtherBox.getChildByName('box_head'), data.player_id, data, PARENT_VIEW);
  }

  private showMessage(text: string, button: string): void {
    const box = this.showBox(this.saveBySelfBox);
    box.getChildByName('message').text = text;
    box.getChildByName('btnOK').label = button;
  }

  private showReward(text: string, button: string, data: ShareFeedback): void {
    const box = this.showBox(this.fruitOrder);
    // Only the first entry is shown. With an amount of 50 the count is visible and the limit
    // notice hidden. With an empty or missing list it is the reverse, and no coin flies on
    // closing. An entry with amount 0 hides both.
    const [reward] = data.reward_list ?? [];
    const isRedPacket = data.share_type === SHARE_TYPE.SHARE_GROUP_SHARE;
    this.labRewardTitle.text = getTextById(isRedPacket ? GROUP_RED_PACKET : THANKS_FOR_HELP);
    box.getChildByName('fruitOrderText').text = text;
    box.getChildByName('btnOK').label = button;
    box.getChildByName('say_name').text = data.name;
    showHead(box.getChildByName('box_head'), data.player_id, data, PARENT_VIEW);
    box.getChildByName('reward_limit').visible = !reward;
    box.getChildByName('reward_cnt').visible = Boolean(reward?.amount);
    box.getChildByName('reward_cnt').text = makeSplitNumberText(reward?.amount ?? 0);
  }

  /**
   * Hides the other three boxes, which lie in the same place, and returns the shown one so that
   * the caller can fill it.
   */
  private showBox<B extends Node>(shown: B): B {
    for (const box of [this.helpOtherBox, this.saveBySelfBox, this.fruitOrder, this.petShareBox] as Node[]) {
      box.visible = box === shown;
    }
    return shown;
  }
}
