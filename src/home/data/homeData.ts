import { perPlayer } from '#core/playerChange';
import { PlayerHomeData } from './PlayerHomeData';

/** The home that is being shown. It is empty outside the home scene. */
export const homeData = perPlayer(() => new PlayerHomeData());
