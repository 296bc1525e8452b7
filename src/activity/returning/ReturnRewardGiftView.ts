/*
 * Tells a player how long they were away, shows the heads of other players, and pays a reward. The
 * opener hands in the data through `updateView`, and the claim button leads to the rest. A paid
 * claim passes a callback along with the reward, which closes the page and then puts the
 * recommended gift on offer. A refused claim asks the server whether the reward is still owed
 * before the page may close.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { AWAY_FOR } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { activateGift } from './requests';
import type { WelcomeInfo } from './wire';

/** Greets a player who has been away. It has no close button: the reward is taken on the way in. */
export class ReturnRewardGiftView extends ui.game.returnPlayer.ReturnRewardUI {
  override init(): void {
    super.init();
    this.get_reward_btn.onClick(this, this.claim);
    this.lihua_open.on('complete', this, () => {
      this.lihua_box.visible = false;
    });
    this.lihua_open.play();
  }

  updateView({ leave_days: num, players_info, reward_id }: WelcomeInfo): void {
    this.leave_time.text = GameLanguage.getFormatTextByTextID(AWAY_FOR, { num });
    // The boxes set the pace, not the players: two players leave the last two of four boxes
    // hidden, and a fifth player wouldn't be shown.
    for (const [i, box] of this.heads.children.entries()) {
      const player = players_info[i];
      box.visible = player !== undefined;
      if (player) box.getChildByName<PlayerHeadBox>('imgHead')!.skin = player.icon;
    }
    showGoods(this.rewards, getRewardContentByRewardId(reward_id));
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_player_return');
  }

  private claim(): void {
    // The page may be gone by the time this runs, hence the check. The gift is activated either
    // way.
    const seen = Handler.once(null, () => {
      if (!this.destroyed) this.closeView();
      activateGift('back_flow_play/unconditional_active_back_flow_recommend_gift');
    });
    GameMessageMgr.ask(
      'back_flow_play/get_back_flow_reward',
      {},
      ({ reward_list: data }) => notify('COMMON_GET_AWARD', { data, with_bg: true, callback: seen }),
      {
        hold: this.get_reward_btn,
        needReSend: true,
        onRefused: (refusal) => {
          showReason(refusal);
          if (!this.destroyed) this.closeUnlessOwed();
        },
      },
    );
  }

  /** The reward may have been paid although its reply was lost. The scene behind the page mustn't wait for ever. */
  private closeUnlessOwed(): void {
    // A `reward_id` of 0 means that nothing is owed, so the page closes. With another id it stays
    // open, and the player can tap the button again.
    const checked = ({ reward_id }: WelcomeInfo) => reward_id === 0 && this.closeView();
    const options = {
      page: this,
      hold: this.get_reward_btn,
      // If this question fails too, the page closes, because its closing is what lets the scene's
      // checks go on.
      onRefused: () => this.closeView(),
    };
    GameMessageMgr.ask('back_flow_play/query_back_flow_info', {}, checked, options);
  }
}
