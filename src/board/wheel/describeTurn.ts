import { getDonutInfoConfig } from '#config/donuts';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';
import { KnifeHitType, TurntableItemType } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import type { GameUIView } from './GameUIView';
import { WHEEL } from './wheelLook';

/** The fallback for a wheel that is not in the tables. */
const USUAL = { cRes: 'main/img_turntable.png', cRotateType: '', cScale: '100:100' };

/** Configures the board's next wheel: its image, its items and the remaining knives. Returns the image's path. */
export function describeTurn(board: GameUIView, rule?: string): string {
  const { type, knifeList, crownList, crowntype_list, hitKnifeList, curKnifeCount } = turntableData();
  const { cRes, cRotateType, cScale } = getDonutInfoConfig()[type] ?? USUAL;
  const [scaleX = 1, scaleY = 1] = cScale.split(':').map((percent) => Number(percent) / 100);
  board.setTurntableData(WHEEL.radius, cRes, rule ?? pickOne(cRotateType.split(',')), scaleX, scaleY);

  const taken = new Set<number>();
  for (const { hitType, hitPos } of hitKnifeList) {
    if (hitType === KnifeHitType.KNIFE) continue;
    if (hitType === KnifeHitType.AWARD && !hitPos.some((angle) => crownList.includes(angle))) continue;
    // A knife that hit several crowns is stuck at only one position.
    board.addPrepareTurntableItem(TurntableItemType.KNIFE, hitPos[0] ?? 0);
    if (hitType === KnifeHitType.AWARD) for (const angle of hitPos) taken.add(angle);
  }
  for (const angle of knifeList) board.addPrepareTurntableItem(TurntableItemType.KNIFE, angle);
  for (const [i, angle] of crownList.entries()) {
    if (!taken.has(angle)) board.addPrepareTurntableItem(TurntableItemType.AWARD, angle, crowntype_list[i]);
  }
  board.canUseKnifes = curKnifeCount;
  return ResManager.getResDir(cRes);
}
