import type { PageLayout } from '#engine';

export const path = 'game/Guide';
export const assets = ['game/ani.atlas', 'game/ani/Finger.ani'];

/** The tutorial's overlay. Its view draws everything itself. */
export default { type: 'View', props: { width: 720, height: 1280 } } satisfies PageLayout;
