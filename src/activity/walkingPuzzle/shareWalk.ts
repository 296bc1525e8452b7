import { SHARE_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import type { CaptureOptions, Node } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { shareCapture } from '#platform/share/captures';
import type { ShareType } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';

interface WalkShare {
  /** The text of the title, which also names the share. */
  id: number;
  title: string;
  shareType: ShareType;
  /** The button, for the log. */
  component: string;
}

/** The lawn is a square, and shares are wider. Grass fills the sides. */
const [WIDTH, GRASS] = [5 / 4, '#a4de6c'];

function around(node: Node): CaptureOptions {
  const { width, height } = node;
  return { node, x: (width - height * WIDTH) / 2, y: 0, width: height * WIDTH, height, background: GRASS };
}

/** Shares a picture of the whole lawn with the way so far. */
export function shareWalk(lawn: Node, { id, title, shareType, component }: WalkShare): void {
  const channel = sdkPlatform();
  if (!channel) return;
  const message = { shareId: String(id), title, query: shareQuery(shareType) };
  const otherwise = ResManager.getShareDir('home_share/00004.jpg');
  shareCapture(channel, message, { area: around(lawn), quality: 0.9, otherwise }, undefined, () =>
    tip(SHARE_FAILED),
  );
  logShare('WalkingDogView', shareType, { component });
}
