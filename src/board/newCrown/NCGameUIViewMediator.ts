import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { BIG_REWARD_TYPE_LIST } from '../rewards/eventItems';
import { CoinBoardMediator } from '../wheel/CoinBoardMediator';
import { StrengthOffers } from '../wheel/StrengthOffers';
import { knifeOr, useCrownStyle } from '../wheel/wheelLook';
import { ncrownLevelInfo } from './levelInfo';
import { NewCrownMgr } from './NewCrownMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Resumes the level board's automatic throwing after `STOP_AUTO_SHOOT`. */
    RESUME_AUTO_SHOOT: void;
  }
}

const EVENTS = [...BIG_REWARD_TYPE_LIST, T.SHARE_COIN];

/** Drives the level board. It keeps throwing, from turn to turn, while a finger is down or the auto button is on. */
export class NCGameUIViewMediator extends CoinBoardMediator {
  static override readonly NAME = 'NCGameUIViewMediator';

  /**
   * Thousand gold stays in the bag where purchases aren't possible, and a fate link while another runs or if the player
   * closes its offer. They come again on the next visit, not after every turn.
   */
  protected readonly bagItems = {
    onEntry: [...EVENTS, T.FATE_LINK_TRIGGER, T.THOUSAND_COIN],
    betweenTurns: EVENTS,
  };
  /** Once the day's ads are used up, this board goes on to the other offers at once. */
  protected readonly offers = new StrengthOffers(true);
  private isViewTouching = false;
  private isAutoShootBtnOpening = false;
  /** Automatic throwing was stopped from outside. It stays so until it is resumed or the player acts. */
  private isPaused = false;

  protected override handlers(): NotificationHandlers {
    return {
      ...super.handlers(),
      STOP_AUTO_SHOOT: () => this.stopAutoShoot(),
      RESUME_AUTO_SHOOT: () => this.checkAutoShoot(),
      PLATFORM_ON_SHOW: () => this.checkAutoShoot(),
      DO_AUTH_SUCCESS: () => this.keepThrowing(),
    };
  }

  override init(): void {
    super.init();
    useCrownStyle(this.view, knifeOr('main/img_kinfe.png'));
    this.view.on('EVENT_KNIFE_READY', this, this.keepThrowing);
  }

  onMouseDown(): void {
    this.isViewTouching = true;
    this.checkAutoShoot();
  }

  override onMouseUp(): void {
    this.isViewTouching = false;
    if (!this.isAutomatic) this.throwLoop.stop();
  }

  setAutoShootBtn(on: boolean): void {
    this.isAutoShootBtnOpening = on;
  }

  /** Starts or stops throwing, according to the finger and the auto button. */
  checkAutoShoot(): void {
    this.isPaused = false;
    this.keepThrowing();
  }

  override stopAutoShoot(): void {
    this.isViewTouching = false;
    this.isPaused = true;
    super.stopAutoShoot();
  }

  protected override get rule(): string {
    return ncrownLevelInfo().rule;
  }

  protected queryCurInfo(): void {
    notify('QUERY_NCROWN_GAME_INFO');
  }

  protected commitInfo(isFinish: boolean): void {
    notify('COMMIT_NCROWN_INFO', isFinish);
  }

  private get isAutomatic(): boolean {
    return this.isAutoShootBtnOpening && NewCrownMgr.getInstance().autoShootIsOpen();
  }

  private keepThrowing(): void {
    const { throwLoop } = this;
    const isWanted = !this.isPaused && (this.isViewTouching || this.isAutomatic);
    // If no knife is ready, the next one restarts the loop.
    if (!isWanted || !(throwLoop.isRunning || throwLoop.start())) throwLoop.stop();
  }
}
