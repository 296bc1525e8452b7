/** The images for the host's share sheet. The login sets their base URL. */
export const shareImages = {
  root: '',
  urlOf: (path: string): string => shareImages.root + path,
};
