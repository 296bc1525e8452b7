/*
 * Makes the server selection available by listing its command.
 */
import type { Feature } from '#scene/Feature';
import { ChooseServerCommand } from './ChooseServerCommand';

export const serverChoice: Feature = {
  commands: [ChooseServerCommand],
};
