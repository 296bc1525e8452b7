/*
 * Edits a copy of the player's profile and sends it only when the save button is pressed. `init`
 * copies the current values into the fields, and taps and typing change those fields and the
 * preview. Titles and bubbles are queried when their tab opens and arrive through the update
 * methods. Saving first sends name, avatar and gender, and `finish` then sends title and bubble
 * and closes the page.
 */
import { getItemConfig, getItemIcon } from '#config/items';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { NAME_MISSING, NAME_SHORTENED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { clock, Handler, type Image, type Label, type List, type ListOf, type Node } from '#engine';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { CustomTab } from '#ui/CustomTab';
import * as ui from '#ui/pages';
import { GENDER } from '#util/gender';
import { cutTextLength } from '#util/text/cutTextLength';
import { type DressPage, queryBubbleList, queryTitleList } from '../dress/requests';
import { headImages } from './headImages';
import { editBasicInfo, editGender } from './requests';

/**
 * Measured in wide characters, with Latin letters counting half: 7 Chinese characters or 14 Latin
 * letters fit. The dots that mark a cut come on top.
 */
const LONGEST_NAME = 7;

/** The profile editor: the player's name, gender, avatar, title and chat bubble. */
export class EditInfoView extends ui.game.EditinformationUI implements DressPage {
  private readonly player = PlayerProxy.getCurPlayerProxy();
  /** If false, only titles and bubbles can be chosen. */
  private readonly canEdit = mayEdit(this.player);
  private selectGender = GENDER.UNKNOWN;
  private editName = this.player.nickname;
  /**
   * For title and bubble, an empty string means that nothing is selected, and `finish` then sends
   * nothing.
   */
  private selectedTitle = '';
  private selectedBubble = '';

  override init(): void {
    super.init();
    this.btn_close.onClick(this, this.closeView);
    this.btn_chat.onClick(this, this.onEditInfo);
    this.boxEdit.visible = this.input_content.editable = this.canEdit;
    this.input_content.text = this.editName;
    this.input_content.on('blur', this, this.checkName);
    this.btn_choose01.onClick(this, () => this.chooseGender(GENDER.MAN));
    this.btn_choose02.onClick(this, () => this.chooseGender(GENDER.WOMAN));
    this.chooseGender(this.player.gender);
    this.showHead();
    this.updateTitle(this.player.title);
    this.updateSelectedBubble(this.player.bubble);
    // Must come last: it opens the first tab, whose list may be queried at once and is ticked
    // according to the selections set above.
    this.initTab();
  }

  override destroy(): void {
    // A second call must not send SHOW_KEFU again.
    if (this.destroyed) return;
    super.destroy();
    notify('SHOW_KEFU');
  }

  // Server responses for titles and bubbles

  updateTitleList(list: readonly string[] = []): void {
    // The tick follows the choice made on this page, not the saved title, so an unsaved choice
    // survives a change of tabs.
    this.fill(this.listTitle, list, this.selectedTitle);
  }

  updateBubbleList(list: readonly string[] = []): void {
    this.fill(this.listBubble, list, this.selectedBubble);
  }

  updateSelectedBubble(bubble: string): void {
    // An empty value leaves the earlier selection in place.
    if (bubble) this.selectedBubble = bubble;
  }

  private updateTitle(title: string): void {
    this.selectedTitle = title;
    this.titleSystem.visible = title !== '';
    if (title) this.titleSystem.skin = imageOf(title);
  }

  // Name and gender

  /** Truncates a name that is too long, and shows a tip. */
  private checkName(): void {
    const { input_content } = this;
    const name = input_content.text.trim();
    // The current name is always allowed, whatever its length.
    this.editName = name === this.player.nickname ? name : cutTextLength(name, LONGEST_NAME);
    // The comparison is with the trimmed name, so removing outer spaces alone shows no tip.
    if (this.editName !== name) tip(NAME_SHORTENED);
    input_content.text = this.editName;
  }

  private chooseGender(gender: GENDER): void {
    // A value that GENDER doesn't have is kept as UNKNOWN. The first button is then the selected
    // one, as it is for everything but WOMAN, but `selectGender` stays UNKNOWN until a button is
    // tapped.
    this.selectGender = gender in GENDER ? gender : GENDER.UNKNOWN;
    this.btn_choose02.selected = gender === GENDER.WOMAN;
    this.btn_choose01.selected = !this.btn_choose02.selected;
  }

  // Avatar

  private showHead(): void {
    const { head, player, list_icon } = this;
    const avatars = headImages();
    if (player.userIcon) head.skin = player.userIcon;
    head.extParam = player.avatarExtParam();
    head.frameType = player.avatar();
    this.bind(
      list_icon,
      (avatar) => avatar,
      (avatar) => {
        // Changes the preview only. Saving reads the avatar from the list's selected index.
        head.skin = avatar;
      },
    );
    this.fill(list_icon, avatars, player.userIcon);
    // An avatar that isn't in the list gives index -1, for which the list scrolls to its start.
    clock.once(200, this, () => list_icon.scrollTo(Math.max(0, list_icon.selectedIndex)));
  }

  // Tabs and their lists

  private initTab(): void {
    this.bind(this.listTitle, imageOf, (title) => this.updateTitle(title));
    this.bind(this.listBubble, imageOf, (bubble) => this.updateSelectedBubble(bubble));
    this.boxTabs.visible = this.canEdit;
    this.boxDressTabs.visible = !this.canEdit;
    const { list_icon, listTitle, listBubble } = this;
    // Same order as the tabs below, because a tab's index picks its list.
    const lists = this.canEdit ? [list_icon, listTitle, listBubble] : [listTitle, listBubble];
    const tabs = new CustomTab(
      this.canEdit ? [this.tabHead, this.tabTitle, this.tabBubble] : [this.tabTitleOnly, this.tabBubbleOnly],
    );
    // Set before the first tab is selected, so that this selection already shows a list.
    tabs.selectHandler = (index) => this.onChangeTab(lists[index]!);
    tabs.selectTab(0);
  }

  private onChangeTab(shown: List): void {
    for (const list of [this.list_icon, this.listTitle, this.listBubble]) list.visible = list === shown;
    // Hidden until the answer is in, so a list that is still loading doesn't look empty. The
    // avatars need no query, as `showHead` has filled them.
    this.boxEmpty.visible = false;
    if (shown === this.listTitle) queryTitleList(this);
    else if (shown === this.listBubble) queryBubbleList(this);
  }

  /** Shows selectable items as images, with a tick on the selected one. */
  private bind(list: ListOf<Node>, skinOf: (piece: string) => string, choose: (piece: string) => void): void {
    const pieces = list.onRender(this, (cell, piece: string, index) => {
      cell.getChildByName<Image>('icon')!.skin = skinOf(piece);
      for (const mark of ['imgSelect', 'imgTick']) {
        cell.getChildByName(mark)!.visible = index === list.selectedIndex;
      }
      // Avatar cells have no name label, and an item without a configured name gets an empty one.
      const name = cell.getChildByName<Label>('labName');
      if (name) name.text = getItemConfig()[piece]?.cName ?? '';
    });
    list.onSelect(this, (index) => choose(pieces.array[index]!));
  }

  private fill(list: List, pieces: readonly string[], chosen: string): void {
    // Both sides are made strings, since `indexOf` compares strictly and would not find '71002'
    // among numbers.
    list.array = pieces.map(String);
    list.markSelected(list.array.indexOf(String(chosen)));
    // An answer for a tab that the player has left must not change the empty notice of the one now
    // shown.
    if (list.visible) this.boxEmpty.visible = pieces.length === 0;
  }

  // Saving

  /** Sends the player's changes. The page closes once the server has accepted them. */
  private onEditInfo(): void {
    const { player, editName, selectGender, list_icon } = this;
    // Without the right to edit, only title and bubble can have changed, and `finish` sends those.
    if (!this.canEdit) return this.finish();
    if (!editName) {
      tip(NAME_MISSING);
      return this.input_content.focus();
    }
    // `finish` is passed as the handler for success, so title and bubble wait until the other
    // changes are accepted.
    const waiting = { done: Handler.once(this, this.finish), hold: this.btn_chat };
    // With nothing selected the index is -1 and the lookup gives undefined, so a picture from
    // outside the list is kept.
    const icon = (list_icon.array[list_icon.selectedIndex] as string | undefined) ?? player.userIcon;
    // This request carries the gender as well, so the separate gender request is needed only if
    // name and avatar are unchanged.
    if (editName !== player.nickname || icon !== player.userIcon) {
      editBasicInfo(editName, selectGender, icon, waiting);
    } else if (selectGender !== player.gender) editGender(selectGender, waiting);
    else this.finish();
  }

  private finish(): void {
    const { player, selectedTitle, selectedBubble } = this;
    if (selectedTitle && selectedTitle !== player.title) notify('SELECT_TITLE', selectedTitle);
    if (selectedBubble && selectedBubble !== player.bubble) notify('SELECT_BUBBLE', selectedBubble);
    this.closeView();
  }
}

const imageOf = (item: string): string => ResManager.getResDir(getItemIcon(item));

/** Whether the channel and the account allow changing name, gender and avatar. */
function mayEdit({ is_anonymous }: PlayerProxy): boolean {
  // Without a platform object, editing counts as not offered.
  const isOffered = sdkPlatform()?.hasSpecialEntry(SPECIAL_ENTRY.EDIT_INFO) ?? false;
  // A guest also needs the module switch; other accounts don't.
  return isOffered && (!is_anonymous || ModuleSwitchMgr.isModuleOpen('GUEST_MODIFY_INFO_OPEN'));
}
