import { RESOURCES_MISSING } from '#config/TextId';
import { clock, host } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { type Feature, installFeatures } from '#scene/Feature';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';

const TIMEOUT_MS = 60_000;

/** Downloads and installs the features that are needed only after login, while the player signs in. */
export class GameCode extends Step {
  /** Fetches the features. Null once they are installed, and where they are imported statically. */
  static source: (() => Promise<readonly Feature[]>) | null = null;
  private static download: Promise<void> | null = null;

  constructor(
    owner: object,
    private readonly ready: () => void,
  ) {
    super(owner);
  }

  /** Calls `ready` once the features are installed, or offers a retry. A second call replaces the first. */
  require(): void {
    if (!GameCode.source) return this.ready();
    clock.timeout(TIMEOUT_MS, this, this.offerRetry);
    GameCode.startDownload();
    void GameCode.download?.then(() => clock.callLater(this, this.downloadEnded));
  }

  /** Starts the download unless it is running or done. */
  static startDownload(): void {
    GameCode.download ??= GameCode.source ? GameCode.install(GameCode.source()) : null;
  }

  private static async install(features: Promise<readonly Feature[]>): Promise<void> {
    try {
      installFeatures(await features);
      GameCode.source = null;
    } catch (error) {
      GameLogger.LogError(`the game's code can't be installed: ${error}`);
    }
    GameCode.download = null;
  }

  private downloadEnded(): void {
    clock.clear(this, this.offerRetry);
    if (GameCode.source) this.offerRetry();
    else this.ready();
  }

  /** Restarts where possible: browsers cache a failed import, and a new release may have replaced the file. */
  private offerRetry(): void {
    showRetryPrompt(RESOURCES_MISSING, 'game_code_missing', this, host.restart ?? this.require);
  }
}
