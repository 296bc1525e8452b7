/*
 * Builds the bakery from two pages, one over the other, and ties the scene's music to the
 * platform's show and hide events. Both pages are created together, and the drawing page is merely
 * hidden, so the player can go to and fro without either being built again.
 */
import { GameFacade, notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { VexaMediator } from '#scene/VexaMediator';
import { EntryScene } from '#ui/entry/EntryScene';
import { DonutDrawingView } from './DonutDrawingView';
import { DounutMakingView } from './DounutMakingView';

class DonutSceneMediator extends VexaMediator<DonutScene> {
  static override readonly NAME = 'DonutSceneMediator';

  override readonly notifications: NotificationHandlers = {
    PLATFORM_ON_SHOW: () => notify('RESUME_CUR_SCENE_MUSIC'),
    PLATFORM_ON_HIDE: () => notify('PAUSE_CUR_SCENE_MUSIC'),
  };
}

/** The donut bakery. The music of the board goes on. */
export class DonutScene extends EntryScene {
  static readonly NAME = 'DonutScene';
  override readonly sceneType = SceneEnum.DONUT_SCENE;
  override readonly shouldRollScreen = true;
  /** On the awning, above the title. */
  override readonly bannerPlace = { x: 118, y: 6 };
  protected override readonly group = 'DONUT_MAKE_BASE';
  /**
   * Null until `createFirstViews` has run, as is `donutDrawing`, which is set second. Code that
   * waits for the drawing page therefore finds this one too.
   */
  donutMaking: DounutMakingView | null = null;
  /** Lies over the making page, hidden until the player draws. */
  donutDrawing: DonutDrawingView | null = null;

  override init(): void {
    this.createDefaultSceneBg('donutBakery/bakery.jpg');
    super.init();
  }

  protected override createFirstViews(): void {
    this.zOrder = 10;
    this.donutMaking = new DounutMakingView();
    // The drawing page gets 10 against this 5, which keeps it on top.
    this.donutMaking.zOrder = 5;
    this.donutMaking.init();
    this.addChildRelativePos(this.donutMaking);
    this.donutDrawing = new DonutDrawingView();
    this.donutDrawing.zOrder = 10;
    // Hidden before it joins the scene, so it does not cover the making page on entry.
    this.donutDrawing.visible = false;
    this.donutDrawing.coverScreen();
    this.donutDrawing.init();
    this.addChildRelativePos(this.donutDrawing);
    // Registered last, when both page fields are set.
    GameFacade.getInstance().registerSceneMediator(new DonutSceneMediator(this));
  }
}
