import type { Feature } from '#core/Feature';
import { AccountCommand } from './AccountCommand';

export const accountFeature: Feature = {
  commands: [AccountCommand],
};
