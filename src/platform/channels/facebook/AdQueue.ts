import { gameConfig } from '#core/gameConfig';
import type { AdRequest } from '../ads/AdRequest';
import { type AdInstance, type Failure, fsdk } from './FBSDK';

/** The failures that mean that there is no ad at the moment, in which case the reward is granted. */
const NO_AD = ['ADS_NO_FILL', 'ADS_FREQUENT_LOAD'];

/** Facebook's rewarded videos. Each instance is shown once, and the next one is loaded in advance. */
export class AdQueue {
  private readonly loaded: AdInstance[] = [];
  private readonly unloaded: AdInstance[] = [];

  preloadAd(): void {
    const load = (ad: AdInstance) =>
      ad.loadAsync().then(
        () => this.loaded.push(ad),
        ({ code }: Failure) => code === 'ADS_NO_FILL' && this.unloaded.push(ad),
      );
    newInstance().then(load, () => {});
  }

  watch(request: AdRequest): void {
    const ready = this.loaded.shift();
    if (ready) {
      return this.show(ready, request, (failure) =>
        failure.code === 'ADS_NOT_LOADED' ? this.loadAndShow(ready, request) : request.failed(failure),
      );
    }
    request.loading(request.waived);
    Promise.resolve(this.unloaded.shift() ?? newInstance()).then(
      (ad) => this.loadAndShow(ad, request),
      (failure: Failure) => request.failed(failure),
    );
  }

  private loadAndShow(ad: AdInstance, request: AdRequest): void {
    const failed = (failure: Failure) => {
      if (!NO_AD.includes(failure.code ?? '')) return request.failed(failure);
      this.unloaded.push(ad);
      request.rewarded();
    };
    request.loading(request.waived);
    ad.loadAsync().then(() => {
      // An ad that has taken too long is there for the next request.
      if (request.destroyed) this.loaded.push(ad);
      else this.show(ad, request, failed);
    }, failed);
  }

  private show(ad: AdInstance, request: AdRequest, failed: (failure: Failure) => void): void {
    request.shown();
    ad.showAsync().then(() => this.shown(request), failed);
  }

  private shown(request: AdRequest): void {
    request.rewarded();
    this.preloadAd();
  }
}

const newInstance = () => fsdk().getRewardedVideoAsync(gameConfig.channel_settings.ad_unit);
