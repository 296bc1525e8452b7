import type { Box, Image, Label, Node } from '#engine';
import * as ui from '#ui/pages';
import { twoDigits } from '#util/time/durations';
import { GroupStrip } from './GroupStrip';
import { seePeakRecord } from './records/requests';
import { levelOf } from './rules';
import { showContestant } from './showContestant';
import type { BracketPlace } from './wire';

/** A place with its number in the whole bracket. */
export interface ShownPlace extends BracketPlace {
  index: number;
}

/** The positions at which each level of a part begins. */
const LEVELS = [0, 1, 3, 7];
/** The ways of those who have moved on, and the others. */
const [GOLD, DIM] = ['#ffd54a', '#8f7fd0'];
const THROTTLE = 500;

/** A part of the bracket: 15 places, level by level. */
export class BracketView extends ui.game.dogBattle.PeakBracketUI {
  readonly strip: GroupStrip;
  private places: readonly ShownPlace[] = [];

  /** `groupChanged` runs when the player chooses another group. */
  constructor(groupChanged: () => void) {
    super();
    this.strip = new GroupStrip(this.boxGroups, groupChanged);
    this.shine.play(0, true);
    for (const [position, button] of this.boxWatch.children.entries()) {
      const watch = () => seePeakRecord(this.places[position]!.record_id!, button);
      button.onClick(this, watch, { throttle: THROTTLE });
    }
  }

  /** `bet` is the number of the place that the player has bet on. */
  draw(places: readonly ShownPlace[], bet?: number): void {
    this.places = places;
    const winners = winnersOf(places);
    for (const [position, { index, player_id, ...player }] of places.entries()) {
      const box = part(this.boxPlayers, 'boxPlayer', position);
      const seat = part(this.boxPlaces, 'place', position);
      box.visible = player_id !== undefined;
      seat.visible = !box.visible;
      seat.getChildByName<Label>('label')!.text = levelOf(index);
      if (position > 0) {
        const next = places[Math.floor((position - 1) / 2)]!;
        lightWay(part(this.boxLine, 'line', position), box.visible && next.player_id === player_id);
      }
      const watch = this.boxWatch.getChildAt(position);
      if (watch) watch.visible = player.record_id !== undefined;
      if (player_id === undefined) continue;
      showContestant(box, { ...player, player_id });
      box.gray = !winners.has(player_id);
      box.getChildByName('imgBet')!.visible = index === bet;
    }
  }
}

function part(group: Box, name: string, position: number): Node {
  return group.getChildByName(name + twoDigits(position + 1))!;
}

/** The way of a winner lies over that of the loser. */
function lightWay(way: Node, isWon: boolean): void {
  way.zOrder = isWon ? 1 : 0;
  for (const piece of way.children) (piece as Image).tint = isWon ? GOLD : DIM;
}

/** Those who are still in: the players of the last level that has been reached. */
function winnersOf(places: readonly ShownPlace[]): Set<string | undefined> {
  const level = LEVELS.find((start) => places[start]?.player_id !== undefined);
  return new Set(
    level === undefined ? [] : places.slice(level, 2 * level + 1).map(({ player_id }) => player_id),
  );
}
