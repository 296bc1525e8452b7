import { clock, own } from '#engine';
import type { AdRequest } from './AdRequest';

declare module '../../miniHost' {
  interface MiniHost {
    createRewardedVideoAd?(options: { adUnitId?: string; posId?: string; appSid?: string }): VideoAd;
  }
}

type Closed = (result?: { isEnded?: boolean }) => void;
type Failed = (error: unknown) => void;

/** A host's rewarded video. */
export interface VideoAd {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  onLoad(listener: () => void): void;
  onClose(listener: Closed): void;
  offClose(listener: Closed): void;
  onError(listener: Failed): void;
  offError(listener: Failed): void;
}

let latest: AdRequest | undefined;

/** Connects a video's events to a request. A host plays one video at a time, so a second request fails. */
export function followVideo(ad: VideoAd, request: AdRequest, onClose: Closed, onError: Failed): void {
  if (latest && !latest.destroyed) return request.failed('another video is playing');
  latest = request;
  ad.onClose(onClose);
  ad.onError(onError);
  own(request, {
    end: () => {
      ad.offClose(onClose);
      ad.offError(onError);
    },
  });
}

/** Loads and shows a video. An error grants the reward, and so does a close without a result, which old hosts send. */
export function playVideo(ad: VideoAd, request: AdRequest, onShow?: () => void): void {
  const onError: Failed = (error) => request.waived(error);
  followVideo(
    ad,
    request,
    (result) => (!result || result.isEnded ? request.rewarded() : request.failed()),
    onError,
  );
  if (request.destroyed) return;
  request.loading(request.waived);
  const show = () => {
    if (request.destroyed) return;
    request.shown();
    onShow?.();
    return ad.show();
  };
  ad.load().then(show).catch(onError);
}

/** A close listener for hosts on which the game only resumes after the event: the reward follows in the next frame. */
export function rewardNextFrame(request: AdRequest): Closed {
  return (result) => (result?.isEnded ? clock.frameOnce(1, request, request.rewarded) : request.failed());
}
