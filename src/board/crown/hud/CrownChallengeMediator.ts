/*
 * Connects the crown challenge's HUD to the game. Level info goes to the view and the milestone
 * track, commit results go to the overtaking display or the result box, and hits become effects.
 * `init` wires the buttons and starts the countdown, whose end sends EVENT_START_GAME; until then
 * the board ignores presses. After the result box, a new query brings the next challenge without
 * another countdown.
 */
import { CROWN_SHARE_TITLE } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { renderText } from '#util/text/renderText';
import { alignWithBoard } from '../../hud/alignWithBoard';
import { createCoinBurst, playHitEffect } from '../../hud/hitEffects';
import type { HitScore } from '../../turn/notifications';
import { WHEEL } from '../../wheel/wheelLook';
import { crownLevelInfo } from '../crownLevelInfo';
import { RANK_TYPE } from '../wire';
import type { CrownChallengeView } from './CrownChallengeView';
import { KnifeRows } from './KnifeRows';
import { MilestoneTrack } from './MilestoneTrack';

const BURST_FRAMES = 10;
const HIT = { x: WHEEL.x, y: WHEEL.y + 150 };
const HIT_VARIANTS = 3;

/** A sound for each step of the countdown: 3, 2, 1, go. */
const BEATS = ['ui_option_click', 'ui_option_click', 'ui_option_click', 'ui_hint'] as const;
/**
 * The sounds run on the clock beside the animation, at 0, 667, 1334 and 2001 ms, so this has to
 * match the length of a step in the layout.
 */
const BEAT_MS = 667;

/** Runs the crown challenge's HUD: its countdown, buttons, effects and result box. */
export class CrownChallengeMediator extends VexaMediator<CrownChallengeView> {
  static override readonly NAME = 'CrownChallengeMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_CRWON_LEVEL_INFO: (info) => {
      this.view.updateLevelInfo(info);
      this.track.update(info);
    },
    // The board sends this before it prepares its next turn, so the reply for that turn cannot
    // have changed `myRank` yet.
    EVENT_SUPRESS_PLAYER: (result) => this.view.showSupress(result, crownLevelInfo().myRank),
    EVENT_END_GAME: (result) => {
      notify('PLAY_EFFECT', 'ui_settlement');
      this.view.endGame(result, crownLevelInfo().newReward);
    },
    KNIFE_HIT_COIN_REWARD: (scores) => this.showHits(scores),
    // The short delay lets the effect of the last hit begin before the burst covers it.
    EVENT_HIT_ALL_AWARD: () => clock.frameOnce(BURST_FRAMES, this, () => this.coinBurst('ani2')),
  };

  /**
   * These initialisers run straight after the base constructor and read `this.view`, so the view
   * must be set by then.
   */
  private readonly track = new MilestoneTrack(this.view);
  private readonly coinBurst = createCoinBurst(this.view.field);

  override init(): void {
    const { view } = this;
    alignWithBoard(view);
    new KnifeRows(view);
    view.list_players.onRender(this, (row, { surpass_icon }: { surpass_icon: string }) => {
      row.getChildByName('img_head').skin = surpass_icon;
    });
    view.btn_back.onClick(this, this.back);
    view.btn_rank.onClick(this, () => notify('REQ_GET_RANK', { type: RANK_TYPE, begin: 0, end: 100 }));
    // The throttle drops further taps for two seconds, so a double tap shares only once.
    view.box_settlement.getChildByName('share').onClick(this, this.onShare, { throttle: 2000 });
    view.box_settlement.getChildByName('next').onClick(this, this.playAgain);
    this.countDown();
  }

  private countDown(): void {
    // The listener is attached before the animation plays and fires once, so the board is released
    // a single time.
    this.view.daojishi.once('complete', this, () => notify('EVENT_START_GAME')).play();
    for (const [i, sound] of BEATS.entries())
      clock.once(i * BEAT_MS, this, () => notify('PLAY_EFFECT', sound));
  }

  private back(): void {
    notify('SWITCH_SCENE', { from: SceneEnum.CROWN_CHALLENGE_SCENE, to: SceneEnum.GAME_SCENE });
  }

  private playAgain(): void {
    // Hides the box and clears `coversScene` together, then stops the box's timeline so that it
    // does not run on unseen. The query comes last, when the board is in view again.
    this.view.box_settlement.visible = this.view.coversScene = false;
    this.view.jiesuan2.stop();
    notify('QUERY_CROWN_GAME_INFO');
  }

  private onShare(): void {
    sdkPlatform()?.share({
      shareId: String(CROWN_SHARE_TITLE),
      title: renderText(getTextById(CROWN_SHARE_TITLE), { num: crownLevelInfo().level }),
      imagePath: ResManager.getShareDir('crown/00001.jpg'),
      query: 'share_type=crown_challenge',
    });
  }

  /** Plays one effect for each crown that the knife hit. */
  private showHits(scores: readonly HitScore[]): void {
    // Joins the item kinds of all scores into one list, with one effect for each entry. Four
    // entries play ani1, ani2, ani3 and ani1 again; the empty list of a miss plays none.
    const crowns = scores.flatMap(({ shootItemType }) => shootItemType);
    for (const i of crowns.keys())
      playHitEffect(this.view.field, 'CrownHit', HIT, `ani${(i % HIT_VARIANTS) + 1}`);
  }
}
