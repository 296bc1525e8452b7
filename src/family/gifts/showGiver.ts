import { Now } from '#core/serverTime';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import type { FamilyGift } from './wire';

/** Shows who gave a gift, without a frame that has expired. Without `player_id`, a tap opens no card. */
export function showGiver(head: PlayerHeadBox, gift: FamilyGift, player_id = gift.user_id): void {
  const hasFrame = Now() / 1000 < gift.expire_date;
  showHead(head, player_id, hasFrame ? gift : { icon: gift.icon }, 'family gift');
}
