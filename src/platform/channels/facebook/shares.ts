import { getGeneralConfig } from '#config/getGeneralConfig';
import { formatUrl } from '#engine';
import type { Done } from '../../BaseSDK';
import type { ShareMessage } from '../../share/share';
import { toDataURL } from '../../share/toDataURL';
import { fsdk } from './FBSDK';

/** The `iFBShareType` of shares that go through the share sheet. All others go to a friend or group. */
export const SHAREACTION_TIMELINE = 1;

const isTimeline = (shareId: string): boolean =>
  getGeneralConfig('share/action')?.[shareId]?.iFBShareType === SHAREACTION_TIMELINE;

/** Shares an image of the CDN. Fails only if that can't be downloaded: the platform reports no cancelled shares. */
export function shareImage(
  { shareId, title, query, imagePath }: ShareMessage,
  success?: Done,
  fail?: Done,
): void {
  toDataURL(formatUrl(imagePath), (image) => {
    if (!image) return fail?.();
    const send = () => sendUpdate(title, image, query, success);
    if (!isTimeline(shareId)) return fsdk().context.chooseAsync({}, send);
    const data = { from: fsdk().player.getID(), type: 'share', query };
    fsdk().shareAsync({ intent: 'SHARE', image, text: title, data }, () => success?.());
  });
}

function sendUpdate(text: string, image: string, query: string, sent?: Done): void {
  const platform = fsdk();
  const data = { from: platform.player.getID(), type: 'share', context: platform.context.getID(), query };
  platform.updateAsync(
    {
      action: 'CUSTOM',
      cta: 'Play',
      template: '',
      image,
      text,
      data,
      strategy: 'IMMEDIATE',
      notification: 'NO_PUSH',
    },
    () => sent?.(),
  );
}
