import type { RewardItem } from '#config/rewards';
import { Now } from '#core/serverTime';
import type { PartOf } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { toBigNumberString } from '#util/text/numberTexts';
import { showTimeBySecond } from '#util/time/durations';
import type { AdOffer } from './wire';

export enum AdMarketState {
  RECEIVE = 0,
  PENDING = 1,
  REACH_MAX = 2,
}
const { RECEIVE, PENDING, REACH_MAX } = AdMarketState;
/** The type of a box's own cooldown, which is shown with hours. */
const OWN_WAIT = 1;

type BoxNode = PartOf<ui.game.GeneralReward4UI['boxQiandao'], 'boxReward1'>;

/** One box of the ad market: its next reward and when it becomes available. */
export class AdBox {
  offer: AdOffer | null = null;

  constructor(private readonly node: BoxNode) {}

  get button() {
    return this.node.getChildByName('btnDone');
  }

  get state(): AdMarketState {
    if (this.offer!.next_receive_index === -1) return REACH_MAX;
    return this.secondsLeft > 0 ? PENDING : RECEIVE;
  }

  show(offer: AdOffer, { icon, amount }: RewardItem): void {
    this.offer = offer;
    this.node.getChildByName('imgGoods').skin = ResManager.getResDir(icon);
    this.node.getChildByName('labelNum').text = `+${toBigNumberString(amount)}`;
    this.refresh();
  }

  /** Updates the box for the current server time. A box without server data is left unchanged. */
  refresh(): void {
    if (!this.offer) return;
    const { button, state } = this;
    const isPending = state === PENDING;
    button.visible = state !== REACH_MAX;
    button.gray = isPending;
    button.labelNode.visible = button.getChildByName('iconWatch').visible = state === RECEIVE;
    this.node.getChildByName('labelCanGet').visible = state === REACH_MAX;
    const time = button.getChildByName('labTime');
    time.visible = isPending;
    if (!isPending) return;
    const seconds = Math.ceil(this.secondsLeft);
    time.text = this.offer.cd_type === OWN_WAIT ? showTimeBySecond(seconds) : String(seconds);
  }

  private get secondsLeft(): number {
    return this.offer!.next_receive_time - Now() / 1000;
  }
}
