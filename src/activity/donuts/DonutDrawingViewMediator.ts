/*
 * Takes a drawing from the sheet to the finished donut. When the view has played its ending, the
 * canvas sends DRAW_DONE, and the points go out with REQ_MAKE_DONUT. The answer comes back as a
 * notification that carries the drawing, which is compared with the one in sent to tell whether it
 * still concerns the open sheet. A donut that matches is presented on the page; one that doesn't
 * is simply awarded.
 */
import { getDonutInfoConfig } from '#config/donuts';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DONUT_STRENGTH } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { holdClicks, loadOne } from '#engine';
import { SHARE_TYPE } from '#platform/share/enums';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { canMakeDonut, show_lack_inspiration_msg, showDrawCostSpirit } from './cost';
import type { DonutDrawingView } from './DonutDrawingView';
import { amountIn } from './donuts';
import { awardDonut, sendReqMakeDonutCount } from './requests';
import { shareDonut } from './shareDonut';

/** Where the button for showing off is: alone in the middle, or beside the other. */
const [ALONE, BESIDE] = [215, 60];

/**
 * Derived from the notification, so that the two can't drift apart.
 */
type MadeDonut = Notifications['UPDATE_DONUT'];

/** Sends finished drawings to the server, and presents the donuts that they become. */
export class DonutDrawingViewMediator extends VexaMediator<DonutDrawingView> {
  static override readonly NAME = 'DonutDrawingViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_DONUT: (donut) => this.load(donut),
    // Arrays are compared by identity, so a refusal of an earlier drawing leaves a newer sheet
    // alone, even if both hold the same numbers.
    DONUT_REFUSED: (drawing) => drawing === this.sent && this.view.keepDrawing(),
    CLOSE_DONUT_DRWAING: (drawing) => drawing === this.sent && this.view.closeView(),
    UPDATE_INSPIRATION: () => showDrawCostSpirit(this.view.labelNum),
    UPDATE_DONUT_COUNT: () => showDrawCostSpirit(this.view.labelNum),
  };

  /**
   * Stays null until the first donut arrives; the collection then opens without scrolling, and
   * there is nothing to share.
   */
  private lastDonut: MadeDonut | null = null;
  /** The drawing that has been sent last, until the next one is begun. */
  private sent: readonly number[] | null = null;

  override init(): void {
    const { view } = this;
    view.btnDoMake.onClick(this, () => view.finish());
    view.btnMake.onClick(this, this.makeAgain);
    view.btnShowoff.onClick(this, this.showOff);
    view.btnBack.onClick(this, this.onBtnBack);
    view.btnCollection.onClick(this, () => notify('SHOW_DONUT_COLLECTION_VIEW', this.lastDonut?.type));
    view.spCanvas.on('DRAW_DONE', this, () => {
      // Read just once, because the getter builds a new array each time and a second one would
      // never match the answer. It is kept before the request goes out, so that even an immediate
      // answer finds it.
      const { points } = view;
      this.sent = points;
      notify('REQ_MAKE_DONUT', points);
    });
    sendReqMakeDonutCount();
  }

  /** Opens the page with an empty sheet. */
  showMakingView(): void {
    // From here on, the answer to an earlier drawing no longer matches, so its donut is awarded
    // without disturbing the new sheet.
    this.sent = null;
    this.view.startDrawing();
  }

  /** The donut shows even if the player has gone back meanwhile: they have paid for it. */
  private load(donut: MadeDonut): void {
    this.lastDonut = donut;
    // A type without a row ends here, which is why show() may take the row for granted.
    const row = getDonutInfoConfig()[donut.type];
    if (row) loadOne(ResManager.getResDir(row.cRes), this, () => this.show(donut));
  }

  /**
   * Runs only when the picture has loaded, so the comparison also notices a drawing begun during
   * the loading.
   */
  private show(donut: MadeDonut): void {
    // The player may have begun another drawing meanwhile.
    if (donut.drawing !== this.sent) return awardDonut(donut);
    const { view } = this;
    const { type, firstDonut, firstDonutKind } = donut;
    const { cReward, cRepeatReward } = getDonutInfoConfig()[type]!;
    // Only the first donut of a kind earns stars: a reward of 5 shows as +5, while a repeat gives
    // 0 and hides the star.
    const stars = firstDonutKind ? amountIn(cReward) : 0;
    view.openView();
    view.boxDraw.visible = false;
    view.newDonut.set(type, firstDonutKind);
    view.imgDraw.showTexture(view.spCanvas.lines);
    view.imgLevel.visible = firstDonutKind;
    view.labelStrength.text = GameLanguage.getFormatTextByTextID(DONUT_STRENGTH, {
      val0: amountIn(cRepeatReward),
    });
    view.imgStar.visible = stars > 0;
    view.labelStar.text = `+${stars}`;
    // The very first donut offers no second drawing, so the button for showing off moves to the
    // middle, from 60 to 215.
    view.boxMake.visible = !firstDonut;
    view.boxShowoff.x = firstDonut ? ALONE : BESIDE;
    view.newDonut.reveal();
    AniProxy.playLiHua(view);
  }

  private makeAgain(): void {
    if (!canMakeDonut()) return show_lack_inspiration_msg();
    const { view } = this;
    // Both buttons stay blocked while the donut leaves, so that a second tap can't start this
    // again or share midway.
    const release = holdClicks(view.btnMake, view.btnShowoff);
    notify('PLAY_EFFECT', 'ui_makedonut_done');
    view.newDonut.leave(() => {
      release();
      this.showMakingView();
    });
  }

  private showOff(): void {
    if (this.lastDonut) {
      const { type } = this.lastDonut;
      shareDonut(type, SHARE_TYPE.SHARE_DONUT_DRAWING, 'DonutDrawingView', 'get donut return');
    }
    // The page closes in either case, with or without something to share.
    this.onBtnBack();
  }

  private onBtnBack(): void {
    this.view.closeView();
    notify('PLAY_EFFECT', 'ui_hint');
    // Asks for the stars anew, as a new kind may have added some.
    notify('REQ_SYNC_PROP', [T.STAR]);
  }
}
