import { FrameAnimation } from '#engine';
import { EFFECT_ATLAS } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import type { GameUIView } from './GameUIView';

const ITEM_RADIUS = 30;

/** Sets a board up for the modes with levels: their knife, their smaller crowns, and a glow behind the wheel. */
export function useCrownStyle(board: GameUIView, knife: string): void {
  board.setKnifeTexturePath(ResManager.getResDir(knife));
  board.itemRadius = ITEM_RADIUS;
  const { x, y } = board.getTurntablePos();
  const glow = board.addChildAt(new FrameAnimation(), 0);
  glow.pos(x, y).blendMode = 'lighter';
  glow.load(ResManager.getResDir('ani/CrownChallengeAni.ani'), undefined, undefined, EFFECT_ATLAS);
  glow.play(0, true, 'ani1');
}
