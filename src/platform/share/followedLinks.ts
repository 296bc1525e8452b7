import { perPlayer } from '#core/playerChange';
import type { ShareLink } from './query';

const followed = perPlayer(() => new Set<string>());

/** Whether a link hasn't been followed in this run. Hosts report the same one again on each return to the game. */
export function isNewLink(link: ShareLink): boolean {
  const key = JSON.stringify(link);
  const isNew = !followed().has(key);
  followed().add(key);
  return isNew;
}
