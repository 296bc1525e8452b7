import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon } from '#config/items';
import type { Rows } from '#config/Tables';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { FrameAnimation, Label } from '#engine';
import { RegisterGameBitmapFont } from '#res/bitmapFonts';
import { ResManager } from '#res/ResManager';
import { MODE_SIMPLE } from '#social/profile';
import { SocialMgr } from '#social/SocialMgr';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { AddCircleMask } from '#util/display/masks';
import { addFrame, FRAME_SIZE } from './frameParts';

declare module '#config/Tables' {
  interface Tables {
    /** Animated frames, by item. Paths have no file extension. */
    'avatar/effect': Rows<{ cAtlas: string; cEffect: string; cAniName: string }>;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a player's defence teams in the arena. */
    QUERY_GET_DEFENSE_INFO: string;
  }
}

const names = ['register_head', 'update_head_frame', 'show_basic_info'] as const;

/** Adds frames to player avatars, and opens a player's card when their avatar is tapped. */
export class HeadCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_register_head({ target: head }: { target: PlayerHeadBox }): void {
    if (head.autoHeadFrame) head.frameBox ??= addFrame(head);
    if (head.autoClip && head.clipType === 'circle') AddCircleMask(head.realHeadImage);
  }

  _do_update_head_frame({ target: head }: { target: PlayerHeadBox }): void {
    const { frameBox, frameType } = head;
    if (!frameBox) return;
    frameBox.skin = frameType && ResManager.getResDir(getItemIcon(frameType));
    showEffect(head);
    showNumber(head);
  }

  _do_show_basic_info({ player_id, parentView }: PlayerHeadBox): void {
    if (!player_id || player_id === playerId()) return;
    if (parentView === 'PeakArenaMainRank') return notify('QUERY_GET_DEFENSE_INFO', player_id);
    // Data that isn't cached is requested, and the response opens the card.
    const society = SocialMgr.getInstance();
    const player = society.getPlayerData(player_id, true, parentView);
    const pets = player && society.getPlayerPets(player_id, true, parentView);
    if (pets) notify('SOCIALDATA_BASICINFO', [true, player, parentView, MODE_SIMPLE, pets]);
  }
}

function showEffect(head: PlayerHeadBox): void {
  const { frameBox, frameType } = head;
  const effect = frameBox?.getChildByName<FrameAnimation>('frame_ani');
  if (!frameBox || !effect) return;
  const row = frameType ? getGeneralConfig('avatar/effect')?.[frameType] : undefined;
  effect.visible = row !== undefined;
  if (!row) return effect.stop();
  const { width, height } = frameBox;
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
  const count = (frameType && extParam) || 0;
  const size = count >= 2 && count <= 10 ? 0.4 : 0.35;
  number.text = count > 1 ? count : '';
  number.scale((frameBox.width / FRAME_SIZE) * size, (frameBox.height / FRAME_SIZE) * size);
  if (count > 1) RegisterGameBitmapFont('font_touxiang');
}
