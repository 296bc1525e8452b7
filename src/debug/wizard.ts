/*
 * Declares the table of debug commands and reads it; a missing table gives no rows.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'wizard/wizard': Rows<WizardRow>;
  }
}

/** A command in the debug panel. */
export interface WizardRow {
  cCmd: string;
  cDesc: string;
  /**
   * Sent after the player's id; without them, neither is sent.
   */
  args?: readonly unknown[];
}

export function getWizardConfig(): Rows<WizardRow> {
  return getGeneralConfig('wizard/wizard') ?? {};
}
