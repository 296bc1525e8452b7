/*
 * Decorates avatars in response to two commands. Registering a head adds its frame and round mask;
 * updating it sets the frame's picture, then its effect and its number. The update does nothing
 * until a frame exists, and it finds the effect and the number by the child names that `addFrame`
 * gave them.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon } from '#config/items';
import type { Rows } from '#config/Tables';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { FrameAnimation, Label } from '#engine';
import { RegisterGameBitmapFont } from '#res/bitmapFonts';
import { ResManager } from '#res/ResManager';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { AddCircleMask } from '#util/display/masks';
import { addFrame, FRAME_SIZE } from './frameParts';

declare module '#config/Tables' {
  interface Tables {
    /** Animated frames, by item. Paths have no file extension. */
    'avatar/effect': Rows<{ cAtlas: string; cEffect: string; cAniName: string }>;
  }
}

/**
 * `as const` keeps the literal names, from which `Handles` derives the methods that the class must
 * have.
 */
const names = ['register_head', 'update_head_frame'] as const;

/** Adds frames to player avatars. */
export class HeadCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_register_head({ target: head }: { target: PlayerHeadBox }): void {
    // `??=` keeps an existing frame, so registering a head again doesn't stack a second one.
    if (head.autoHeadFrame) head.frameBox ??= addFrame(head);
    if (head.autoClip && head.clipType === 'circle') AddCircleMask(head.realHeadImage);
  }

  _do_update_head_frame({ target: head }: { target: PlayerHeadBox }): void {
    const { frameBox, frameType } = head;
    if (!frameBox) return;
    // An empty `frameType` is passed on as it is, which clears the picture.
    frameBox.skin = frameType && ResManager.getResDir(getItemIcon(frameType));
    showEffect(head);
    showNumber(head);
  }
}

function showEffect(head: PlayerHeadBox): void {
  const { frameBox, frameType } = head;
  const effect = frameBox?.getChildByName<FrameAnimation>('frame_ani');
  // A head with `disableFrameAni` has a frame but no effect.
  if (!frameBox || !effect) return;
  const row = frameType ? getGeneralConfig('avatar/effect')?.[frameType] : undefined;
  effect.visible = row !== undefined;
  if (!row) return effect.stop();
  const { width, height } = frameBox;
  // A frame 95 wide gives a scale of 0.5 and a centre at 47.5.
  effect.scale(width / FRAME_SIZE, height / FRAME_SIZE).pos(width / 2, height / 2);
  effect.load(
    ResManager.getResDir(`${row.cEffect}.ani`),
    undefined,
    undefined,
    ResManager.getResDir(`${row.cAtlas}.atlas`),
  );
  effect.play(0, true, row.cAniName);
}

/** Shows how often the player has won the frame, if at least twice. */
function showNumber({ frameBox, frameType, extParam }: PlayerHeadBox): void {
  const number = frameBox?.getChildByName<Label>('labNum');
  if (!frameBox || !number) return;
  // Without a frame type the count is 0, whatever `extParam` holds, so a leftover number
  // disappears.
  const count = (frameType && extParam) || 0;
  // Counts from 2 to 10 are drawn larger; 11 gets 0.35.
  const size = count >= 2 && count <= 10 ? 0.4 : 0.35;
  number.text = count > 1 ? count : '';
  number.scale((frameBox.width / FRAME_SIZE) * size, (frameBox.height / FRAME_SIZE) * size);
  if (count > 1) RegisterGameBitmapFont('font_touxiang');
}
