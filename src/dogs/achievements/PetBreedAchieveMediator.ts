/*
 * Sits between the goals page and the server. When the page has opened it asks for the goals; the
 * reply is joined with the config rows, kept here and drawn through `select`. A claim comes back
 * as GET_AWARD_RETURN, which marks the goal, flies the rewards and plays the `qipao1` bubble. The
 * end of that bubble, after a short wait, sends a second query flagged as following an award, and
 * its reply moves the page on to the next goal.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { clock, Image, type Node } from '#engine';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import type { PetBreedAchieveView } from './PetBreedAchieveView';
import { type ShownGoal, sendReqGetPetAchieveReward, sendReqQueryPetAchieve } from './requests';
import { GoalState } from './rules';

const STAR_ICON = 'top_num/icon_star02.png';
/**
 * Time to read the thanks in the bubble before the next goal replaces it.
 */
const NEXT_GOAL_MS = 500;

/** Loads the breeding goals, moves between them, and presents a claimed reward. */
export class PetBreedAchieveMediator extends VexaMediator<PetBreedAchieveView> {
  static override readonly NAME = 'PetBreedAchieveMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_ACHIEVE_INFO: (reply) => this.updateViewData(reply),
    GET_AWARD_RETURN: ({ sub_round_id }) => this.getAwardReturn(sub_round_id),
  };

  /**
   * Kept when the page closes, so that it reopens on the same goal.
   */
  private curSelectIdx = 0;
  private viewShowData: ShownGoal[] = [];

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    view.btnChange.onClick(this, () => this.select(this.nextIndex));
    view.btnDo.onClick(this, this.onBtnDo);
    view.heads.onSelect(this, this.select);
    view.open.on('complete', this, () => sendReqQueryPetAchieve(playerId()));
    view.qipao1.on('complete', this, () => clock.once(NEXT_GOAL_MS, this, this.finishStarQueryNext));
  }

  private get nextIndex(): number {
    // Wraps round: with four goals, 3 is followed by 0. The `|| 1` covers an empty list, where a
    // remainder by 0 would be NaN.
    return (this.curSelectIdx + 1) % (this.viewShowData.length || 1);
  }

  private updateViewData({ task, isGetAwardQuery }: Notifications['UPDATE_PET_ACHIEVE_INFO']): void {
    const rows = getGeneralConfig('breed_pet_achieve/info') ?? {};
    // Drops goals without a config row and attaches the row to the others, so the rest of the page
    // can count on `goal.row`.
    const goals = task.flatMap((goal) => {
      const row = rows[goal.sub_round_id];
      return row ? { ...goal, row } : [];
    });
    // With nothing to show, the goals already on the page stay.
    if (goals.length === 0) return;
    // Worked out before `viewShowData` is replaced, because `nextIndex` wraps by the length of the
    // old list. After the last of four goals it gives 0, the first goal of whatever comes next.
    const index = isGetAwardQuery ? this.nextIndex : this.curSelectIdx;
    this.viewShowData = goals;
    // The new list may be shorter than the old one, so the index is held to its last goal.
    this.select(Math.min(index, goals.length - 1));
  }

  private select(index: number): void {
    if (this.viewShowData.length === 0) return;
    this.curSelectIdx = index;
    this.view.updateView(this.viewShowData, index);
    this.view.showChangeTaskAni();
  }

  private onBtnDo(): void {
    // There is a selected goal here, because the button stays hidden until `updateView` has drawn
    // one.
    const { round_id, sub_round_id } = this.viewShowData[this.curSelectIdx]!;
    sendReqGetPetAchieveReward(playerId(), round_id, sub_round_id, [
      this.view.btnDo,
      this.view.btnChange,
      this.view.heads,
    ]);
  }

  private getAwardReturn(id: number): void {
    const goal = this.viewShowData.find(({ sub_round_id }) => sub_round_id === id);
    if (!goal) return;
    // Changes the kept goal in place, and the redraw below happens even if the page has closed, so
    // a later opening doesn't offer the claim again while its query runs.
    goal.state = GoalState.CLAIMED;
    this.view.updateView(this.viewShowData, this.curSelectIdx);
    if (!this.view.isOpen) return;
    this.flyRewards(goal.row.iStar);
    // Comes after the redraw, which also sets the text of the bubble.
    this.view.showFinishDialogAni(goal.row.cFinishTalk1);
  }

  private flyRewards(stars: number): void {
    const { view } = this;
    const bar = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.userInfoView;
    if (!bar) return;
    const spread = { parent: view, itemScale: 1, offScaleX: 0.6, offScaleY: 1, fadeScale: 0 };
    // Both flights start from the dog's podium and differ only in picture, number and target.
    const fly = (resUrl: string, itemNum: number, endNode: Node) =>
      notify('FLY_IMG', { resUrl, itemNum, endNode, ...spread, ...wayBetween(view, view.boxMine, endNode) });
    // Sends one star for each star earned, aimed at the icon inside the star bar, or at the bar as
    // a whole if no child has that picture. The dog food always flies as 10 pieces, whatever the
    // amount.
    fly(
      STAR_ICON,
      stars,
      bar.star.children.find((child) => child instanceof Image && child.skin.endsWith(STAR_ICON)) ?? bar.star,
    );
    notify('UPDATE_STAR');
    fly('top_num/icon_dogfood.png', 10, bar.imgDogFood);
  }

  private finishStarQueryNext(): void {
    sendReqQueryPetAchieve(playerId(), true);
  }
}
