import type { Node } from '#engine';
import type { MansionAreas } from './mansion/wire';
import type { HomeMapView } from './map/HomeMapView';

/** What the home's features add to its scene. Each fills in its entries from `registerHooks` in `feature.ts`. */
export const homeParts: {
  /** The button bar of the player's own home. Like the next two, it is built ready to use, and fills the screen. */
  controlBar?: () => Node;
  /** The building overlay of the player's own home. */
  buildingOverlay?: () => Node;
  /** The page over a visited home. */
  visitorPage?: (ownerId: string) => Node;
  /** Fills and starts the queue `HOME_SCENE_PRECHECK` in the player's own home. The map has loaded by then. */
  runEntryChecks?: () => void;
  /** Each adds something to the map once the home is usable, such as pets. Also runs in a visited home. */
  readonly onMap: ((map: HomeMapView) => void)[];
  /** `ended` must run once the letter has closed or failed to open. */
  openMansionLetter?: (autoPlay: boolean, ended: () => void) => void;
  openMansionAreas?: (areas: MansionAreas) => void;
} = { onMap: [] };
