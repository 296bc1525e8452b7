import { getDonutInfoConfig } from '#config/donuts';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';
import { KnifeHitType, TurntableItemType } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import type { GameUIView } from './GameUIView';

const RADIUS = 172;
/** The wheel in place of one that the tables don't know. */
const USUAL = { cRes: 'main/img_turntable.png', cRotateType: '', cScale: '100:100' };

/**
 * Tells a board what its next wheel is like: its look, what sits on it, and how many knives are left. Returns the path of
 * the wheel's picture.
 */
export function describeTurn(board: GameUIView): string {
  const { type, knifeList, crownList, crowntype_list, hitKnifeList, knife } = turntableData();
  const { cRes, cRotateType, cScale } = getDonutInfoConfig()[type] ?? USUAL;
  const rules = cRotateType.split(',');
  const [scaleX = 1, scaleY = 1] = cScale.split(':').map((percent) => Number(percent) / 100);
  board.setTurntableData(RADIUS, cRes, pickOne(rules), scaleX, scaleY);

  const taken = new Set<number>();
  for (const { hitType, hitPos } of hitKnifeList) {
    if (hitType === KnifeHitType.KNIFE) continue;
    // A knife that has taken several crowns sticks in one place.
    board.addPrepareTurntableItem(TurntableItemType.KNIFE, hitPos[0] ?? 0);
    if (hitType === KnifeHitType.AWARD) for (const angle of hitPos) taken.add(angle);
  }
  for (const angle of knifeList) board.addPrepareTurntableItem(TurntableItemType.KNIFE, angle);
  for (const [i, angle] of crownList.entries()) {
    if (!taken.has(angle)) board.addPrepareTurntableItem(TurntableItemType.AWARD, angle, crowntype_list[i]);
  }
  board.canUseKnifes = knife - hitKnifeList.length;
  return ResManager.getResDir(cRes);
}
