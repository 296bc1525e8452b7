import { getMediator } from '#scene/VexaMediator';
import type { HomeControlMediator } from './HomeControlMediator';

/** The bar's logic, while the player is in their own home. */
export const homeControl = (): HomeControlMediator | null => getMediator('HomeControlMediator');
