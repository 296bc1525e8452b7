import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, type Point } from '#engine';
import { sendGetProp } from '#player/buffs/requests';
import type { BuffProp } from '#player/buffs/wire';
import { ResManager } from '#res/ResManager';
import { type MediatorClass, VexaMediator } from '#scene/VexaMediator';
import * as ui from '#ui/pages';
import { ExtendViewFullScreenHit } from '#util/display/pages';
import { CrownGameUIViewMeditor } from '../crown/CrownGameUIViewMeditor';
import { EventItemCommand } from '../EventItemCommand';
import { NCGameUIViewMediator } from '../newCrown/NCGameUIViewMediator';
import { GameUIStatus, ShootItemType, TurntableItemType, WANFA } from '../turn/enums';
import type { HitScore } from '../turn/notifications';
import type { BoardMediator } from './BoardMediator';
import { GameUIViewMediator } from './GameUIViewMediator';
import { HitScores } from './HitScores';
import { Playfield } from './Playfield';
import type { RimItem } from './Turntable';
import { getShootItemResByType, knifeOr, WHEEL } from './wheelLook';

const F = ANI_FRAME_INTERVAL;
const KNIFE_Y = 1000;
const NEXT_KNIFE_MS = 50;

/** The board's mediator for each game mode. */
const WANFA_MEDIATOR_MAP: Record<WANFA, MediatorClass<GameUIView, BoardMediator>> = {
  [WANFA.MAINGAME]: GameUIViewMediator,
  [WANFA.CROWN]: CrownGameUIViewMeditor,
  [WANFA.NEW_CROWN]: NCGameUIViewMediator,
};

/**
 * The knife board. It plays one turn at a time on a wheel that its mediator configures, and emits events for hits. Hit
 * logic runs in fixed physics steps, so it behaves the same at every frame rate.
 */
export class GameUIView extends ui.game.main.GameUI {
  /** Set once the turn is configured. The turn starts on the first step after the previous wheel is gone. */
  prepareNewTurnEnd = false;
  /** Set when the turn is over. The wheel bursts on the next step. */
  gameTurnEnd = false;
  /** The collision radius of crowns and fruit. */
  itemRadius = ConstVal('KNIFE_COLLISION_RADIUS', 32);
  /** Knives that are still to be thrown. */
  canUseKnifes = 0;
  /** The game mode's mediator. */
  readonly mediator: BoardMediator;

  private state = GameUIStatus.WAITTING_START;
  /** The wheel has burst, and its commit hasn't been requested yet. */
  private isCommitDue = false;
  private wheel = { radius: WHEEL.radius, texture: '', rotateType: '', scaleX: 1, scaleY: 1 };
  private stuckKnives: number[] = [];
  private rimItems: RimItem[] = [];
  private readonly scores = new HitScores(this, { x: WHEEL.x, y: WHEEL.y + WHEEL.radius });
  readonly playfield = new Playfield(
    this,
    { x: WHEEL.x, y: KNIFE_Y },
    ResManager.getResDir(knifeOr('main/icon_kinfe1.png')),
  );

  constructor(mode = WANFA.MAINGAME) {
    super();
    ExtendViewFullScreenHit(this);
    this.playfield.world.on('beforeUpdate', this, this.step);
    this.mediator = VexaMediator.registerViewMediator<GameUIView, BoardMediator>(
      this,
      WANFA_MEDIATOR_MAP[mode],
    )!;
    EventItemCommand.register();
    sendGetProp('rotary_crown_gain');
  }

  override destroy(): void {
    if (!this.destroyed) EventItemCommand.remove();
    super.destroy();
  }

  get status(): GameUIStatus {
    return this.state;
  }

  /** Switches to a state and runs its entry actions. */
  changeStatus(status: GameUIStatus): void {
    if (status === this.state) return;
    this.state = status;
    if (status === GameUIStatus.IDLE) this.event('EVENT_KNIFE_READY');
    else if (status === GameUIStatus.PRE_NEW_KNIFE) this.playfield.knives.prepare(true);
    else if (status === GameUIStatus.PREPARE_NEW_TURN) this.qureStartInfo();
    else if (status === GameUIStatus.GAME_TURN_START) this.startPrepare();
    else if (status === GameUIStatus.GAME_TURN_END) this.turntableStartBomb();
  }

  // Configuring the next turn

  /** Starts with an empty wheel. `res` is a path under the resource root, and `rotateType` names a rotation rule. */
  setTurntableData(radius: number, res: string, rotateType: string, scaleX: number, scaleY: number): void {
    this.wheel = { radius, texture: ResManager.getResDir(res), rotateType, scaleX, scaleY };
    this.stuckKnives = [];
    this.rimItems = [];
  }

  /** Queues an item for the wheel, `angle` degrees clockwise from the top. */
  addPrepareTurntableItem(type: TurntableItemType, angle: number, kind = ShootItemType.CROWN): void {
    if (type === TurntableItemType.KNIFE) this.stuckKnives.push(angle);
    else if (type === TurntableItemType.AWARD && !this.rimItems.some((item) => item.angle === angle)) {
      this.rimItems.push({ angle, kind });
    }
  }

  /** Sets the texture of knives created from now on. */
  setKnifeTexturePath(path: string): void {
    this.playfield.knives.texture = path;
  }

  // Queries and actions

  getTurntablePos(): Point {
    return { x: WHEEL.x, y: WHEEL.y };
  }

  /** Throws the ready knife. Returns false if there is none. */
  shootKnife(): boolean {
    const { knives, world } = this.playfield;
    if (!knives.shoot(`knife_${this.canUseKnifes}`)) return false;
    this.canUseKnifes--;
    if (this.canUseKnifes > 0) world.after(NEXT_KNIFE_MS, this, this.doPrepareNewKnife);
    return true;
  }

  /** Whether no knife is in flight. */
  checkTurntable(): boolean {
    return this.playfield.knives.flying.size === 0;
  }

  addKnifeHitScore(score: HitScore): void {
    this.scores.add(score);
  }

  /** Replaces the unconfirmed coins with the scores of the hits that the server has saved. */
  restoreScores(scores: readonly HitScore[]): void {
    this.scores.restore(scores);
  }

  stopAddScore(): void {
    this.scores.stopAdding();
  }

  updateRotaryCrownGain({ prop_val }: BuffProp): void {
    this.scores.crownGain = prop_val;
  }

  /** Requests the commit of a burst wheel, once. Does nothing at any other time. */
  commitCurInfo(): void {
    if (!this.isCommitDue) return;
    this.isCommitDue = false;
    this.event('EVENT_COMMIT_INFO');
  }

  // The turn's life cycle

  /** Runs before the bodies move. */
  private step(ms: number, isLast: boolean): void {
    const { playfield } = this;
    playfield.wheel?.turn(ms);
    if (this.state === GameUIStatus.PRE_NEW_KNIFE && playfield.knives.rise(ms)) {
      this.changeStatus(GameUIStatus.IDLE);
    }
    if (this.prepareNewTurnEnd && isLast && !playfield.wheel) {
      this.prepareNewTurnEnd = false;
      this.changeStatus(GameUIStatus.GAME_TURN_START);
    }
    const isThrown = this.state === GameUIStatus.IDLE && this.canUseKnifes <= 0 && this.checkTurntable();
    if (this.gameTurnEnd || isThrown) {
      this.gameTurnEnd = false;
      this.changeStatus(GameUIStatus.GAME_TURN_END);
    }
  }

  private qureStartInfo(): void {
    this.playfield.clear();
    this.prepareNewTurnEnd = this.gameTurnEnd = false;
    this.event('EVENT_QUERY_INFO');
  }

  private startPrepare(): void {
    const { playfield } = this;
    const { world } = playfield;
    playfield.buildWheel({ ...this.wheel, pos: this.getTurntablePos() });
    notify('PLAY_EFFECT', 'ui_game_newdonut');
    world.after(2 * F, playfield.wheel!, () => this.loadWheel());
    world.after(10 * F, playfield.wheel!, () => this.changeStatus(GameUIStatus.IDLE));
  }

  private loadWheel(): void {
    const { playfield, itemRadius } = this;
    if (this.canUseKnifes > 0) playfield.knives.prepare(false);
    playfield.loadWheel({
      knives: this.stuckKnives,
      items: this.rimItems,
      itemRadius,
      imageOf: getShootItemResByType,
    });
  }

  private doPrepareNewKnife(): void {
    if (this.state === GameUIStatus.IDLE) this.changeStatus(GameUIStatus.PRE_NEW_KNIFE);
  }

  private turntableStartBomb(): void {
    this.isCommitDue = true;
    this.event('EVENT_TURNTABLE_BOMB');
    this.playfield.burst(4 * F, !this.mediator.hasFailed);
    this.playfield.world.after(5 * F, this, this.commitCurInfo);
  }
}
