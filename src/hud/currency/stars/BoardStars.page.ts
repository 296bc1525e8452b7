/*
 * Offers the shared star flight as `game/main/Starfly`, in a single bundle.
 */
import { starFlight } from './flight';

export const path = 'game/main/Starfly';
export const bundle = 'MainBase';

export default starFlight;
