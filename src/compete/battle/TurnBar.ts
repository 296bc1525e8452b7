/*
 * Marks the acting side and adds one numbered, coloured segment to a track for each attack. The
 * constructor counts the attacks once to fix the segments' width; `show` then places each by its
 * index in the sequence, which works only while all level-ups come before the first attack.
 */
import { type Box, Image, Label } from '#engine';
import { ResManager } from '#res/ResManager';
import { textStyles } from '#ui/kit/texts';
import type { Battle, BattleAction } from './wire';

const RIM = 4;

/** Shows whose turn it is, and fills with the colours of the sides that have acted. */
export class TurnBar {
  private readonly turns: number;
  private readonly levelUps: number;

  constructor(
    private readonly box: Box,
    private readonly battle: Battle,
  ) {
    const { battle_sequence } = battle;
    this.levelUps = battle_sequence.filter(({ action_type }) => action_type === 'levelUp').length;
    // The 1 is the closing "finish". With 2 level-ups, 10 attacks and a finish, 13 - 2 - 1 gives
    // 10 segments.
    this.turns = battle_sequence.length - this.levelUps - 1;
  }

  show(action: BattleAction, index: number): void {
    if (action.action_type === 'finish') return;
    const isBlue = action.attacker.player_id === this.battle.attack_info.player_id;
    this.box.getChildByName('blueTurn')!.visible = isBlue;
    this.box.getChildByName('redTurn')!.visible = !isBlue;
    // With 2 level-ups, the first attack has index 2 and becomes turn 0.
    if (action.action_type === 'attack') this.addTurn(index - this.levelUps, isBlue);
  }

  private addTurn(turn: number, isBlue: boolean): void {
    const track = this.box.getChildAt(1)!;
    const width = (track.width - 2 * RIM) / this.turns;
    const height = track.height - 2 * RIM;
    // The anchors make this the segment's centre. On a track 408 wide with 10 turns, a segment is
    // 40 wide: turn 0 is centred at 24 and turn 9 at 384, so the last ends at 404, just inside the
    // rim.
    const place = { x: RIM + width * (turn + 0.5), y: RIM + height / 2, anchorX: 0.5, anchorY: 0.5 };
    const segment = new Image(ResManager.getResDir(`dogBattle/pro_jindu_0${isBlue ? 2 : 1}.png`));
    Object.assign(track.addChild(segment), place, { width, height, sizeGrid: '0,9,0,9' });
    const number = new Label(String(turn + 1));
    Object.assign(track.addChild(number), { ...textStyles.number, fontSize: 20, stroke: 4, ...place });
  }
}
