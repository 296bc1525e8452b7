import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { getMediator } from '#scene/VexaMediator';
import type { NCMainInfoMediator } from './newCrown/hud/NCMainInfoMediator';
import { GameUIStatus, KnifeHitType } from './turn/enums';
import { turntableData } from './turn/TurntableData';
import { GameUIView } from './wheel/GameUIView';

/** The board of the running scene, in any game mode. */
export const getRunningBoard = () => getRunningScene()?.children.find((child) => child instanceof GameUIView);

/** Whether the running board has a knife ready. */
export const isBoardReady = (): boolean => getRunningBoard()?.status === GameUIStatus.IDLE;

export const levelHud = () => getMediator<NCMainInfoMediator>('NCMainInfoMediator')!.view;

/** The server refuses a wheel that is finished faster than knives can be thrown. */
const THROWS_MS = 2000;

/** Hits every crown of the wheel in play with one knife each, without aiming. */
export function clearWheel(): void {
  clock.advance(THROWS_MS);
  for (const angle of turntableData().crownList) reportThrow(KnifeHitType.AWARD, angle);
  getRunningBoard()!.changeStatus(GameUIStatus.GAME_TURN_END);
}

/** Throws all remaining knives past the crowns. */
export function missWheel(): void {
  clock.advance(THROWS_MS);
  missWithRest();
  getRunningBoard()!.changeStatus(GameUIStatus.GAME_TURN_END);
}

/** Throws every knife, and hits one crown. The board has yet to notice that the turn is over. */
export function throwAll(): void {
  clock.advance(THROWS_MS);
  reportThrow(KnifeHitType.AWARD, turntableData().crownList[0]!);
  missWithRest();
}

function missWithRest(): void {
  while (turntableData().curKnifeCount > 0) reportThrow(KnifeHitType.NORMAL, 1);
}

function reportThrow(hitType: KnifeHitType, angle: number): void {
  const knifeId = `test_${turntableData().curKnifeCount}`;
  notify('KNIFE_SHOOT');
  notify('KNIFE_HIT_TURNTABLE_ITEM', {
    hitType,
    knifeId,
    pos: [angle],
    shootItemType: hitType === KnifeHitType.AWARD ? [0] : [],
  });
}
