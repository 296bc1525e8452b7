/*
 * Draws one cell for each grade whose odds are above 0, setting the odds at the event's current
 * level against those one level lower. `calcChildrenProbability` supplies both sets, which are
 * joined into rows for the list's render callback. A cell whose odds rose also gets the animation
 * of `showRise`.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { type Node, tween } from '#engine';
import type * as ui from '#ui/pages';
import { setImage, showGrade, showGradeFrame } from '../components/parts';
import { kindRow } from '../model/tables';
import './PetSuperBreedChildBox';
import { calcChildrenProbability, type Offspring } from './rules';
import type { RunningEvent } from './wire';

const CELL_WIDTH = 110;

type Row = Offspring & { oldProbability: number };

/** Lists the grades that an event can give, and rolls their odds up from those of the level before. */
export function showOdds(
  page: ui.game.petBreed.supperBreedUI,
  event: RunningEvent,
  alwaysRising: boolean,
): void {
  const { dogList, listBox } = page;
  // At level 1 this reads level 1 again, so old and new odds are equal and no sound plays.
  const old = calcChildrenProbability(getGeneralConfig, event, Math.max(1, event.cur_level - 1));
  // Both lists follow the event's grade order, so the old odds are joined by index before the
  // filter shifts the rows.
  const rows = calcChildrenProbability(getGeneralConfig, event)
    .map((row, i): Row => ({ ...row, oldProbability: old[i]!.probability }))
    .filter(({ probability }) => probability > 0);
  // Centres the cells, with no gap after the last. For a width of 600, a gap of 10 and 3 rows:
  // (600 - 360 + 10) / 2 = 125.
  dogList.x = (listBox.width - rows.length * (CELL_WIDTH + dogList.gapX) + dogList.gapX) / 2;
  dogList.onRender(page, (cell, { evaluate, dogType, probability, oldProbability }: Row) => {
    cell.setData(oldProbability);
    cell.setData(probability, true);
    showGrade(cell.getChildByName('imgLv'), evaluate);
    showGradeFrame(cell.getChildByName('bg'), evaluate);
    setImage(cell.getChildByName('Puppy01'), kindRow(dogType)?.cAdultSrc);
    cell.getChildByName('otherDog').visible = dogType === -1;
    if (alwaysRising || oldProbability < probability)
      showRise(cell.getChildByName('target'), cell.getChildByName('light'));
  }).array = rows;
  if (rows.some((row) => row.oldProbability !== row.probability)) notify('PLAY_EFFECT', 'ui_pet_rolling');
}

function showRise(arrow: Node, light: Node): void {
  arrow.visible = true;
  tween(arrow, { y: arrow.y - 10 }, 450, 'sineInOut').play(0, true, 'alternate');
  light.alpha = 1;
  tween(light, { alpha: 0, scaleX: 1.6, scaleY: 1.6 }, 900, 'quadOut');
}
