/*
 * Puts the ranking list on the page and switches it between stars and dog worth. A tap on a tab
 * goes to `showOpenRank`, which sends the request to the list and then restyles both tabs. Both
 * skins work with it because they offer the same `var` names and an `inactiveColor`.
 */
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { colors } from '#ui/kit/colors';
import type { FriendRankView, FriendRankViewQQ } from './FriendRankView';
import { OpenRankList, type OpenRankType } from './OpenRankList';

const ONCE = { throttle: 800 };

/** Drives the tabs and the list of either skin. */
export class FriendRankMediator extends VexaMediator<FriendRankView | FriendRankViewQQ> {
  static override readonly NAME = 'FriendRankMediator';

  readonly openRank = new OpenRankList(590, 780);

  override init(): void {
    const { view, openRank } = this;
    // These are page coordinates, as `center` undoes the window's offset.
    openRank.pos(65, 300);
    view.center.addChild(openRank);
    view.friend_star.onClick(this, () => this.showOpenRank('star'), ONCE);
    view.friend_petprice.onClick(this, () => this.showOpenRank('price'), ONCE);
    view.btnClose.onClick(view, view.closeView, ONCE);
    // The list stays without a ranking until one is requested, so the first tab is chosen here.
    this.showOpenRank('star');
  }

  showOpenRank(rank_type: OpenRankType): void {
    const { friend_star, friend_petprice, inactiveColor } = this.view;
    this.openRank.showRank(rank_type);
    for (const [tab, side, isOn] of [
      [friend_star, 'left', rank_type === 'star'],
      [friend_petprice, 'right', rank_type === 'price'],
    ] as const) {
      // For `star` the left tab gets `btn_mine_left_1.png` with icon 01, and the right one
      // `btn_mine_right_0.png` with icon 02.
      tab.skin = ResManager.getResDir(`common/btn_mine_${side}_${Number(isOn)}.png`);
      tab.getChildByName('icon').skin = ResManager.getResDir(`common/icon_tab0${isOn ? 1 : 2}.png`);
      tab.getChildByName('title').color = isOn ? colors.white : inactiveColor;
    }
  }
}
