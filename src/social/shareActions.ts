import type { Button } from '#engine';

/** What the help button of a shared message does. The share area fills this in; until then no message has the button. */
export const shareActions: {
  showHelpButton?: (query: string) => boolean;
  /** Follows the share's link, and then disables the button. */
  shareActionHandler?: (query: string, button: Button) => void;
} = {};
