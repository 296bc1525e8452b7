import { perPlayer } from '#core/playerChange';
import type { MansionIcon, MansionLetter } from './wire';

/** The player's invitation to the mansion, and the state of its task icon. Null until loaded. */
export class MansionManager {
  static readonly getInstance = perPlayer(() => new MansionManager());

  data: MansionLetter | null = null;
  icon_data: MansionIcon | null = null;
}
