/*
 * Shows a single mail as a letter and lets the player claim what is attached. `showMail` stores
 * the mail, then draws heading, rewards and body in that order, because the body's height depends
 * on whether the reward box is visible. The button either sends a claim or closes the page. A
 * successful claim comes back as a notification, which marks the mail, redraws the rewards and may
 * fly coins.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { getRewardContentByRewardId, getRewardShowByItemList } from '#config/rewards';
import { CLAIM, DONE } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { listen } from '#core/listen';
import { clock, cloneUIElmentEx, type Label } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { renderParsedContent } from '#ui/rule/renderParsedContent';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { headingOf } from './describe';
import { canReceiveReward, isUnseen, rewardIdOf, systemRowOf } from './EmailMgr';
import { sendReqGetMailReward, sendReqSeeMail } from './requests';
import type { Mail } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** This mail's reward has been claimed, and its pop-up has ended. */
    UPDATE_MESG_REWARD_STATE: number;
  }
}

const SLOTS = ['boxReward01', 'boxReward02', 'boxReward03'] as const;
const SLOT_STEP = 160;
const PARAGRAPH_GAP = 20;
/** More coins than this fly to the currency bar, in five bursts. */
const MANY_COINS = 10_000;
const BURST_DELAYS = [0, 200, 400, 600, 800];

/** Shows one mail, and claims its reward. */
export class MailView extends ui.game.OfficialMail1UI {
  /** Set as soon as the page has opened. */
  declare mail_data: Mail;
  /**
   * Read once, before `showBody` changes the panel's height, so that each mail starts from the
   * laid out height and not from the last mail's.
   */
  private readonly panelHeight = this.panel.height;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.black01.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.onBtnDone);
    // The notification names a mail, and claims of other mails are ignored here.
    listen(this, {
      UPDATE_MESG_REWARD_STATE: (mail_id) => mail_id === this.mail_data.mail_id && this.doGetReward(),
    });
  }

  showMail(mail: Mail): void {
    this.mail_data = mail;
    const { title, time } = headingOf(mail);
    this.mailTitle.text = title;
    this.mailTime.text = time;
    this.showRewards();
    this.showBody();
    if (isUnseen(mail)) sendReqSeeMail(mail.mail_id);
  }

  private showBody(): void {
    const { panel, mail_data } = this;
    // Loops over a copy, since destroying a child can change the list of children.
    for (const child of [...panel.children]) child.destroy();
    // Without rewards the text also takes the reward box's space: 520 + 156 = 676 with the page's
    // layout. `showRewards` must have run first, as it sets `visible`.
    panel.height = this.panelHeight + (this.boxReward.visible ? 0 : this.boxReward.height);
    const row = systemRowOf(mail_data);
    this.addParagraph(row?.cHead ?? MessageTextTransUitl.checkString(mail_data.content));
    if (row) {
      renderParsedContent(panel, row.cParseContent);
      this.addParagraph(row.cFoot).align = 'right';
    }
    panel.slideTo(0);
  }

  private addParagraph(text: string): Label {
    const label = cloneUIElmentEx('game/OfficialMail1', this.mailLine)!;
    // A paragraph starts 20 below the content so far: after 100 of content, at y 120. The text has
    // to be set before `textHeight` is read, and the label joins the panel last so that it doesn't
    // count itself.
    Object.assign(label, { text, visible: true, y: this.panel.contentHeight + PARAGRAPH_GAP });
    label.height = label.textHeight + PARAGRAPH_GAP;
    return this.panel.addChild(label);
  }

  private get items(): readonly ItemAmount[] {
    const mail = this.mail_data;
    // A mail's own list wins over the reward table. Items beyond the three slots aren't shown.
    return (mail.reward_list ?? getRewardContentByRewardId(rewardIdOf(mail))).slice(0, SLOTS.length);
  }

  private showRewards(): void {
    const shown = getRewardShowByItemList(this.items);
    const canClaim = canReceiveReward(this.mail_data);
    this.boxReward.visible = shown.length > 0;
    for (const [i, name] of SLOTS.entries()) {
      const [box, item] = [this.boxReward.getChildByName(name), shown[i]];
      box.visible = !!item;
      if (!item) continue;
      // Centres the filled slots as a group: one item sits at 0, two at -80 and 80, three at -160,
      // 0 and 160.
      box.centerX = (i - (shown.length - 1) / 2) * SLOT_STEP;
      box.getChildByName('slot').getChildByName('imgItem').skin = ResManager.getResDir(item.icon);
      box.getChildByName('slot').getChildByName('labelNum').text = makeSplitNumberText(item.amount);
      box.getChildByName('iconCarry').visible = !canClaim;
    }
    this.btnDone.skin = `game/common/btn_${canClaim ? 'green' : 'yellow'}.png`;
    this.btnDone.labelStyle = { strokeColor: canClaim ? '#347008' : '#c04201' };
    this.btnDone.label = GameLanguage.getTextById(canClaim ? CLAIM : DONE);
  }

  private onBtnDone(): void {
    if (canReceiveReward(this.mail_data)) sendReqGetMailReward(this.mail_data.mail_id, this.btnDone);
    else this.closeView();
  }

  private doGetReward(): void {
    // Must precede the redraw: with state 1 `canReceiveReward` is false, so the ticks appear and
    // the button's next tap closes the page.
    this.mail_data.reward_state = 1;
    this.showRewards();
    // With no coin entry above the limit `findIndex` gives -1, so `name` is undefined and nothing
    // flies. Exactly 10,000 coins don't fly either.
    const name =
      SLOTS[this.items.findIndex(({ type, amount }) => type === ITEM_PROP_TYPE.COIN && amount > MANY_COINS)];
    if (!name) return;
    for (const delay of BURST_DELAYS)
      clock.once(delay, this, () => flyCoins(this, { from: this.boxReward.getChildByName(name) }));
  }
}
