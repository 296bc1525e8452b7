import { perPlayer } from '#core/playerChange';

/** The player's recent ad activity, which decides the offers shown after an ad. */
export const watchedAds = perPlayer(() => ({
  /** The last one was watched to its end. */
  success_view_ad: false,
  /** Whether the player chose to watch another ad right after an ad for strength. */
  continueVideo: false,
  /** The number of back-to-back ad streaks. */
  conVideoCnt: 0,
  /** Whether the small VIP offer may be shown. */
  canPopSmallVip: true,
  /** Whether an ad could be requested now. A channel clears it while one loads or plays. */
  canRealWatchAD: true,
}));
