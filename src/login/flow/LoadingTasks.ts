import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock, FRAME_MS } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { loginChannel } from '#net/LoginChannel';
import { sameNames } from '#util/sameNames';
import type { LoginScene } from '../LoginScene';
import { Step } from './Step';

export const LOADING_BAR_TASK = sameNames(
  'LOAD_GAME_CONF',
  'LOAD_GAME_DATA',
  'LOAD_UI_LAYOUT',
  'LOAD_GAME_RES',
);
export type LoadingTask = keyof typeof LOADING_BAR_TASK;

interface Task {
  /** The task's share of the bar. */
  taskPercent: number;
  taskProgress: number;
  /** The caption while it runs. */
  desc: TextId;
}

/** How far the bar goes while the tasks still run. */
const VIRTUAL_MAX_VALUE = 0.95;
/** The progress per frame, and the fraction of the remainder used near the end. */
const VIRTUAL_STEP = 0.0065;
const VIRTUAL_EASE = 0.02;

/**
 * Combines several tasks into one loading bar. The bar keeps moving between progress reports, and never lags behind
 * them.
 */
export class LoadingTasks extends Step {
  private readonly tasks: { readonly [T in LoadingTask]?: Task } = {
    LOAD_GAME_CONF: { taskPercent: 5, taskProgress: 0, desc: 101533 },
    LOAD_UI_LAYOUT: { taskPercent: 45, taskProgress: 0, desc: 101534 },
    LOAD_GAME_RES: { taskPercent: 50, taskProgress: 0, desc: 101535 },
  };
  private _virtualLoadingValue = 0;
  private _startLoadTime = 0;

  constructor(
    owner: object,
    private readonly scene: LoginScene,
  ) {
    super(owner);
  }

  /** Shows the empty bar. Tasks that have already finished count immediately. */
  startUpdateLoadingBar(): void {
    const { scene } = this;
    scene.showLoadingBar();
    scene.resetLoadingBar();
    // Slow devices make up for the frames that they miss.
    clock.loopAll(FRAME_MS, scene, scene.doProgress);
    clock.frameLoop(1, scene, scene.loadingItemAnimate);
    this._virtualLoadingValue = 0;
    clock.loopAll(FRAME_MS, this, this.virtualLoadingProgress);
    this._startLoadTime = Now();
  }

  showLoadingState(task: LoadingTask): void {
    const { desc } = this.tasks[task] ?? {};
    if (desc) this.scene.setLoadingTips(GameLanguage.getTextById(desc));
  }

  loadingBarTaskUpdate(name: LoadingTask, progress: number): void {
    const task = this.tasks[name];
    if (!task) return;
    task.taskProgress = progress;
    GameLogger.LogInfo(`loadingBarTaskUpdate task:${name}   progress:${progress}`, 'loadingBarTask');
    let whole = 0;
    for (const { taskPercent, taskProgress } of Object.values(this.tasks))
      whole += taskPercent * taskProgress;
    if (whole / 100 > this._virtualLoadingValue) this.scene.updateLoadingBar(whole / 100);
  }

  stopVirtualProgress(): void {
    clock.clear(this, this.virtualLoadingProgress);
  }

  /** Stops the bar. */
  stopUpdateLoading(): void {
    const { scene } = this;
    clock.clear(scene, scene.doProgress);
    clock.clear(scene, scene.loadingItemAnimate);
    this.stopVirtualProgress();
    const record = {
      user_id: playerId(),
      time_cost: (Now() - this._startLoadTime) / 1000,
      device_info: loginChannel().getPlatformSystemInfo(),
      channel: loginChannel().getChannelAlias(),
    };
    GameLogger.LogInfo(JSON.stringify(record), 'loading');
  }

  /** Runs every frame, so that the bar moves smoothly. */
  private virtualLoadingProgress(): void {
    const left = VIRTUAL_MAX_VALUE - this._virtualLoadingValue;
    this._virtualLoadingValue += Math.min(VIRTUAL_STEP, left * VIRTUAL_EASE);
    this.scene.loadingValue = Math.max(this.scene.loadingValue, this._virtualLoadingValue);
  }
}
