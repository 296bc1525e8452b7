import { getRewardContentByRewardId } from '#config/rewards';
import { NOT_READY_YET } from '#config/TextId';
import { tip } from '#config/tip';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { WatchADType } from '#platform/share/watchAdLog';
import { VexaMediator } from '#scene/VexaMediator';
import { watchAd } from '#ui/watchAd';
import { type AdBox, AdMarketState } from './AdBox';
import type { AdMarketView } from './AdMarketView';
import { getOneAdMarketConf } from './adMarket';
import { claimAdReward } from './claimAdReward';
import type { AdOffer } from './wire';

/** The ad placement of each box. */
const POSITIONS = [AD_POS.AD_MARKET_AD, AD_POS.AD_MARKET_AD_2, AD_POS.AD_MARKET_AD_3];
const THROTTLE = 3000;
const LOG = {
  page: 'AdNMarketView',
  control: 'Admarket btn',
  type: WatchADType.ADMARKET,
  place: 'AdNMarketView',
};

/** Shows the server's boxes, plays their ads and claims their rewards. */
export class AdMarketViewMediator extends VexaMediator<AdMarketView> {
  static override readonly NAME = 'AdMarketViewMediator';

  override readonly notifications = {
    /** The boxes start over, and an ad for a reward of yesterday would be refused. */
    NEW_DAY: () => this.requestBoxes(),
  };

  override init(): void {
    for (const [i, box] of this.view.boxes.entries()) {
      box.button.onClick(this, () => this.onBtnReceive(box, POSITIONS[i]!), { throttle: THROTTLE });
    }
    sendActionStatistic('PageView', 'ad_market');
    this.requestBoxes();
  }

  requestBoxes(): void {
    GameMessageMgr.ask('ad_market/info', {}, ({ ad_info }) => this.updateAdMarketInfo(ad_info), {
      page: this,
      hold: this.view.boxQiandao,
    });
  }

  /** A used-up box keeps showing its last reward. One whose tables are missing stays as it was. */
  updateAdMarketInfo(offers: readonly AdOffer[]): void {
    for (const [i, box] of this.view.boxes.entries()) {
      const offer = offers[i];
      const rewards = offer && getOneAdMarketConf(offer.ad_id)?.arrReward;
      const reward = rewards?.at(offer!.next_receive_index);
      const [shown] = reward === undefined ? [] : getRewardContentByRewardId(reward);
      if (!offer || !shown) continue;
      if (offer.next_receive_index !== -1) {
        TelvoMgr.getInstance().postIOSAdToTelvo(POSITIONS[i]!, Telvotype.OnAdUIShow);
      }
      box.show(offer, shown);
    }
  }

  private onBtnReceive(box: AdBox, pos: AD_POS): void {
    if (!box.offer || box.state === AdMarketState.REACH_MAX) return;
    if (box.state === AdMarketState.PENDING) return tip(NOT_READY_YET);
    const { offer } = box;
    // A claim makes all boxes wait, so another ad would have no reward.
    const boxes = this.view.boxQiandao;
    watchAd({ pos, hold: [boxes], log: LOG }, () =>
      claimAdReward(offer, boxes, () => this.destroyed || this.requestBoxes()),
    );
  }
}
