import { GameLanguage } from '#config/GameLanguage';
import { THROWS_EARN_MORE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_GUIDE } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { type OpenOptions, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import * as ui from '#ui/pages';

/** Announces a new star bonus, which waits for OK, or a better rank, which hides itself. */
export class StarMessageView extends ui.game.Msgtips02UI {
  /** The places gained while the bonus was visible. */
  private waitingRise = 0;

  override init(): void {
    super.init();
    this.msgBox1.visible = false;
    this.btnOK.onClick(this, this.onBtnOK);
    this.gold_jc02.on('complete', this, this.destroy);
  }

  showStarBuffMsg1(star: number, percent: number): void {
    this.starNumText.text = star;
    this.bonusText.text = `+${percent}%`;
    this.percentText.text = GameLanguage.getFormatTextByTextID(THROWS_EARN_MORE, { val0: percent });
    this.gold_jc02.stop();
    this.visible = this.msgBox1.visible = this.coversScene = true;
    this.msgBox2.visible = false;
    if (this.gold_jc01.isPlaying) return;
    this.gold_jc01.play();
    notify('PLAY_EFFECT', 'ui_bonus_plus');
  }

  showRankRiseMsg(rise: number): void {
    if (this.msgBox1.visible) {
      this.waitingRise += rise;
      return;
    }
    this.percentText1.text = rise;
    this.visible = this.msgBox2.visible = true;
    if (!this.gold_jc02.isPlaying) this.gold_jc02.play();
  }

  private onBtnOK(): void {
    const { waitingRise } = this;
    this.destroy();
    notify('REQ_GET_USER_RANK_PLACE', 'world_rank');
    if (waitingRise > 0) showRankRise({ rise: waitingRise });
  }
}

/** Automatic dialogues resume however the notice ends. */
export function showStarBonus({ star, percent }: Body['SHOW_STAR_BUFF_MSG']): void {
  showInTurn(() =>
    open({
      opened: (view) => view.showStarBuffMsg1(star, percent),
      ended: () => notify('SET_DIALOG_AUTO_OPEN', true),
    }),
  );
}

/** Says nothing before the player can look at the ranking. The star tournament shows its own ranks. */
export function showRankRise({ rise }: { rise: number }): void {
  const { views } = PlayerProxy.getCurPlayerProxy();
  if (!views.viewShouldShow('rank') || views.viewShouldShow('star_tournament')) return;
  open({ opened: (view) => view.showRankRiseMsg(rise) });
}

/** Above the tutorial, whose mask would block the OK button. */
function open(options: OpenOptions<StarMessageView>): void {
  openView(StarMessageView, { layer: UI_ZORDER_GUIDE + 1, modal: false, hidden: true, ...options });
}
