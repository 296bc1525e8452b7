/*
 * Draws the header of a peak battle from answers that arrive separately: the pool, the rivals, the
 * family's rank and the player's standing. Each fills nodes of its own, so they may come in any
 * order. The rivals are joined into one list, and the ladder calls back into `showMark`, which
 * reads that list and the current rival's index to draw each mark.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { NEXT_PEAK_REWARD, PLAYERS_PASSED } from '#config/TextId';
import { ShowWNumber } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import type { Label, Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import { ResManager } from '#res/ResManager';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import { sharePercent } from '../rules';

import type { FamilyPkFamilyData, S2CFamilyPeakRivalList, S2CFamilyPeakUserRankReward } from '../wire';
import type { FamilyBattleView } from './FamilyBattleView';

/** The ladder's degrees from one rival to the next. */
const STEP = 5;
const SHOWN = 3;
const HIGHEST = 10_000;
const MEDALS = 3;

/** The header of a peak battle: the ladder of rivals, the pool, and how the player compares. */
export class PeakHeader {
  /** The rivals in the order of the ladder, and the one that the family fights. */
  private list: FamilyPkFamilyData[] = [];
  /**
   * An index into `list`. `showMark` compares marks with it, so both must be up to date before the
   * ladder is told to move.
   */
  private fightingRivalIndex = 0;

  constructor(private readonly view: FamilyBattleView) {
    const { heightProgressBar: ladder } = view;
    Object.assign(ladder, { degreeShowSpace: STEP, degreeShowCnt: SHOWN });
    ladder.setRenderDegreeBox((mark, degree) => this.showMark(mark, degree));
    ladder.init(0, HIGHEST);
    this.box.getChildByName('btnRank').onClick(view, () => notify('SHOW_FAMILY_RANK'), { throttle: 500 });
  }

  load(): void {
    const { view } = this;
    GameMessageMgr.ask('family_peak_pk/reward_pool', {}, ({ reward_list }) => this.showPool(reward_list), {
      page: view,
      key: 'QueryPeakPkRewardPool',
    });
    GameMessageMgr.ask('family_peak_pk/rival_list', {}, (rivals) => this.updatePeakBattleRivalList(rivals), {
      page: view,
      key: 'QueryPeakPkRivalList',
    });
  }

  showRank({ pk_rank }: FamilyPkFamilyData): void {
    const { box } = this;
    // Ranks count from 0, and a negative one means that there is none. Rank 1 shows the picture
    // `icon_rank2`, rank 3 shows the number 4 instead of a medal, and -1 shows only `rank_zero`.
    const hasMedal = pk_rank >= 0 && pk_rank < MEDALS;
    const medal = box.getChildByName('img_Rank');
    medal.visible = hasMedal;
    if (hasMedal) medal.skin = ResManager.getResDir(`commonColorful/icon_rank${pk_rank + 1}.png`);
    box.getChildByName('rank_number').text = pk_rank >= MEDALS ? pk_rank + 1 : '';
    box.getChildByName('rank_zero').visible = pk_rank < 0;
  }

  updateUserScore({ percentage, next_percentage, next_reward_level }: S2CFamilyPeakUserRankReward): void {
    const { box } = this;
    // Shares come as fractions: 0.256 is written as 25.6%.
    box.getChildByName('personal_rankpercent').text = GameLanguage.getFormatTextByTextID(PLAYERS_PASSED, {
      per: sharePercent(percentage),
    });
    const next = box.getChildByName('personalrewards');
    // No further level means no further reward, so the line is hidden. Its text is still written,
    // with 0 as the level.
    next.visible = next_reward_level !== undefined;
    next.text = GameLanguage.getFormatTextByTextID(NEXT_PEAK_REWARD, {
      per: sharePercent(next_percentage),
      num: next_reward_level ?? 0,
    });
  }

  private showPool(rewards: readonly ItemAmount[]): void {
    const { box } = this;
    // Kinds that the pool lacks show 0 instead of an earlier amount. Both kinds of treats share
    // one place, so the last one in the list decides its amount and picture.
    const amounts = { coins: '0', treats: '0' };
    for (const { type, amount } of rewards) {
      if (type === T.COIN) amounts.coins = ShowWNumber(amount);
      else if (type === T.PreciousDogFood || type === T.WHITE_BONE_SS) {
        amounts.treats = String(amount);
        box.getChildByName('imgGutou').skin = ImageUrlMapMgr.getItemImgUrl(type);
      }
    }
    box.getChildByName('GoldNum').text = amounts.coins;
    box.getChildByName('GutouNum').text = amounts.treats;
  }

  /** Continues the ladder with what the server knows of it, and slides to the current rival. */
  private updatePeakBattleRivalList(reply: S2CFamilyPeakRivalList): void {
    const { before_family_data: before, cur_family_data: current, after_family_data: after } = reply;
    // Without a current rival there is no place to slide to, so the ladder stays as it is.
    if (current.length === 0) return;
    const rivals = [...before, ...current, ...after];
    // The answer replaces the list from its own first rival on. If A, B, C are known and B, C, D
    // arrive with C as the current one, `known` is 1, A is kept, and the list becomes A, B, C, D
    // with index 1 + 1 = 2. If the first rival is unknown, the whole answer is appended.
    const known = this.list.findIndex(({ family_id }) => family_id === rivals[0]!.family_id);
    const kept = known < 0 ? this.list : this.list.slice(0, known);
    this.list = [...kept, ...rivals];
    this.fightingRivalIndex = kept.length + before.length;
    // The ladder stops at the mark before the current rival's: index 2 has its mark at 15 and
    // gives 10. Index 0 has none before it, so it gives 5, its own mark.
    const degree = Math.max(1, this.fightingRivalIndex) * STEP;
    const { heightProgressBar: ladder } = this.view;
    // Starting one degree lower makes the slide short from wherever the ladder was. If it is there
    // already, this step is left out, so a refresh doesn't move it back.
    if (degree !== ladder.cur_degree) ladder.showDegree(degree - 1);
    ladder.showDegree(degree);
  }

  private showMark(mark: Node, degree: number): void {
    // Degree 5 is the first rival, index 0. Degree 0 gives -1, and such a mark is hidden, like
    // those beyond the end of the list.
    const index = Math.round(degree / STEP) - 1;
    const family = this.list[index];
    mark.visible = family !== undefined;
    if (!family) return;
    drawFamilyLevel(mark.getChildByName('imgLevel')!, family.score);
    mark.getChildByName<Label>('title')!.text = family.name;
    mark.getChildByName('imgBeaten')!.visible = index < this.fightingRivalIndex;
    mark.getChildByName('imgFighting')!.visible = index === this.fightingRivalIndex;
    mark.alpha = index > this.fightingRivalIndex ? 0.6 : 1;
  }

  private get box() {
    return this.view.mainPeakbattleBox;
  }
}
