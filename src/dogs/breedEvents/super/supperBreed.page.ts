/*
 * Defines the super breed's page by passing its title, colour and stage picture to the shared
 * `eventPage` layout.
 */
import { eventAssets, eventPage } from '../layout/eventPage';

export const path = 'game/petBreed/supperBreed';
export const bundle = 'PetSuperBreed';
export const assets = eventAssets;

export default eventPage({ title: { cn: '超级繁育', en: 'Super Breed' }, colour: 'blue', stage: 'game/breedEvents/stage_super.png', otherwise: 'S' });
