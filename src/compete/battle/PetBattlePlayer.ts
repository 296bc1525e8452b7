import { clock } from '#engine';
import type { BattlePetObj, Force } from './BattlePetObj';
import type { AttackAction, Battle, BattleAction, LevelUpAction } from './wire';

/** The parts of the replay's page that follow the battle. */
export interface Battlefield {
  readonly dogs: Readonly<Record<Force, readonly BattlePetObj[]>>;
  showTurn(action: BattleAction, index: number): void;
  showHp(dog: BattlePetObj, slot: number): void;
  shake(): void;
}

/** What runs at the end of a battle, or when it is to start over. */
export interface Outcome {
  ended(): void;
  restart(): void;
}

const AFTER_ATTACK = 100;
const AFTER_LEVEL_UP = 1;

/** Plays the actions of a battle one after the other. */
export class PetBattlePlayer {
  isPaused = false;
  /** Whether the watch button does anything. It doesn't between a pause and the end of the action on the screen. */
  isWatchable = false;
  private index = 0;
  /** Why no further action is played. */
  private stopped: 'skipped' | 'restarting' | 'ended' | null = null;

  constructor(
    private readonly battle: Battle,
    private readonly field: Battlefield,
    private readonly outcome: Outcome,
    private readonly page: object,
  ) {}

  get dogs(): Battlefield['dogs'] {
    return this.field.dogs;
  }

  get hasEnded(): boolean {
    return this.stopped === 'ended';
  }

  /** Starts the battle, or goes on after a pause. */
  play(): void {
    this.isWatchable = true;
    this.isPaused = false;
    this.step();
  }

  /** Takes effect after the action on the screen. */
  pause(): void {
    this.isPaused = true;
    this.isWatchable = false;
  }

  skip(): void {
    if (this.stopped) return;
    this.stopped = 'skipped';
    this.isWatchable = false;
    this.step();
  }

  /** Starts over after the action on the screen, or at once during a pause. */
  replay(): void {
    if (!this.isWatchable || this.stopped) return;
    this.stopped = 'restarting';
    if (this.isPaused) this.step();
  }

  private step(): void {
    const { battle_sequence } = this.battle;
    if (this.stopped === 'ended') return;
    if (this.stopped === 'restarting') {
      this.stopped = 'ended';
      return this.outcome.restart();
    }
    const action = battle_sequence[this.index];
    const isLast = this.index + 1 >= battle_sequence.length;
    if (this.stopped || isLast || !action || action.action_type === 'finish') {
      this.stopped = 'ended';
      this.isWatchable = false;
      return this.outcome.ended();
    }
    this.isWatchable = true;
    if (this.isPaused) return;
    this.field.showTurn(action, this.index++);
    if (action.action_type === 'attack') this.attack(action);
    else this.levelUp(action);
  }

  private attack({ attacker, defender }: AttackAction): void {
    const [own, enemy] = this.sidesOf(attacker.player_id);
    const [actor, target] = [own[attacker.index]!, enemy[defender.index]!];
    const isSameTrait = actor.info.tag === target.info.tag;
    const landed = () => {
      actor.loseHp(attacker.delta_hp);
      target.loseHp(defender.delta_hp);
      this.field.showHp(actor, attacker.index);
      this.field.showHp(target, defender.index);
      target.takeHit(isSameTrait);
      if (isSameTrait) this.field.shake();
    };
    actor.shine(isSameTrait, () => actor.attack(target, landed, () => this.next(AFTER_ATTACK)));
    target.shine(isSameTrait);
    actor.strikeLightning(target);
  }

  private levelUp({ attacker, ext }: LevelUpAction): void {
    this.sidesOf(attacker.player_id)[0][attacker.index]!.raiseLevel(ext?.add_level ?? 0);
    this.next(AFTER_LEVEL_UP);
  }

  private next(delay: number): void {
    clock.once(delay, this.page, () => this.step());
  }

  /** The dogs of the acting player, then those of the other. */
  private sidesOf(playerId: string): [own: readonly BattlePetObj[], enemy: readonly BattlePetObj[]] {
    const { attacker, defender } = this.field.dogs;
    return playerId === this.battle.attack_info.player_id ? [attacker, defender] : [defender, attacker];
  }
}
