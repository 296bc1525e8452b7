import type { Feature } from '../Feature';
import { achievements } from './achievements';
import { buffs } from './buffs';
import { claims } from './claims';
import { dress } from './dress';
import { items } from './items';
import { profile } from './profile';
import { rankPerks } from './rankPerks';
import { ranks } from './ranks';
import { record } from './record';
import { skills } from './skills';

/** What every player has. */
export const playerFeatures: readonly Feature[] = [
  record,
  items,
  achievements,
  skills,
  buffs,
  rankPerks,
  ranks,
  claims,
  profile,
  dress,
];
