import type { Button, Label, Node } from '#engine';
import type * as ui from '#ui/pages';
import { twoDigits } from '#util/time/durations';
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
/** The positions that a match leads to. */
const DECIDED = 7;
const THROTTLE = 500;

/** Draws a part of the bracket: 15 places, level by level. */
export class BracketPanel {
  private places: readonly ShownPlace[] = [];

  constructor(private readonly box: ui.game.dogBattle.PeakRankUI['boxSchedule']) {
    for (let position = 0; position < DECIDED; position++) {
      const button = this.part<Button>('boxWatch', 'btnWatch', position);
      const watch = () => seePeakRecord(this.places[position]!.record_id!, button);
      button.onClick(box, watch, { throttle: THROTTLE });
    }
  }

  /** `bet` is the number of the place that the player has bet on. */
  draw(places: readonly ShownPlace[], bet?: number): void {
    this.places = places;
    const winners = winnersOf(places);
    for (const [position, { index, player_id, ...player }] of places.entries()) {
      const box = this.part('boxPlayers', 'boxPlayer', position);
      const seat = this.part('boxPlaces', 'place', position);
      box.visible = player_id !== undefined;
      seat.visible = !box.visible;
      seat.getChildByName<Label>('label')!.text = levelOf(index);
      if (position > 0) {
        const next = places[Math.floor((position - 1) / 2)]!;
        this.part('boxLine', 'line', position).visible = box.visible && next.player_id === player_id;
      }
      if (position < DECIDED)
        this.part('boxWatch', 'btnWatch', position).visible = player.record_id !== undefined;
      if (player_id === undefined) continue;
      showContestant(box, { ...player, player_id });
      box.gray = !winners.has(player_id);
      box.getChildByName('imgBet')!.visible = index === bet;
    }
  }

  private part<T extends Node>(
    group: 'boxWatch' | 'boxPlayers' | 'boxPlaces' | 'boxLine',
    name: string,
    position: number,
  ): T {
    return (this.box.getChildByName(group) as Node).getChildByName<T>(name + twoDigits(position + 1))!;
  }
}

/** Those who are still in: the players of the last level that has been reached. */
function winnersOf(places: readonly ShownPlace[]): Set<string | undefined> {
  const level = LEVELS.find((start) => places[start]?.player_id !== undefined);
  return new Set(
    level === undefined ? [] : places.slice(level, 2 * level + 1).map(({ player_id }) => player_id),
  );
}
