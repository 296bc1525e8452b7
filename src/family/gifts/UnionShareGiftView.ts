/*
 * Shows two tabs: the gifts that wait for the player, and the members ranked by what they have
 * given. The view sends requests but gets no replies itself; it redraws when the notifications
 * that follow them arrive. The gifts are read from `livenessGiftData` of `FamilyProxy` on each
 * redraw, whereas the rows of the ranking come with their notification and are kept only in the
 * list. A single gift is opened on a page of its own, while several at once are opened from here.
 */
import { GameLanguage } from '#config/GameLanguage';
import { GIFT_RANK_LEADER, GIFT_RANK_VICE_LEADER } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { RowOf } from '#engine';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { entries } from '#scene/entries';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { FamilyPost } from '../enums';
import { FamilyProxy } from '../model/FamilyProxy';
import { spread } from '../spread';
import { queryLivenessData, sendGetFamilyLivenessGift, sendQueryFamilyLivenessRank } from './requests';
import { FREE_GIFT } from './rules';
import { showGiver } from './showGiver';
import { type FamilyGift, type GiftRankRow, GiftSource } from './wire';

/** From how many gifts on they can be opened at once. */
const MANY = 4;

/** The family's gifts for the player, and what each member has given this week. */
export class UnionShareGiftView extends ui.game.union.UnionGiftUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tab_star.onClick(this, () => this.setShowType('get_reward'));
    this.tab_petprice.onClick(this, () => this.setShowType('week_rank'));
    this.btnNo.onClick(this, () => entries.bonus?.open());
    this.btnAll.onClick(this, () => this.openAll());
    this.btnAccept.onClick(this, () => notify('SHOW_UNION_GIFT_SHOP'));
    bindBadge(this.btnNo.getChildByName('iconRed'), RedPointType.UNION_GIFT, RedPointType.DailyTask);
    this.giftList.onRender(this, (cell, gift: FamilyGift) => this.renderGift(cell, gift));
    this.family_member_list.onRender(this, renderGiver);
    const update = () => this.updateView();
    listen(this, {
      HIDE_FAMILY_MAIN_UI: () => this.closeView(),
      UPDATE_FAMILY_GIFT_INFO: update,
      UPDATE_UNION_SHARE_GIFT_BTN: update,
      UPDATE_FAMILY_LIVENESS_RANK: (rows) => {
        // The rows carry no rank of their own, so their place in the reply, counted from 0, is
        // added for `renderGiver`.
        this.family_member_list.array = rows.map((row, rank) => ({ ...row, rank }));
      },
    });
    // Draws the gifts already stored at once. The request after it loads them anew, and its
    // notification calls `updateView` again.
    this.setShowType('get_reward');
    queryLivenessData();
  }

  override destroy(): void {
    // A second call must not notify `DAILY_TASK_SHOW` again.
    if (this.destroyed) return;
    // Leaving the page marks the gifts as seen. The entry may not exist, hence the check.
    const seen = PlayerProxy.getCurPlayerProxy().badges.redPointsData[RedPointType.UNION_GIFT];
    if (seen) seen.status = 0;
    super.destroy();
    notify('DAILY_TASK_SHOW');
  }

  private setShowType(type: 'get_reward' | 'week_rank'): void {
    // Tab and box take the same value, and the two types exclude each other, so one box shows at a
    // time.
    this.tab_star.selected = this.boxGift.visible = type === 'get_reward';
    this.tab_petprice.selected = this.boxPlayer.visible = type === 'week_rank';
    // The ranking is requested on each switch to its tab; until the reply comes, the list keeps
    // its former rows.
    if (type === 'week_rank') sendQueryFamilyLivenessRank();
    else this.updateView();
  }

  private updateView(): void {
    const gifts = FamilyProxy.getInstance().livenessGiftData.my_record;
    // `my_record` is readonly, so the list gets a copy of its own.
    this.giftList.array = [...gifts];
    this.boxNothing.visible = gifts.length === 0;
    // With 3 gifts the button stays hidden, with 4 it shows.
    this.btnAll.visible = gifts.length >= MANY;
    this.btnNo.visible = entries.bonus !== undefined;
    spread([this.btnNo, this.btnAll, this.btnAccept], { x: 6, width: 592 });
  }

  private renderGift(cell: RowOf<UnionShareGiftView['giftList']>, gift: FamilyGift): void {
    showGiver(cell.getChildByName('head'), gift);
    cell.getChildByName('text').text = gift.name;
    cell.getChildByName('diamond_tag').visible = gift.reason !== FREE_GIFT;
    const skin = gift.reason === FREE_GIFT ? 'gift_blue' : 'gift_purple';
    cell.getChildByName('present').skin = ResManager.getResDir(`icons/${skin}.png`);
    cell
      .getChildByName('unionGift')
      .onClick(this, () => notify('SHOW_UNION_GIFT_OPEN', gift), { strict: true });
  }

  private openAll(): void {
    // Names the gifts loaded at this moment; one that arrives later isn't opened along with them.
    const tags = FamilyProxy.getInstance().livenessGiftData.my_record.map(({ tag }) => tag);
    sendGetFamilyLivenessGift(tags, GiftSource.ALL, { hold: [this.btnAll, this.giftList] });
  }
}

/**
 * For a post without an entry the lookup gives undefined, and `renderGiver` shows the bare name.
 */
const POSTS: { readonly [P in FamilyPost]?: typeof GIFT_RANK_LEADER | typeof GIFT_RANK_VICE_LEADER } = {
  [FamilyPost.LEADER]: GIFT_RANK_LEADER,
  [FamilyPost.VICE_LEADER]: GIFT_RANK_VICE_LEADER,
};

function renderGiver(
  row: RowOf<UnionShareGiftView['family_member_list']>,
  giver: GiftRankRow & { rank: number },
): void {
  const post = POSTS[giver.post];
  const name = post ? `${giver.name} (${GameLanguage.getTextById(post)})` : giver.name;
  const badge = { icon: ResManager.getResDir('icons/star.png'), text: giver.star };
  // `name` comes after the spread, so that the name with the post replaces the plain one.
  showRankedRow(row, { ...giver, name }, giver.cnt, { badge });
}
