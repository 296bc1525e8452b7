import type { Feature } from '#server/Feature';
import { desktopGuide } from './desktopGuide';
import { groupRedBag } from './groupRedBag';
import { links } from './links';
import { support } from './support';

/** The server's side of sharing and customer service. */
export const shareFeatures: readonly Feature[] = [links, groupRedBag, desktopGuide, support];
