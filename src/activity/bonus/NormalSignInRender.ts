/*
 * Runs the sign-in tab that shows up to three rewards as cards, one for each time window. The
 * constructor ties each card to the window at its position, and each render fills the cards from
 * the rewards at the same positions. A card shows one of three things at its foot: the claim
 * button, a tick, or a text that says why there is nothing to claim.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { SIGN_IN_LATER, SIGN_IN_MISSED, SIGN_IN_NOT_NOW } from '#config/TextId';
import { tip } from '#config/tip';
import type { Button, Label } from '#engine';
import { showGoods } from '#ui/reward/showItems';
import { twoDigits } from '#util/time/durations';
import type { PresentView } from './PresentView';
import { SignInRender } from './SignInRender';
import { REWARD_STATE, type SignInReward } from './wire';

const { NOT_RECEIVED, RECEIVED, INVALID } = REWARD_STATE;

/** Shows the rewards side by side, each with its window. */
export class NormalSignInRender extends SignInRender {
  readonly box = this.page.boxQiandao;
  private readonly cards = [this.page.boxReward0, this.page.boxReward1, this.page.boxReward2];

  constructor(page: PresentView) {
    super(page);
    for (const [type, card] of this.cards.entries()) {
      const button = card.getChildByName<Button>('btnGet')!;
      // The claim sends the card's position, while its contents come from `rewards[i]`, so the
      // rewards must be in the order of their types.
      this.makeClaim(button, () => type);
      // The tip appears only while the claim button is hidden, which includes a reward already
      // received.
      card.onClick(page, () => button.visible || tip(SIGN_IN_NOT_NOW, 'Sign_get_reward'));
    }
  }

  protected override doRender(now: number): void {
    for (const [i, card] of this.cards.entries()) {
      const reward = this.rewards[i];
      card.visible = reward !== undefined;
      if (reward) this.showCard(card, reward, now);
    }
  }

  private showCard(
    card: PresentView['boxReward0'],
    { type, state, reward_id, timestamp_range }: SignInReward,
    now: number,
  ) {
    card.skin = `game/common/${state === NOT_RECEIVED ? 'row_gold' : 'row'}.png`;
    card.getChildByName<Label>('labelReceiveTime')!.text = getReceiveTimeText(type);
    showGoods(card.getChildByName('boxGoods')!, getRewardContentByRewardId(reward_id));
    card.getChildByName('btnGet')!.visible = state === NOT_RECEIVED;
    card.getChildByName('imgReceived')!.visible = state === RECEIVED;
    const label = card.getChildByName<Label>('labelCanGet')!;
    label.visible = state === INVALID;
    // The same state covers a window that hasn't begun and one that has passed; only its start
    // tells them apart. For a start of 1000, a time of 999 means later and 1000 or more means
    // missed.
    label.text = GameLanguage.getTextById(now < timestamp_range[0] ? SIGN_IN_LATER : SIGN_IN_MISSED);
  }
}

/** A window, as in 08:00-10:00. */
function getReceiveTimeText(type: number): string {
  // A type without configured hours gives an empty text.
  const hours = ConstVal('SIGNIN_REWARD_TIME', [])[type] ?? [];
  return hours.map((hour) => `${twoDigits(hour)}:00`).join('-');
}
