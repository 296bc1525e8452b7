import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import type { AdoptTask } from './wire';

/** What to do for a task. */
export const taskTitle = ({ task_content, finished_cnt: cur, total_cnt: total }: AdoptTask): string =>
  GameLanguage.getFormatTextByTextID(externalTextId(task_content), { cur, total });
