import { perPlayer } from '#core/playerChange';

/** What the offers after an ad ask about the ads that the player has watched. */
export const watchedAds = perPlayer(() => ({
  /** The last one was watched to its end. */
  success_view_ad: false,
  /** The player has asked for one more, right after an ad for strength. */
  continueVideo: false,
  /** How many runs of several ads there were. */
  conVideoCnt: 0,
  /** The small VIP offer may come up. */
  canPopSmallVip: true,
}));
