import { captureToFile, stage } from '#engine';
import type { BaseSDK } from '../BaseSDK';

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Shares show a picture of five to four, at half the stage's width. */
const SHAPE = 4 / 5;

/** The upper part of the stage, below the host's own buttons. */
export function upperPart(): Area {
  const { width, height } = stage;
  return { x: 0, y: height * 0.068, width, height: width * SHAPE };
}

/** Shares a part of the stage as it is now; where the host keeps no pictures, the other one, if there is one. */
export function shareCapture(
  channel: BaseSDK,
  message: { shareId: string; title: string; query: string },
  { area, quality, otherwise }: { area: Area; quality: number; otherwise?: string },
  success?: () => void,
  fail?: () => void,
): void {
  const toWidth = stage.width / 2;
  captureToFile({ ...area, quality, toWidth, toHeight: toWidth * SHAPE }, (file) => {
    const imagePath = file ?? otherwise;
    if (imagePath !== undefined) channel.share({ ...message, imagePath }, success, fail);
  });
}
