/*
 * Registers the command that opens the house pages, and adds the signpost and the profit updates
 * to the map's hooks.
 */
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { addChangeHouseBox } from './ChangeHouseBox';
import { HousePagesCommand } from './HousePagesCommand';
import { keepProfits } from './keepProfits';

export const houses: Feature = {
  commands: [HousePagesCommand],
  registerHooks() {
    homeParts.onMap.push(addChangeHouseBox, keepProfits);
  },
};
