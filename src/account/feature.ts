/*
 * Groups the account's command into a list of features.
 */
import type { Feature } from '#scene/Feature';
import { AccountCommand } from './AccountCommand';

const account: Feature = { commands: [AccountCommand] };

export const accountFeatures: readonly Feature[] = [account];
