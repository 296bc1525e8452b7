/*
 * Gathers the features of the family's subfolders into one read-only list.
 */
import type { Feature } from '#scene/Feature';
import { familyBattles } from './battle/feature';
import { familyGifts } from './gifts/feature';
import { familyHub } from './hub/feature';
import { familyInvitations } from './invite/feature';
import { familyJoin } from './join/feature';
import { familyMain } from './main/feature';
import { familyModel } from './model/feature';

/**
 * A new subfolder's feature has to be entered here to be part of it. The model stands ahead of the
 * features that show its data.
 */
export const familyFeatures: readonly Feature[] = [
  familyModel,
  familyJoin,
  familyInvitations,
  familyMain,
  familyGifts,
  familyHub,
  familyBattles,
];
