import { WatchADType } from '#platform/share/watchAdLog';

/** What the log says of the adventure's ads. */
export const AD_LOG = { page: 'dogadventureView', control: 'ad btn', type: WatchADType.DOG_ADVENTURE_AD };
