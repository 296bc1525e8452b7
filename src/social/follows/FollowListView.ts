/*
 * Shows friends or followed players in one list, depending on the tab. Friends come from a request
 * and are kept in the view, while followed ids are read from the social manager on each fill. Tab
 * changes and notifications lead to `fill`, which sets the rows, and `onRender` then draws them. A
 * tap on a row opens the chat and serves a waiting callback once.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ONLINE } from '#config/TextId';
import { getTimestampString } from '#config/time/getTimestampString';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock, type Label, type RowOf } from '#engine';
import { CustomTab } from '#ui/CustomTab';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { toSocialPlayer } from '../model/convert';
import type { SocialPlayer } from '../model/records';
import { MODE_CHAT_DIALOG } from '../profile';
import { sendGetCloseFriendPlayers } from '../requests/relations';
import { SocialMgr } from '../SocialMgr';

/**
 * The order must match the tabs given to `CustomTab`, because a tab is known only by its index.
 */
const TABS = ['friend', 'follow'] as const;
const ORIGIN = 'following';

/** Lists close friends and followed players. A row opens the chat. */
export class FollowListView extends ui.game.FollowingUI {
  /** Runs for the next player that is chosen, and only for that one. */
  onClickCallBack?: (player: SocialPlayer) => void;

  private readonly social = SocialMgr.getInstance();
  private readonly tabs = new CustomTab([this.tabFriend, this.tabFollowing]);
  /** Followed players are listed by id, because their profiles may still have to be loaded. */
  readonly players = this.listPlayers.onRender(this, this.onRender);
  /**
   * Stays undefined until the first reply, so the list does not claim that there are no friends
   * while they are still loading.
   */
  private friends?: readonly SocialPlayer[];

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.imgBlack.onClick(this, this.closeView);
    this.tabs.selectHandler = (index) => {
      // Asks anew each time the tab is selected. Meanwhile `fill` shows the friends from the last
      // reply, and the new reply fills the list again.
      if (TABS[index] === 'friend') sendGetCloseFriendPlayers();
      this.players.scrollTo(0);
      this.fill();
    };
    listen(this, {
      EVENT_UPDATE_CONCERN_LIST: () => clock.callLater(this, this.fill),
      EVENT_BAN_STATE_CHANGE: () => this.fill(),
      // The card of a friend, from which the player can unfollow them, opens above this page.
      SOCIALACTION_CONCERNRESULT: sendGetCloseFriendPlayers,
      EVENT_UPDATE_CLOSEFRIEND_LIST: ({ close_friend_users }) => {
        this.friends = close_friend_users.map(toSocialPlayer);
        this.fill();
      },
    });
  }

  changeTab(tab: (typeof TABS)[number]): void {
    this.tabs.selectTab(TABS.indexOf(tab));
  }

  private fill(): void {
    const isFollowTab = TABS[this.tabs.selectIndex] === 'follow';
    // The followed ids are spread into a new array, so the list does not work on the manager's own
    // collection.
    const rows = isFollowTab ? [...this.social.follows.getConcernList()] : this.friends;
    this.players.array = rows;
    this.nothing.visible = isFollowTab && rows?.length === 0;
    // With `rows` undefined the comparison gives false, so the note appears only for a list that
    // has arrived and is empty.
    this.nothingFriend.visible = !isFollowTab && rows?.length === 0;
  }

  private onRender(row: RowOf<ui.game.FollowingUI['listPlayers']>, item: string | SocialPlayer): void {
    // The type of the item tells the tabs apart: ids are followed players, records are friends.
    const isFollowRow = typeof item === 'string';
    const player = isFollowRow ? this.social.getPlayerData(item) : item;
    showHead(row.getChildByName('box_head'), isFollowRow ? item : item.id, player ?? { icon: '' }, ORIGIN);
    // Without a profile only the head is drawn, with an empty icon. The rest, including the tap
    // that opens the chat, needs the player's data.
    if (!player) return;
    row.getChildByName('gender').setGender(player.gender, player.month_card_lv);
    row.getChildByName('name').text = player.name;
    row.getChildByName('star_num').text = player.star;
    row.getChildByName('forbid').visible = isFollowRow && player.is_banned;
    showStatus(row.getChildByName('textTime'), player);
    // A tap on the avatar opens the card instead.
    row.onClick(
      this,
      ({ target }) => row.getChildByName('box_head').contains(target) || this.choose(player),
      {
        strict: true,
      },
    );
  }

  private choose(player: SocialPlayer): void {
    const { onClickCallBack } = this;
    // Cleared before anything else runs, so choosing a second player still opens a chat but no
    // longer calls back.
    this.onClickCallBack = undefined;
    notify('SOCIALDATA_BASICINFO', [true, player, ORIGIN, MODE_CHAT_DIALOG]);
    onClickCallBack?.(player);
  }
}

function showStatus(label: Label, { last_login_time = 0, last_logout_time = 0 }: SocialPlayer): void {
  // With neither time known, the label is left as it is.
  if (!last_login_time && !last_logout_time) return;
  // A login at 200 after a logout at 150 means online, and equal times count as online too. With a
  // login at 100 and a logout at 150, the label shows how long ago 150 was.
  const isOnline = last_login_time >= last_logout_time;
  label.text = isOnline ? GameLanguage.getTextById(ONLINE) : getTimestampString(last_logout_time);
  label.color = isOnline ? '#48ae11' : '#e59275';
}
