import type { Label, Node } from '#engine';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import type { FightPlayer } from '../battle/wire';

/** The name by which a tap on an avatar finds that the player's teams are wanted, not their card. */
export const PEAK_PAGE = 'PeakArenaMainRank';
const GAP = 10;

/** Fills a `contestant`. */
export function showContestant(box: Node, player: Partial<FightPlayer>): void {
  const { player_id = '', name = '', family_name = '', star = 0 } = player;
  const head = box.getChildByName('boxHead')!.getChildByName<PlayerHeadBox>('box_ava')!;
  showHead(head, player_id, player, PEAK_PAGE);
  box.getChildByName<Label>('labelName')!.text = name;
  const about = box.getChildByName('boxAbout')!;
  const [stars, family] = ['star', 'Union'].map((child) => about.getChildByName<Label>(child)!) as [
    Label,
    Label,
  ];
  stars.text = star;
  family.text = family_name;
  family.x = stars.x + stars.width + GAP;
  const length = family_name ? family.x + family.width : stars.x + stars.width;
  about.scaleX = about.scaleY = Math.min(1, box.width / length);
  about.x = (box.width - length * about.scaleX) / 2;
}
