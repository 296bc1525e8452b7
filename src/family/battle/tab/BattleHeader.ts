/*
 * Fills the header of a normal battle with both families, the coins claimed so far and the bar of
 * rewards. The player's own family and the progress are handed in by the view, while the rival is
 * asked for here. The last progress drawn is remembered, so an equal one changes nothing.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BATTLE_RANK_IS } from '#config/TextId';
import { listen } from '#core/listen';
import { Handler, type Node, type Touch } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { sendGetBattleProgressReward } from '../requests';
import { shorten } from '../shorten';
import type { FamilyPkFamilyData, S2CFamilyBattleProgress } from '../wire';
import type { FamilyBattleView } from './FamilyBattleView';
import { rankText, showBadge } from './showFamily';

/** The two families of a battle, and what the player's has reached. */
export class BattleHeader {
  /**
   * The last progress drawn, as JSON. It is empty at first, which no progress equals, so the first
   * one gets drawn.
   */
  private shown = '';

  constructor(private readonly view: FamilyBattleView) {
    const { boxProgress, emptyBox } = view;
    // A tapped reward carries its number as data source. The node itself goes along with the
    // request.
    boxProgress.setGetRewardFunction(
      Handler.many(view, ({ currentTarget }: Touch) => {
        if (currentTarget) sendGetBattleProgressReward(currentTarget.dataSource as number, currentTarget);
      }),
    );
    // The room-sized box takes touches only while a tip is open, so a touch beside the tip closes
    // it and the box then gives way.
    listen(view, {
      SHOW_PROGRESS_TIP: () => {
        emptyBox.visible = boxProgress.isTipShown;
      },
    });
    emptyBox.onClick(view, () => {
      boxProgress.hideItemReward();
      emptyBox.visible = false;
    });
  }

  loadRival(): void {
    const show = ({ family_data }: { family_data: FamilyPkFamilyData }) =>
      showSide(this.view.mainProgressBox.getChildByName('boxOpposite'), family_data);
    GameMessageMgr.ask('family_pk/pk_rival_base', {}, show, { page: this.view });
  }

  showMine(family: FamilyPkFamilyData): void {
    showSide(this.view.mainProgressBox.getChildByName('boxMine'), family);
  }

  updateBattleProgress(progress: S2CFamilyBattleProgress): void {
    // Drawing the same again would close an open tip and let the bar rise anew.
    const state = JSON.stringify(progress);
    if (state === this.shown) return;
    this.shown = state;
    const { boxProgress, mainProgressBox } = this.view;
    // Only coins of rewards with status 2 count. Claimed rewards of 200 and 300 coins beside an
    // open one of 400 give 500.
    const claimed = progress.reward_progress
      .filter(({ status }) => status === 2)
      .flatMap(({ reward_list }) => reward_list.filter(({ type }) => type === T.COIN))
      .reduce((sum, { amount }) => sum + amount, 0);
    mainProgressBox.getChildByName('num').text = `+${makeSplitNumberText(claimed)}`;
    // It may be a new battle, and the bar only rises by itself.
    boxProgress.resetProgressVaule();
    boxProgress.initProgressItemList(progress);
    boxProgress.updateProgress(progress);
  }
}

function showSide(side: Node, family: FamilyPkFamilyData): void {
  showBadge(side, family);
  const write = (name: string, text: string) => {
    side.getChildByName<Node & { text: string }>(name)!.text = text;
  };
  // A name of 7 characters stays whole, while one of 8 becomes its first 5 and three dots.
  write('title', shorten(family.name, 7));
  write('rank', GameLanguage.getTextById(BATTLE_RANK_IS) + rankText(family));
}
