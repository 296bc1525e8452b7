/*
 * Offers the same star flight as `game/home/Starfly`, in four bundles.
 */
import { starFlight } from './flight';

export const path = 'game/home/Starfly';
export const bundle = ['MainBase', 'HomeBase', 'PetBreedBase', 'NewCrownBase'] as const;

export default starFlight;
