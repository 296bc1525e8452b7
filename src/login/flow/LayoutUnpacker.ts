import { ConfProxy } from '#config/ConfProxy';
import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { loginChannel } from '#net/LoginChannel';
import { sendTestLog } from '#net/serviceRequests';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { inflateInParts } from '#util/crypt/inflate';
import { Step } from './Step';

/** The interval between steps, so that no frame runs more than one. */
const STEP_MS = 350;
/** Low-end devices pause before the first step and after the largest ones, to allow garbage collection. */
const REST_MS = 2000;

/** The steps from packed text to ASCII JSON. Each result replaces the previous one. */
const STEPS: readonly ((data: never) => Iterator<void, unknown>)[] = [
  atOnce((text: string) => CryptUtils.atob(text)),
  atOnce((characters: string) => Array.from(characters, (character) => character.charCodeAt(0))),
  atOnce((codes: number[]) => Uint8Array.from(codes)),
  inflateInParts,
  atOnce((bytes: Uint8Array) => CryptUtils.smallerHandleCodePoints(bytes)),
];
const INFLATE = 3;

/** Unpacks the layout file over several frames. */
export class LayoutUnpacker extends Step {
  private data: unknown = null;
  private uncomressState = 0;

  /** `done` gets the text, or null when the file is damaged. */
  constructor(
    owner: object,
    private readonly done: (text: string | null) => void,
  ) {
    super(owner);
  }

  start(text: string): void {
    this.data = text;
    this.uncomressState = 0;
    clock.clear(this, this.runStep);
    releaseConfMemory();
    this.goOn(checkPerformanceLevelLow());
  }

  private doUncompressUILayout(): void {
    const state = this.uncomressState++;
    GameLogger.LogInfo('doUncompressUILayout', 'login');
    this.runStep(state, STEPS[state]!(this.data as never));
  }

  /** Runs a step up to its next pause, and the rest in later frames. */
  private runStep(state: number, step: Iterator<void, unknown>): void {
    try {
      const { done, value } = step.next();
      if (!done) return clock.frameOnce(1, this, this.runStep, state, step);
      this.data = value;
    } catch {
      GameLogger.LogError(`doUncompressUILayout failed, uncompressState:${state}`);
      this.data = null;
      return this.finish();
    }
    sendTestLog(`unpress ui step ${state}`);
    const isLow = checkPerformanceLevelLow();
    if (this.uncomressState < STEPS.length) return this.goOn(isLow && state === INFLATE);
    loginChannel().triggerGC();
    if (!isLow) return this.finish();
    sendTestLog('start gc before parse');
    clock.once(REST_MS, this, this.finish);
  }

  private goOn(rests: boolean): void {
    if (rests) loginChannel().triggerGC();
    clock.once(rests ? REST_MS : STEP_MS, this, this.doUncompressUILayout);
  }

  private finish(): void {
    const { data } = this;
    this.data = null;
    this.done(data as string | null);
  }
}

/** A step without pauses. */
function atOnce<T>(convert: (data: T) => unknown): (data: T) => Iterator<void, unknown> {
  return (data) => ({ next: () => ({ done: true, value: convert(data) }) });
}

/**
 * Frees memory for the unpacked text, the largest allocation at start-up. Evicted tables are reloaded from storage on
 * demand.
 */
function releaseConfMemory(): void {
  const conf = ConfProxy.getCurConfProxy();
  const isStored = loginChannel().getConfType() !== GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  if (!conf || !isStored || conf.getConfigCnt() <= conf.minConfigCnt) return;
  conf.minConfigTable();
  loginChannel().triggerGC();
  GameLogger.Log('trigger GC before uilayout unzip');
}
