/*
 * Links the puzzle page with PuzzleMgr. Taps go out as notifications, and a successful placing
 * comes back as USE_FRAGS_SUCC, which starts one flight per fragment. Each landing redraws the
 * board, and the last one starts the celebration if the image is finished. The final reward waits
 * in `bigRewardData` until the animation ends or the page is removed, whichever comes first.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { NO_PIECE_FITS, PIECE_ALREADY_PLACED, PUZZLE_PRIZES_WON } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, ANI_FRAME_INTERVAL as F } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { centreIn } from '#ui/fly/pointIn';
import { flyFragment, popCoins } from './flyFragment';
import type { PuzzleGameView } from './PuzzleGameView';
import { maxRewardsPerWeek, type Placed, PuzzleMgr } from './PuzzleMgr';
import { FRAGMENTS } from './wire';

/** The frames between two fragments' flights, and from the last landing to the completion. */
const [STAGGER, COMPLETION_DELAY] = [5, 13];

/** Places, gives and asks for fragments, and animates their placing. */
export class PuzzleGameMediator extends VexaMediator<PuzzleGameView> {
  static override readonly NAME = 'PuzzleGameMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_PUZZLE_VIEW: () => this.showPuzzle(),
    UPDATE_FRAG_CNT: () => this.view.renderFragsList(),
    USE_FRAGS_SUCC: (placed) => this.show_use_frags_succ(placed),
  };

  private readonly puzzle = PuzzleMgr.getInstance();
  /** The reward of a finished image that is still being celebrated. */
  private bigRewardData: readonly ItemAmount[] | null = null;

  override init(): void {
    const { view } = this;
    view.btnApplyAll.onClick(this, this.applyAllFrags, { throttle: 1000 });
    view.btn_use.onClick(this, this.onBtnUse);
    view.btn_handsel.onClick(this, () =>
      notify('SHOW_ATTENTION_VIEW', { item: this.takeSelected(), type: 'give', is_bag: true }),
    );
    view.btn_require.onClick(this, () => notify('REQ_PUZZLE_FRAG', this.takeSelected()));
    view.huishou.on('complete', this, this.playPuzzleCompleteEffect);
  }

  override onRemove(): void {
    super.onRemove();
    this.playPuzzleCompleteEffect();
  }

  private showPuzzle(): void {
    const { view, puzzle } = this;
    // Data that arrives while the page is closing must not open it again.
    if (!puzzle.puzzle_data || view.closing) return;
    view.renderView(puzzle.puzzle_data);
    view.openView();
    notify('REQ_SYNC_PROP', [...FRAGMENTS]);
  }

  private applyAllFrags(): void {
    const frags = this.puzzle.placeable();
    // Checked before the empty list, so that a player who has won all the week's prizes is told so
    // even if no piece fits.
    if (this.puzzle.puzzle_data?.get_reward_cnt === maxRewardsPerWeek())
      return tip(PUZZLE_PRIZES_WON, 'not suit frag');
    if (frags.length === 0) return tip(NO_PIECE_FITS, 'not suit frag');
    notify('USE_PUZZLE_FRAG', frags);
    notify('PLAY_EFFECT', 'ui_hint');
  }

  private onBtnUse(): void {
    // The bubble stays open for a piece that is already placed, since only takeSelected() closes
    // it.
    if (this.puzzle.isPlaced(this.view.selected)) tip(PIECE_ALREADY_PLACED, 'frag done');
    else notify('USE_PUZZLE_FRAG', [this.takeSelected()]);
  }

  /** Closes the bubble and returns its fragment. */
  private takeSelected(): number {
    // The selection is read after the bubble is hidden, so hideBubbleBox() must leave `selected`
    // as it is.
    this.view.hideBubbleBox();
    return this.view.selected;
  }

  private show_use_frags_succ({ frags, reward, big_reward }: Placed): void {
    const { view } = this;
    // Stored before any flight starts, because landed() reads it to decide whether to celebrate.
    if (this.puzzle.isPuzzleComplete()) this.bigRewardData = big_reward;
    notify('PLAY_EFFECT', 'ui_jigsaw_one');
    for (const [i, type] of frags.entries()) {
      // All fragments are added in this loop, before the first can land, so the set is empty only
      // after the last landing.
      view.flying.add(type);
      const fly = () =>
        flyFragment(view, centreIn(view, view.cellOf(type)), view.placeOf(type), () =>
          this.landed(type, reward[i]),
        );
      // Three fragments start at frames 0, 5 and 10. The positions are looked up when each flight
      // starts, not here.
      clock.once(i * STAGGER * F, this, fly);
    }
  }

  private landed(type: number, reward: ItemAmount | undefined): void {
    const { view } = this;
    // Removed before the board is drawn, so that the drawing no longer finds this piece in flight.
    view.flying.delete(type);
    view.renderBoxPuzzle();
    if (reward?.type === ITEM_PROP_TYPE.COIN) popCoins(view, view.placeOf(type), reward.amount);
    // Earlier landings stop here, and so does the last one if the image is not finished.
    if (view.flying.size > 0 || !this.bigRewardData) return;
    AniProxy.playLiHua(view);
    clock.once(COMPLETION_DELAY * F, this, () => {
      view.huishou.play();
      notify('PLAY_EFFECT', 'ui_jigsaw_done');
    });
  }

  /** Also runs if the page closes before the celebration has ended. */
  private playPuzzleCompleteEffect(): void {
    // Taken and cleared before it is collected, so that the animation's end and the page's removal
    // cannot both collect it.
    const reward = this.bigRewardData;
    this.bigRewardData = null;
    if (reward) this.puzzle.collectCompletion(reward);
  }
}
