import type { Feature } from '#scene/Feature';
import { familyInvitations } from './invite/feature';
import { familyJoin } from './join/feature';
import { familyMain } from './main/feature';
import { familyModel } from './model/feature';

export const familyFeatures: readonly Feature[] = [familyModel, familyJoin, familyInvitations, familyMain];
