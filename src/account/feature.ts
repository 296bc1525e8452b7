import type { Feature } from '#scene/Feature';
import { AccountCommand } from './AccountCommand';

export const accountFeature: Feature = {
  commands: [AccountCommand],
};
