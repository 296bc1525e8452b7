import type { Box } from '#engine';

/** What families add to the hub. */
export interface FamilyInHub {
  /** Builds the content of the family tab when it is first selected. `leave` closes the hub. */
  createTab?(box: Box, leave: () => void): { enter(): void };
  /** The number of unread messages in the family's chat. */
  unread(): number;
}

/** The families' feature replaces it. */
export const familyInHub: FamilyInHub = { unread: () => 0 };
