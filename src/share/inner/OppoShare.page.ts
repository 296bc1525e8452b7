/*
 * Lays out the share picker: a mask over the game and a bubble with a heading and two buttons,
 * whose `var` names are the fields the view and its mediator use.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { type ButtonLook, button, FRAME, image, label, mask, moved, openTimeline, type Piece, type Text } from '#ui/kit';

export const path = 'game/OppoShare';

/**
 * The icon covers x 18 to 68, so the text starts at 70.
 */
const choice = (name: string, look: ButtonLook, icon: PicturePath, text: Text, y: number): Piece => ({
  ...button(look, text, { var: name, size: 'medium', width: 320, centerX: 0, y, labelStyle: { fontSize: 28, left: 70 } }),
  child: [image(icon, { width: 50, height: 50, x: 18, y: 8 })],
});

/**
 * Anchored at the middle of its bottom edge, so a position names the point the bubble stands on:
 * at y 640 its top is at 372.
 */
const bubble = image(
  'game/common/panel_white.png',
  { var: 'box_center', x: 360, y: 640, width: 380, height: 268, anchorX: 0.5, anchorY: 1 },
  label('heading', { cn: '分享到', en: 'Share with' }, { fontSize: 30, left: 20, right: 20, y: 22, align: 'center' }),
  choice('btn_word', 'calm', 'game/icons/chat.png', { cn: '世界频道', en: 'World chat' }, 74),
  choice('btn_atten', 'primary', 'game/icons/friends.png', { cn: '关注的人', en: 'A friend' }, 162),
);

/** Where in the game a share should go. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask(), moved(FRAME, bubble)],
  animations: [openTimeline()],
} satisfies PageLayout<Words>;
