import type { Feature } from '#scene/Feature';
import { FollowCommand } from './FollowCommand';

export const follows: Feature = {
  commands: [FollowCommand],
};
