/*
 * Routes notifications to the turn's event pages, to the scene and its dog, and to other scenes.
 * The handlers from turnEvents work without the view. The dog's reactions need the park, which is
 * null until the scene is visible.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { flyCoins } from '#hud/currency/flyCoins';
import { VexaMediator } from '#scene/VexaMediator';
import { showBigAward, showGroupRedBag, showGuessEvent, showOtherEvent } from '../rewards/turnEvents';
import type { BoardScene } from './BoardScene';
import { navigationFrom } from './navigation';

/** Shows a turn's events and handles navigation to other scenes. */
export class GameSceneMediator extends VexaMediator<BoardScene> {
  static override readonly NAME: string = 'GameSceneMediator';

  /**
   * The scene type is read once, on construction, so the view must have it by then.
   */
  override readonly notifications: NotificationHandlers = {
    ...navigationFrom(this.view.sceneType),
    USE_SHARE_OR_TRICK_TREAT_RET: showBigAward,
    USE_GUESS_ITEM_RET: showGuessEvent,
    SHOW_OTHER_EVENT: showOtherEvent,
    RESPONSE_USE_SINGLE_ITEM: showGroupRedBag,
    KNIFE_HIT_AWARD_RET: () => this.celebrateHit(),
    HIT_ALL_CROWNS: () => this.view.park?.dog.cheer(),
    UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW: ({ visible }) =>
      this.view.fullScreenViewOpenUpdateLocalView(visible),
  };

  get gameScene(): BoardScene {
    return this.view;
  }

  /** Flies coins to their counter behind the board, so that they don't obstruct aiming. */
  private celebrateHit(): void {
    const { park } = this.view;
    if (!park) return;
    // The dog ignores this during a cheer, so a hit can't cut short the celebration for all
    // crowns.
    park.dog.hop();
    flyCoins(park, { from: { x: 360, y: 700 }, withSound: false });
  }
}
