/*
 * Adds the picker's command to the game as a feature.
 */
import type { Feature } from '#scene/Feature';
import { PickerCommand } from './PickerCommand';

export const picker: Feature = {
  commands: [PickerCommand],
};
