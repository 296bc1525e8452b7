/*
 * Draws who the other player is and attaches the follow, block and report actions. A tap on these
 * buttons doesn't change the display itself: the mediator calls changeConcernState or setBanState
 * when the social model reports a change. Everything is read from the dialog's talk_to, so
 * renderPlayerInfo has to run after that has been set. The menu grows or shrinks with the follow
 * state.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { BLOCK, CONFIRM_BLOCK, CONFIRM_REPORT, PLAYER_SERVER, REPORT, UNBLOCK } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { getShowLogicServerId } from '#home/tables/houses';
import { ResManager } from '#res/ResManager';
import { familyLevelIcon } from '#ui/components/drawFamilyLevel';
import { showHead } from '#ui/components/showHead';
import { ShowMsg } from '#ui/message/ShowMsg';
import { isInOwnFamily } from '../model/convert';
import { banSocialPlayer, concernPlayer } from '../requests/relations';
import { SocialMgr } from '../SocialMgr';
import { reportPlayer } from './report';
import type { SocialChatDialog } from './SocialChatDialog';

const ORIGIN = 'SocialChatDialogView';
/** The menu's padding below its last button. */
const MENU_PADDING = 26;

/** Who the other player is, with the buttons to follow, block and report them. */
export class PlayerHeader {
  constructor(private readonly view: SocialChatDialog) {
    // The same request follows with true and unfollows with false; the unfollow button is the one
    // in the menu.
    view.btn_guanzhu.onClick(view, () => concernPlayer(view.talk_to.id, true, ORIGIN, view.btn_guanzhu));
    view.btn_point.onClick(view, () => this.onMore());
    // This area is shown and hidden together with the menu, so a tap on it closes the menu.
    view.empty.onClick(view, () => this.onHideMore());
    view.btn_pointbg.onClick(view, () => this.onHideMore());
    view.btn_accept1.onClick(view, () => concernPlayer(view.talk_to.id, false, ORIGIN, view.btn_accept1));
    view.btn_accept2.onClick(view, () => this.changeBanState());
    view.btn_accept3.onClick(view, () => this.report());
  }

  renderPlayerInfo(): void {
    const { view } = this;
    const { id, name, star, gender, month_card_lv, lsid, title, is_banned } = view.talk_to;
    showHead(view.head, id, view.talk_to, ORIGIN);
    view.labName.text = name;
    view.star_num.text = star;
    view.gender.setGender(gender, month_card_lv);
    // An absent server id and one without a number to show both end up as 'xx'.
    const num = (lsid === undefined ? null : getShowLogicServerId(lsid)) ?? 'xx';
    view.labServer.text = GameLanguage.getFormatTextByTextID(PLAYER_SERVER, { num });
    view.titleSystem.visible = !!title;
    if (title) view.titleSystem.skin = ResManager.getResDir(getItemIcon(title));
    this.showFamily();
    this.changeConcernState();
    // This also hides the menu, so one left open for the previous player doesn't stay.
    this.setBanState(id, is_banned);
  }

  changeConcernState(): void {
    const { view } = this;
    const isFollowed = SocialMgr.getInstance().follows.isConcernedPlayer(view.talk_to.id);
    // The menu ends at its last visible button. The unfollow button shows only for a followed
    // player; otherwise the report button is the last. With a button at y 200 and height 60, the
    // background becomes 286 high.
    const last = isFollowed ? view.btn_accept1 : view.btn_accept3;
    view.btn_guanzhu.visible = !isFollowed;
    view.btn_accept1.visible = isFollowed;
    view.btn_pointbg.height = last.y + last.height + MENU_PADDING;
  }

  setBanState(player_id: string, isBlocked: boolean): void {
    const { view } = this;
    // The change may concern a player other than the one shown.
    if (player_id !== view.talk_to.id) return;
    // The new state is stored on the player as well, because changeBanState reads it there to
    // decide between blocking and unblocking.
    view.talk_to.is_banned = view.pingbi.visible = isBlocked;
    view.btn_accept2.label = GameLanguage.getTextById(isBlocked ? UNBLOCK : BLOCK);
    this.onHideMore();
  }

  private showFamily(): void {
    const { view } = this;
    view.lab_place.text = view.talk_to.family_name ?? '';
    view.imgLevel.skin = familyLevelIcon(view.talk_to);
    // The icon marks members of the player's own family.
    view.iconUnion.visible = isInOwnFamily(view.talk_to);
  }

  private onMore(): void {
    const { view } = this;
    view.btn_pointbg.visible = view.empty.visible = true;
    view.qipao.play();
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  private onHideMore(): void {
    this.view.btn_pointbg.visible = this.view.empty.visible = false;
  }

  private report(): void {
    // The id and name are read before the question opens, so a confirmation reports the player
    // named in it, even if the dialog has changed to another one meanwhile.
    const { id, name } = this.view.talk_to;
    const question = GameLanguage.getFormatTextByTextID(CONFIRM_REPORT, { name });
    const send = Handler.once(this.view, () => reportPlayer(id));
    ShowMsg(question, [GameLanguage.getTextById(REPORT)], send, null, 'report question', 1);
  }

  /** Blocking needs a confirmation; unblocking doesn't. */
  private changeBanState(): void {
    const { view } = this;
    const { id, name, is_banned } = view.talk_to;
    // The state is inverted from the value read above: a player who isn't blocked gives true,
    // which blocks. The id is fixed in the same way, so the answer applies to the player in the
    // question.
    const change = () => banSocialPlayer(id, !is_banned, view.btn_accept2);
    if (is_banned) return change();
    const question = GameLanguage.getFormatTextByTextID(CONFIRM_BLOCK, { val0: name });
    ShowMsg(question, [GameLanguage.getTextById(BLOCK)], Handler.once(view, change), null, 'block player', 1);
  }
}
