import type { Image, Label, Node } from '#engine';
import { familyLevelIcon } from '#ui/components/drawFamilyLevel';
import { showRankedRow } from '#ui/showRankedRow';
import type { FamilyMark, PlayerHead } from '../battle/wire';
import { ArenaMgr } from './ArenaMgr';

/** Fills a `competitorRow`. The score is a number, or the text of a strength. */
export function showCompetitor(
  row: Node,
  player: PlayerHead & Partial<FamilyMark> & { rank?: number },
  score: number | string,
  divisionRank = player.rank,
): void {
  const emblem = row.getChildByName('boxBadge')!;
  showRankedRow(row, player, score, { badge: { icon: '' } });
  ArenaMgr.renderDivision(
    emblem.getChildByName<Image>('icon')!,
    emblem.getChildByName<Label>('text')!,
    divisionRank,
  );
  showFamily(row.getChildByName('unionIcon')!, row.getChildByName('star_num')!, player);
}

/** Shows a family's name with the icon of its level, or nothing without a family. */
export function showFamily(icon: Image, label: Label, member: Partial<FamilyMark>): void {
  icon.skin = familyLevelIcon(member);
  label.text = member.family_name ?? '';
}
