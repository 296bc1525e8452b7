import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { GameLogger } from '#log/GameLogger';
import { GameUIStatus } from '../turn/enums';
import { BoardMediator } from '../wheel/BoardMediator';
import { useCrownStyle } from '../wheel/wheelLook';
import { crownLevelInfo } from './crownLevelInfo';
import { type ChallengeCommitted, ChallengeResult } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The crown challenge's countdown has ended. */
    EVENT_START_GAME: void;
    /** A level was passed, and other players may have been overtaken. */
    EVENT_SUPRESS_PLAYER: ChallengeCommitted;
    EVENT_END_GAME: ChallengeCommitted;
  }
}

/** Drives the crown challenge's board: one knife per press, without strength, coins or events. */
export class CrownGameUIViewMeditor extends BoardMediator {
  static override readonly NAME = 'CrownGameUIViewMeditor';

  private gameStart = false;

  protected override handlers(): NotificationHandlers {
    return {
      ...super.handlers(),
      EVENT_START_GAME: () => {
        this.gameStart = true;
      },
      EVENT_CROWNINFO_COMMIT_COMPELTE: (result) => this.committed(result),
    };
  }

  override init(): void {
    super.init();
    useCrownStyle(this.view, 'main/img_kinfe1.png');
    this.start();
  }

  onMouseDown(): void {
    if (this.gameStart) this.shoot();
  }

  protected override get rule(): string {
    return crownLevelInfo().rule;
  }

  protected queryCurInfo(): void {
    notify('QUERY_CROWN_GAME_INFO');
  }

  protected commitInfo(isFinish: boolean): void {
    notify('COMMIT_CROWN_INFO', isFinish);
  }

  private start(): void {
    this.view.changeStatus(GameUIStatus.PREPARE_NEW_TURN);
  }

  /** After the end, the board stays empty until the player starts a new challenge. */
  private committed(result: ChallengeCommitted): void {
    // Otherwise the turn was played on an earlier board.
    if (this.view.status !== GameUIStatus.GAME_TURN_END) return;
    if (result.ret === ChallengeResult.OVER) return notify('EVENT_END_GAME', result);
    if (result.ret === ChallengeResult.GOES_ON) notify('EVENT_SUPRESS_PLAYER', result);
    else GameLogger.LogError(`commit of the crown challenge: ${result.reason}`);
    this.start();
  }
}
