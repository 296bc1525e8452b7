/*
 * Shows the current season's standing and keeps it up to date while the page is open. It doesn't
 * request anything directly: it sends `QUERY_TOURNAMENT_INFO`, and the reply arrives as
 * `UPDATE_GOLD_TOURNAMENT`, which redraws the texts, the countdown and the list. Badges take a
 * separate path, from `goldTournamentMgr` through `checkRedPoint`.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { LEVELS_THIS_SEASON, NO_REWARD_TIER_YET, REWARD_TIER_NOW } from '#config/TextId';
import { getTextById } from '#config/texts';
import { getDayHourMinText } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { percentBehind } from '#util/text/percentBehind';
import { renderText } from '#util/text/renderText';
import { goldTournamentMgr } from './GoldTournamentMgr';
import type { GoldTournamentStanding, TopPlayer } from './wire';

const SECOND = 1000;

/** The gold tournament: how the player stands in this season, and the ten best. */
export class GoldTournamentView extends ui.game.main.goldChallengeUI {
  /**
   * Field initialisers run as soon as the base constructor returns, so `labTime` and `listRank`
   * must exist by then.
   */
  private readonly season = new CountdownRenderer(this.labTime);
  private readonly topTen = this.listRank.onRender(this, (row, player: TopPlayer, rank) =>
    showRankedRow(row, { ...player, name: player.user_name, rank }, player.main_level),
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnReward.onClick(this, this.onBtnRewardClick);
    this.btnDog.onClick(this, () => notify('SHOW_SUMMON_DOG'));
    this.btnDog.visible = PlayerProxy.getCurPlayerProxy().views.viewShouldShow('summon_dog');
    listen(this, {
      UPDATE_GOLD_TOURNAMENT: (standing) => this.updateTournament(standing),
      UPDATE_GOLDTOURNAMENT_REDPOINT: () => this.checkRedPoint(),
      RESYNC_PLAYER: () => notify('QUERY_TOURNAMENT_INFO'),
    });
    // Badges set before the page opened sent their notification too early for the listener above,
    // so they are read once here.
    this.checkRedPoint();
    // Cancels only the common badge; the one for `REWARD` stays until its button is tapped.
    notify('CANCEL_RED_POINT', RedPointType.GOLD_TOURNAMENT);
  }

  private updateTournament(standing: GoldTournamentStanding): void {
    const { user_main_level, user_top_percentage, cur_reward_level, cur_round_remain } = standing;
    const write = (name: 'labText01' | 'labTitle' | 'labPer', text: string) => {
      this.boxInfo.getChildByName(name).text = text;
    };
    // A player without a passed level gets a level one past the table's end, such as 9 with eight
    // rows, so the lookup fails and the other text is chosen.
    const hasTier = getGeneralConfig('crown/tournament_reward')?.[cur_reward_level] !== undefined;
    write('labText01', renderText(getTextById(LEVELS_THIS_SEASON), { num: user_main_level }));
    // The server sends the share of players ahead, while the caption speaks of those overtaken.
    write('labTitle', percentBehind(user_top_percentage));
    write(
      'labPer',
      renderText(getTextById(hasTier ? REWARD_TIER_NOW : NO_REWARD_TIER_YET), { num: cur_reward_level }),
    );
    // The remaining seconds become a point in server time: 3600 left means `Now()` + 3,600,000 ms.
    // The second argument asks for a new standing, whose reply sets the countdown again.
    this.season.refreshAt(
      Now() + cur_round_remain * SECOND,
      () => notify('QUERY_TOURNAMENT_INFO'),
      (label, left) => {
        if (label) label.text = getDayHourMinText(left / SECOND);
      },
    );
    this.topTen.array = standing.top_ten_user_list;
    this.boxNothing.visible = standing.top_ten_user_list.length === 0;
  }

  private onBtnRewardClick(): void {
    notify('SHOW_GOLD_TOURNAMENT_REWARD');
    // This also notifies, which brings `checkRedPoint` back to hide the badge on the button.
    goldTournamentMgr().setRedPointVisible('REWARD', false);
  }

  private checkRedPoint(): void {
    this.btnDog.getChildByName('imgRed').visible = goldTournamentMgr().getRedPointVisible('SUMMON');
    this.btnReward.getChildByName('imgRed').visible = goldTournamentMgr().getRedPointVisible('REWARD');
  }
}
