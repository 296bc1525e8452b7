import { GameLanguage } from '#config/GameLanguage';
import { DOWNLOAD_RETRY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';

const RETRY_MS = 3000;

/** Repeats a download that the game can't go on without. Meanwhile the waiting indicator explains the delay. */
export class DownloadRetry<O extends object> {
  private isWaiting = false;

  constructor(
    private readonly owner: O,
    private readonly download: (this: O) => void,
  ) {}

  /** Takes the result of each attempt, and returns it. A failure schedules the next attempt. */
  check(ok: boolean): boolean {
    if (ok) {
      clock.clear(this.owner, this.download);
      if (this.isWaiting) notify('STOP_TIP_LOADING');
    } else {
      notify('START_TIP_RETRYING', GameLanguage.getTextById(DOWNLOAD_RETRY));
      clock.once(RETRY_MS, this.owner, this.download);
    }
    this.isWaiting = !ok;
    return ok;
  }
}
