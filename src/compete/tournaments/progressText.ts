import { getGeneralConfig } from '#config/getGeneralConfig';
import { externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { renderText } from '#util/text/renderText';
import type { FamilyTask } from './wire';

/** How far a family task is, in words. Numbers above 1000 are given in thousands. */
export function progressText({ task_id, cnt, threshold }: FamilyTask): string {
  const row = getGeneralConfig('tournament/family_tournament_task')?.[task_id];
  if (!row) return '';
  const values = { cnt: short(cnt), threshold: short(threshold) };
  return renderText(getTextById(externalTextId(row.cBottomTipsID)), values);
}

const short = (amount: number): string => (amount > 1000 ? `${Math.floor(amount / 1000)}K` : String(amount));
