import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { LaunchOptions } from '../../miniHost';

const STORED = 'ADComeFrome';

interface Source {
  wx_scene?: number;
  wx_referrerInfo?: unknown;
  ad_channel?: string;
  wx_adinfoid?: string;
  query: object;
}

/** The ad that brought the player to the game. It is stored until a login has reported it. */
export class AdSource {
  private comeFrom: Source | null = null;

  /** Only the first ad counts. */
  note({ scene, referrerInfo, query }: LaunchOptions): void {
    if (this.comeFrom || !query?.weixinadinfo) return;
    const [wx_adinfoid] = query.weixinadinfo.split('.');
    this.comeFrom = {
      wx_scene: scene,
      wx_referrerInfo: referrerInfo,
      ad_channel: query.ad_channel,
      wx_adinfoid,
      query,
    };
    LocalStorageMgr.setJSON(STORED, this.comeFrom);
  }

  /** The source in the form that the server and the reports expect; null if there is none. */
  getChannelExtra(): { query: object } | null {
    if (!this.comeFrom) return null;
    const { wx_scene, ...rest } = this.comeFrom;
    return Object.assign({ wx_sence: wx_scene }, rest);
  }

  /** Returns the source of this or an earlier run, and forgets it. */
  take(): { query: object } | null {
    this.comeFrom ??= LocalStorageMgr.getJSON(STORED);
    const extra = this.getChannelExtra();
    this.comeFrom = null;
    LocalStorageMgr.setItem(STORED, '');
    return extra;
  }
}
