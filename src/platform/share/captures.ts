import { type CaptureOptions, captureToFile, stage } from '#engine';
import type { BaseSDK } from '../BaseSDK';

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Share screenshots have a 5:4 aspect ratio and half the stage's width. */
const SHAPE = 4 / 5;

/** Shares a screenshot of part of the stage or of a node, or else the fallback image, if the host can't take screenshots. */
export function shareCapture(
  channel: BaseSDK,
  message: { shareId: string; title: string; query: string },
  {
    area,
    quality,
    otherwise,
  }: { area: Area & Pick<CaptureOptions, 'node' | 'background'>; quality: number; otherwise: string },
  success?: () => void,
  fail?: () => void,
): void {
  const send = (file: string | null) =>
    channel.share({ ...message, imagePath: file ?? otherwise }, success, fail);
  if (!channel.takesCaptures()) return send(null);
  const toWidth = stage.width / 2;
  captureToFile({ ...area, quality, toWidth, toHeight: toWidth * SHAPE }, send);
}
