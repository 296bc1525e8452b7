/*
 * Joins the battle replay to the game through its command.
 */
import type { Feature } from '#scene/Feature';
import { PetBattleCommand } from './PetBattleCommand';

export const battle: Feature = { commands: [PetBattleCommand] };
