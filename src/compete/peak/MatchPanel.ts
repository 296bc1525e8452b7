/*
 * Shows the player's match: the stage's title, the countdown, the two contestants and the buttons
 * for the teams. `show` looks for the player among the places of the stage and takes the sibling
 * place as the opponent's. It also keeps the opponent's id for the button that asks for the last
 * teams, so that button depends on an earlier `show`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { FIGHT_FOR_FINAL, FIGHT_FOR_LAST, FIGHT_FOR_TITLE, FIGHTS_BEGIN_IN } from '#config/TextId';
import { playerId } from '#core/playerChange';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import type * as ui from '#ui/pages';
import { getHourMinuteSecondText } from '#util/time/durations';
import { countDown } from '../arena/seasonTime';
import { PeakArenaState as Stage } from './enums';
import { queryLastTeams } from './records/requests';
import { placesOf, playersLeft, siblingOf } from './rules';
import { showContestant } from './showContestant';
import { queryPeakTeams } from './teamRequests';
import type { BracketPlace, PeakOpponentInfo } from './wire';

const THROTTLE = 500;

/** The player's match in the current stage of the knockout. */
export class MatchPanel {
  private opponent = '';
  private readonly box;

  constructor(page: ui.game.dogBattle.PeakRankUI) {
    this.box = page.boxJinji;
    const action = this.box.getChildByName('box01');
    const [teams, lastTeams] = [action.getChildByName('btnDone'), this.box.getChildByName('btnDone')];
    bindBadge(action.getChildByName('img_red'), RedPointType.PEAK_ARENA_DEFENSE);
    teams.onClick(page, () => queryPeakTeams(teams), { throttle: THROTTLE });
    // Reads `opponent` on the tap, so the button, bound once, follows each new match.
    lastTeams.onClick(page, () => queryLastTeams(this.opponent, lastTeams), { throttle: THROTTLE });
  }

  show(stage: Stage, bracket: readonly BracketPlace[], { state_end_time }: PeakOpponentInfo): void {
    const { box } = this;
    const left = playersLeft(stage);
    // When `playersLeft` gives 0, the former title stays; without the check it would be built from
    // 0 / 2 = 0.
    if (left > 0) box.getChildByName('labelName').text = titleOf(stage);
    const time = box.getChildByName('box01').getChildByName('labelName');
    countDown(time, state_end_time, FIGHTS_BEGIN_IN, getHourMinuteSecondText);
    const place = placesOf(stage).find((place) => bracket[place]?.player_id === playerId());
    // A player who holds none of the stage's places still gets the title and the countdown; the
    // two contestants stay as last drawn.
    if (place === undefined) return;
    const [own, opponent] = [bracket[place]!, bracket[siblingOf(place)]!];
    this.opponent = opponent.player_id ?? '';
    showContestant(box.getChildByName('boxPlayer01'), own);
    showContestant(box.getChildByName('boxPlayer02'), opponent);
  }
}

function titleOf(stage: Stage): string {
  if (stage === Stage.TOP2) return GameLanguage.getTextById(FIGHT_FOR_TITLE);
  if (stage === Stage.TOP4) return GameLanguage.getTextById(FIGHT_FOR_FINAL);
  // Half of those left get through: with 16 players, the title names 8.
  return GameLanguage.getFormatTextByTextID(FIGHT_FOR_LAST, { num: playersLeft(stage) / 2 });
}
