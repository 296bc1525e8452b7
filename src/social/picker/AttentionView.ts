/*
 * Shows one of three lists of possible recipients, chosen by tab, and reports a tap on a give
 * button as an event, so that the mediator does the giving. The lists arrive by `showLists` after
 * the view has been set up. Their arrival and a change of tab both redraw from the same stored
 * lists.
 */
import type { Recipient, Recipients } from '#board/orders/luckyBag/wire';
import { GameLanguage } from '#config/GameLanguage';
import { getPlaceName } from '#config/places';
import { GIVE_TO } from '#config/TextId';
import type { RowOf } from '#engine';
import { CustomTab } from '#ui/CustomTab';
import { showHead } from '#ui/components/showHead';
import { giveButtonText } from '#ui/giveButtonText';
import * as ui from '#ui/pages';
import { AttentionViewMediator } from './AttentionViewMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The player has tapped the give button of a row. */
    recipientChosen: [recipient: Recipient];
  }
}

/** Each tab's rows, and its text if there are none. */
const TABS = [
  ['contact_list', 100226],
  ['list', 300105],
  ['family_member_list', 101213],
] as const;

/** Lists the players that a gift can go to. */
export class AttentionView extends ui.game.AttentionUI {
  static readonly mediator = AttentionViewMediator;

  /**
   * Undefined until the lists arrive. Until then a tab has no rows, and its empty text stays
   * hidden too, as an undefined length isn't 0.
   */
  private lists?: Recipients;
  /**
   * Must keep the order of `TABS`, whose entry is picked by the selected index: 1 is `followTab`,
   * and so `list`.
   */
  private readonly tabs = new CustomTab([this.recommandTab, this.followTab, this.unionTab]);
  readonly recipients = this.concernList.onRender(this, this.renderRow);

  override init(): void {
    super.init();
    this.lab_title.text = GameLanguage.getTextById(GIVE_TO);
    this.btnClose.onClick(this, this.closeView);
    this.blackBg.onClick(this, this.closeView);
    this.tabs.selectHandler = () => this.drawTab();
    this.tabs.selectTab(0);
  }

  showLists(lists: Recipients): void {
    this.lists = lists;
    this.drawTab();
  }

  /** Counts a gift in every tab that lists its recipient. */
  countGift(player_id: string): void {
    // A player can be in more than one list, so all three are searched. The count changes in place
    // without a redraw, and the next tap on the row hands on the same object with the lower
    // number.
    for (const [key] of TABS)
      for (const row of this.lists?.[key] ?? []) if (row.player_id === player_id) row.left_num--;
  }

  private drawTab(): void {
    const [key, emptyText] = TABS[this.tabs.selectIndex]!;
    this.recipients.array = this.lists?.[key];
    this.recipients.scrollTo(0);
    this.box_nothing.visible = this.palce.visible = this.lists?.[key].length === 0;
    this.palce.text = GameLanguage.getTextById(emptyText);
  }

  private renderRow(row: RowOf<ui.game.AttentionUI['concernList']>, recipient: Recipient): void {
    const { player_id, name, gender, month_card_lv, star } = recipient;
    showHead(row.getChildByName('box_head'), player_id, recipient, 'attentionview_head');
    row.getChildByName('gender').setGender(gender, month_card_lv);
    row.getChildByName('name').text = name;
    row.getChildByName('star_num').text = star;
    row.getChildByName('place').text = getPlaceName(recipient);
    const button = row.getChildByName('btnDoTask');
    button.label = giveButtonText();
    button.onClick(this, () => this.event('recipientChosen', recipient));
  }
}
