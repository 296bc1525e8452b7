import { host, type Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { screenRect } from '#util/display/screenRect';
import { miniHost } from '../../miniHost';

declare module '../../miniHost' {
  interface MiniHost {
    createBannerAd?(options: { adUnitId: string; style: BannerStyle }): BannerAd;
  }
}

/** In host pixels. */
export interface BannerStyle {
  left: number;
  top: number;
  width: number;
}

export interface BannerAd {
  onLoad(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
  show(): Promise<unknown>;
  hide(): void;
  destroy(): void;
}

/** Hosts reject narrower banners. */
const MIN_WIDTH = 300;

/** The host's banner ad, of which there is at most one. */
export class Banner {
  private ad?: BannerAd;
  private isWanted = false;

  /** Shows a new banner over a placeholder of a page. Errors are only logged. */
  show(adUnitId: string, placeholder: Node): void {
    this.ad?.destroy();
    const rect = screenRect(placeholder);
    const width = Math.min(Math.max(rect.width, MIN_WIDTH), host.screenSize!().height);
    const style = { width, top: rect.top, left: rect.left + (rect.width - width) / 2 };
    const ad = miniHost()?.createBannerAd?.({ adUnitId, style });
    const log = (error: unknown) => GameLogger.Log(`the banner failed: ${JSON.stringify(error)}`);
    this.ad = ad;
    this.isWanted = true;
    ad?.onError(log);
    ad?.onLoad(() => this.isWanted && ad.show().catch(log));
  }

  /** Also keeps a banner that is still loading from appearing. */
  hide(): void {
    this.isWanted = false;
    this.ad?.hide();
  }
}
