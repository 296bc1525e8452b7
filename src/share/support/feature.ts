/*
 * Exports the feature record that brings in `KefuCommand`.
 */
import type { Feature } from '#scene/Feature';
import { KefuCommand } from './KefuCommand';

export const support: Feature = {
  commands: [KefuCommand],
};
