import type { Feature } from '#scene/Feature';
import { UserBuffCommand } from './buffs/UserBuffCommand';
import { PlayerCommand } from './PlayerCommand';
import { PlayerProxy } from './PlayerProxy';
import { SkillCommand } from './skills/SkillCommand';

export const playerFeature: Feature = {
  commands: [PlayerCommand, SkillCommand, UserBuffCommand],
  proxies: [PlayerProxy],
};
