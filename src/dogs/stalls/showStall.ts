/*
 * Fills a stall's box from the stall record and the config tables. The record holds ids and
 * grades, which are looked up as names, pictures and a head frame. A row that is missing leaves
 * its text empty instead of showing "undefined".
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemConfig } from '#config/items';
import { STALL_OFFER } from '#config/TextId';
import type * as ui from '#ui/pages';
import { setImage, showGrade, traitName } from '../components/parts';
import { gradeRow, kindRow } from '../model/tables';
import type { Stall } from './wire';

/** The trait's tile is shown at its most splendid. */
const TRAIT_LEVEL = 6;

/**
 * Undefined while the table or the keeper's row is missing, so callers need a fallback.
 */
export const keeperOf = ({ task_level }: Stall) => getGeneralConfig('cute_house/task_info')?.[task_level];

/** Shows a stall with its dog and its keeper, on the page or in its dialog. */
export function showStall(
  box: ui.game.petBreed.dogExchangeUI['boxStall'],
  stall: Stall,
  index: number,
): void {
  const { icon, pet_type, target_evaluate, pet_tag, require } = stall;
  const [item] = require.item_list;
  // Pictures count from 1 and stalls from 0: index 0 shows `stall_1.png`.
  setImage(box.getChildByName('house'), `dogScenes/stall_${index + 1}.png`);
  setImage(box.getChildByName('imgDog'), kindRow(pet_type)?.cAdultFullSrc);
  showGrade(box.getChildByName('level'), target_evaluate);
  box.getChildByName('btnOdds01').setShowInfo({ type: pet_tag, level: TRAIT_LEVEL });
  // `||` rather than `??` matters for the frame: a frame of 0 becomes an empty string, not "0".
  Object.assign(box.getChildByName('box_ava'), {
    skin: icon,
    parentView: 'CuteHouseView',
    frameType: String(keeperOf(stall)?.iHeadFrame || ''),
  });
  box.getChildByName('labKeeper').text = keeperOf(stall)?.cName ?? '';
  // The text names both grades: `xiyoudu` is that of the dog on offer, `xiyoudu2` that of the dogs
  // asked for.
  box.getChildByName('stallDesc').text = GameLanguage.getFormatTextByTextID(STALL_OFFER, {
    xingge: traitName(pet_tag),
    xiyoudu: gradeRow(target_evaluate)?.cLevel ?? '',
    dog: kindRow(pet_type)?.cName ?? '',
    num: require.pet_cnt,
    xiyoudu2: gradeRow(require.evaluate)?.cLevel ?? '',
    num2: item.amount,
    wupin: getItemConfig()[item.type]?.cName ?? '',
  });
}
