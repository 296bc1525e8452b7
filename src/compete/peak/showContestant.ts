import type { Label, Node } from '#engine';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import type { FightPlayer } from '../battle/wire';

/** The name by which a tap on an avatar finds that the player's teams are wanted, not their card. */
export const PEAK_PAGE = 'PeakArenaMainRank';

/** Fills a `contestant`. */
export function showContestant(box: Node, player: Partial<FightPlayer>): void {
  const { player_id = '', name = '', family_name = '', star = 0 } = player;
  const head = box.getChildByName('boxHead')!.getChildByName<PlayerHeadBox>('box_ava')!;
  showHead(head, player_id, player, PEAK_PAGE);
  box.getChildByName<Label>('labelName')!.text = name;
  box.getChildByName<Label>('Union')!.text = family_name;
  const stars = box.getChildByName('boxStars')!;
  const count = stars.getChildByName<Label>('star')!;
  count.text = star;
  stars.x = (box.width - count.x - count.width) / 2;
}
