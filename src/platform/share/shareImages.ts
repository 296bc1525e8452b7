import type { ShareImage } from '#config/ShareImage';

/** The images for the host's share sheet. The login sets their base URL. */
export const shareImages = {
  root: '',
  urlOf: (path: ShareImage): string => shareImages.root + path,
};
