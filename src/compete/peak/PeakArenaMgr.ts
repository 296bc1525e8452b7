import { perPlayer } from '#core/playerChange';
import { PeakArenaState } from './enums';
import type { PeakBasicInfo, PeakDigest, PeakOpponentInfo } from './wire';

/** What the client knows of the peak championship. */
export class PeakArenaMgr {
  /** Null until it is first loaded. */
  digest: PeakDigest | null = null;
  /** By division. */
  readonly basic_info: Record<number, PeakBasicInfo | undefined> = {};
  readonly opponent_info: Record<number, PeakOpponentInfo | undefined> = {};
  /** Which of the two records that the page needs have arrived since it was last drawn. */
  basic_ret = false;
  opponent_ret = false;

  /** Whether the player can enter the championship now. */
  get isOpen(): boolean {
    const { digest } = this;
    return (
      digest !== null && digest.state !== PeakArenaState.NOT_OPEN && digest.state !== PeakArenaState.NONE
    );
  }
}

export const peakArenaMgr = perPlayer(() => new PeakArenaMgr());
