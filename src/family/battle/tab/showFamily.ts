import { NO_BATTLE_RANK } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import type { FamilyPkFamilyData } from '../wire';

/** A family's place for people, who count from 1. */
export const rankText = ({ pk_rank }: FamilyPkFamilyData): string =>
  pk_rank < 0 ? getTextById(NO_BATTLE_RANK) : String(pk_rank + 1);

/** Shows a family's badge in a box. A tap on the badge opens the family's details. */
export function showBadge(box: Node, family: FamilyPkFamilyData): void {
  const badge = box.getChildByName('imgLevel')!;
  drawFamilyLevel(badge, family.score);
  const open = () => notify('SHOW_PK_FAMILY_DETAIL_INFO', { family_id: family.family_id });
  badge.offAll('click').onClick(badge, open, { throttle: 1500 });
}
