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
    if (ready) return this.show(ready, request);
    Promise.resolve(this.unloaded.shift() ?? newInstance()).then(
      (ad) => this.loadAndShow(ad, request),
      (failure: Failure) => request.failed(failure),
    );
  }

  private show(ad: AdInstance, request: AdRequest): void {
    request.shown();
    ad.showAsync().then(
      () => this.shown(request),
      (failure: Failure) =>
        failure.code === 'ADS_NOT_LOADED' ? this.loadAndShow(ad, request) : request.failed(failure),
    );
  }

  private loadAndShow(ad: AdInstance, request: AdRequest): void {
    const failed = (failure: Failure) => {
      if (!NO_AD.includes(failure.code ?? '')) return request.failed(failure);
      this.unloaded.push(ad);
      request.rewarded();
    };
    request.loading();
    ad.loadAsync()
      .then(() => {
        request.shown();
        return ad.showAsync();
      })
      .then(() => this.shown(request), failed);
  }

  private shown(request: AdRequest): void {
    request.rewarded();
    this.preloadAd();
  }
}

const newInstance = () => fsdk().getRewardedVideoAsync(gameConfig.channel_settings.ad_unit);
