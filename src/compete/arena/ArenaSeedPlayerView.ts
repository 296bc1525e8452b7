/*
 * Lists the players by season score, and can lay a panel over them with the score that each
 * division brings. The scores come from the server on opening and after each update of the arena's
 * basic data. The rules come from the local table, so they are filled once and then only shown or
 * hidden.
 */
import { GameLanguage } from '#config/GameLanguage';
import { SEEDS_OF_SEASON } from '#config/TextId';
import { listen } from '#core/listen';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import * as ui from '#ui/pages';
import { ArenaMgr } from './ArenaMgr';
import { showCompetitor } from './showCompetitor';
import { getArenaScoreConf } from './tables';
import type { LadderRow } from './wire';

const THROTTLE = 200;

/** The arena's scores, whose best enter the next peak championship as seeds, and the rule behind them. */
export class ArenaSeedPlayerView extends ui.game.dogBattle.RankPlayerUI {
  /**
   * The last argument is passed as `undefined` on purpose: this list has no separate rank to hand
   * over beside the entry.
   */
  private readonly seeds = this.seedList.onRender(this, (row, entry: LadderRow) =>
    showCompetitor(row, entry, entry.score, undefined),
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    this.btnRule.onClick(this, () => this.showRules(true));
    // A tap on the dark area behind the rules closes them just as their button does.
    for (const node of [this.imgRuleBlack, this.btnRuleClose])
      node.onClick(this, () => this.showRules(false));
    this.listRule.onRender(this, (row, { iRank, iScoreSpeed }: { iRank: number; iScoreSpeed: number }) => {
      row.getChildByName('labValue').text = iScoreSpeed;
      // The table counts places from 1, but `renderDivision` expects a rank from 0 and adds 1
      // itself. An `iRank` of 1 is passed as 0 and finds the division of place 1.
      ArenaMgr.renderDivision(row.getChildByName('iconLevel'), row.getChildByName('labeNum'), iRank - 1);
    }).array = [...getArenaScoreConf()];
    // Each midnight adds to the scores.
    listen(this, { UPDATE_ARENA_BASIC_INFO: () => this.load() });
    this.load();
  }

  private load(): void {
    const show = ({ list, seed_cnt }: ReplyOf<'pet_arena/query_score_rank_list'>) => {
      // The scores and the number of seeds come in one reply, so the heading always matches the
      // list below it.
      this.seeds.array = list;
      this.labelNameX.text = GameLanguage.getFormatTextByTextID(SEEDS_OF_SEASON, { num: seed_cnt });
    };
    GameMessageMgr.ask('pet_arena/query_score_rank_list', {}, show, {
      page: this,
      key: 'query_score_rank_list',
    });
  }

  private showRules(visible: boolean): void {
    this.boxRule.visible = visible;
  }
}
