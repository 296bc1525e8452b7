/*
 * Lists the goals' command in the shape that a scene feature takes.
 */
import type { Feature } from '#scene/Feature';
import { AchieveCommand } from './AchieveCommand';

export const achievements: Feature = {
  commands: [AchieveCommand],
};
