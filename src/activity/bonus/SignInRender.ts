import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { type Button, clock, Handler, type Image } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { AD_POS } from '#platform/AD_POS';
import { watchedAds } from '#platform/watchedAds';
import { applyAdIconSwitch } from '#ui/adIcon';
import { watchAd } from '#ui/watchAd';
import { BonusTab } from './BonusTab';
import type { PresentView } from './PresentView';
import { REWARD_STATE, type SignInReward } from './wire';

const { NOT_RECEIVED, RECEIVED, INVALID } = REWARD_STATE;

const needsAd = () => ModuleSwitchMgr.isModuleOpen('SIGN_IN_AD_OPEN');

/** The tab with a reward for each of the day's windows. Their states follow the server's clock. */
export abstract class SignInRender extends BonusTab {
  /** Whether a claim with an ad is followed by the offer of ad-free play. */
  protected readonly offersAdFree: boolean = false;
  protected rewards: readonly SignInReward[] = [];

  constructor(page: PresentView) {
    super(page);
    clock.loop(1000, page, () => this.update());
  }

  /** Draws the tab. Runs again each second. */
  protected abstract doRender(now: number): void;

  override load(): void {
    const fill = ({ content }: ReplyOf<'login_reward/query_state'>) => {
      this.rewards = content;
      this.update();
    };
    GameMessageMgr.ask('login_reward/query_state', {}, fill, { page: this.page });
  }

  /** Lets a button claim the reward of a window. Its icon shows whether an ad comes first. */
  protected makeClaim(button: Button, typeOf: () => number): void {
    const icon = button.getChildByName<Image>('iconWatch')!;
    applyAdIconSwitch(icon);
    icon.visible = needsAd();
    if (!icon.visible) button.labelNode.left = button.labelNode.right;
    button.onClick(this.page, () => this.claimWindow(typeOf(), button), { throttle: 500 });
  }

  private claimWindow(type: number, button: Button): void {
    const send = () =>
      this.claim('login_reward/get_reward', { type }, button, (claimed) => this.claimed(claimed));
    if (needsAd()) return watchAd({ pos: AD_POS.LOGIN_REWARD_AD, hold: [button] }, send);
    watchedAds().success_view_ad = false;
    send();
  }

  private claimed({ reward: data }: ReplyOf<'login_reward/get_reward'>): void {
    const offer = () => notify('CHECK_SHOW_AD_VIP', AD_POS.LOGIN_REWARD_AD);
    notify('COMMON_GET_AWARD', {
      data,
      with_bg: true,
      ...(this.offersAdFree && { callback: Handler.once(null, offer) }),
    });
  }

  private update(): void {
    const now = Now() / 1000;
    if (this.rewards.length === 0) return;
    for (const reward of this.rewards) {
      const [start, end] = reward.timestamp_range;
      if (reward.state !== RECEIVED) reward.state = start <= now && now < end ? NOT_RECEIVED : INVALID;
    }
    this.doRender(now);
  }
}
