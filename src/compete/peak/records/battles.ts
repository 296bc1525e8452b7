/*
 * Fills battle rows and starts replays for both the match's page and the result page. Sides are
 * arranged by who won the match, not by who attacked, so the winner stays on the left in all its
 * battles. `watchBattle` and the result page form a loop: a replay ends in the result, from which
 * the same battle can be replayed.
 */
import { GameLanguage } from '#config/GameLanguage';
import { BATTLE_NUMBER, FIGHT_LOST, FIGHT_WON, type TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { showDogTile } from '#dogs/widgets';
import type { Label, PartOf, RowOf } from '#engine';
import { CharColorRender } from '#ui/CharColorRender';
import type * as ui from '#ui/pages';
import { BattleMode } from '../../battle/enums';
import type { BattleSide, Fighter } from '../../battle/wire';
import type { PeakMatch } from '../wire';

type BattleRow = RowOf<ui.game.dogBattle.PeakFightRecordingUI['listDog']>;

const WON = { color: '#99f37e', strokeColor: '#30720f' };
const LOST = { color: '#ff8b7f', strokeColor: '#850e0e' };

/**
 * `won` replaces the winning text alone; a loss reads `FIGHT_LOST` whatever is passed.
 */
export function showWon(label: Label, isWon: boolean, won: TextId = FIGHT_WON): void {
  Object.assign(label, { text: getTextById(isWon ? won : FIGHT_LOST) }, isWon ? WON : LOST);
}

/** Fills a `battleRow` with the battle number `round` of a match, from 1. The winner of the match is on the left. */
export function showBattle(row: BattleRow, match: PeakMatch, round: number): void {
  // Battles are numbered from 1 and stored from 0, so round 2 reads index 1. A round outside the
  // list fails on the next line.
  const battle = match.process_list[round - 1]!;
  const isWon = battle.winner_player_id === match.winner_player_id;
  showWon(row.getChildByName('labLeft'), isWon);
  showWon(row.getChildByName('labRight'), !isWon);
  row.getChildByName('labelName').text = GameLanguage.getFormatTextByTextID(BATTLE_NUMBER, { num: round });
  const sides = [battle.after_attack_info, battle.after_defense_info] as const;
  // The attacker is looked up in this battle, and the sides swap when that is not the match's
  // winner. `toReversed` makes a copy, which a readonly tuple needs.
  const [left, right] = battle.attack_info.player_id === match.winner_player_id ? sides : sides.toReversed();
  showDogs(row.getChildByName('listDogMe'), left!);
  showDogs(row.getChildByName('listDogEnemy'), right!);
}

/** Replays a battle of a match, and then shows its result over the replay. */
export function watchBattle(result: PeakMatch, round: number): void {
  const { attack_player_info, defense_player_info, process_list } = result;
  notify('PLAY_BATTLE', {
    src: `see_record_${BattleMode.WHEEL_BATTLE}`,
    attack_player_info,
    defense_player_info,
    video_data: process_list[round - 1]!,
    round,
    // Passes on the same match and round, so the result page can start this replay again.
    callback: () => notify('SHOW_PEAK_RANK_RESULT', { result, round }),
  });
}

/** Traits that dogs of the same side share have a colour. */
function showDogs(list: PartOf<BattleRow, 'listDogMe'>, { fight_list }: BattleSide): void {
  // The dogs are copied, so setting `level` to 0 leaves the match's record as it was for later
  // replays. The same copies go to `genColor` and then to the list, so the colouring has to come
  // before the drawing.
  const dogs = fight_list.map((dog) => ({ ...dog, level: 0 }));
  CharColorRender.getInstance().genColor(dogs);
  list.onRender(list, (cell, dog: Fighter) => showDogTile(cell.getChildByName('boxHead'), dog)).array = dogs;
}
