/*
 * Registers the bank's command, which is all this feature contributes here.
 */
import type { Feature } from '#scene/Feature';
import { BankCommand } from './BankCommand';

export const bank: Feature = {
  commands: [BankCommand],
};
