/*
 * Builds the scene of one home on top of the shared entry scene, adding a room background, the
 * player's bar and a flag for visits.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { UserInfoView } from '#hud/widgets';
import type { HomeSceneData } from '#scene/SceneCommand';
import { EntryScene } from '#ui/entry/EntryScene';

/** Above the home and its furniture. */
const BAR_ORDER = 60;

/** A home: the player's own, or one that is visited. */
export class HomeScene extends EntryScene {
  static readonly NAME = 'HomeScene';
  override readonly sceneType = SceneEnum.HOME_SCENE;
  override readonly isVisit: boolean;
  protected override readonly group = 'HOME_BASE';

  constructor(readonly home: HomeSceneData) {
    super();
    // Set only after `super()` returns, so the base constructor can't rely on `home` or `isVisit`.
    this.isVisit = !home.isOwnHouse;
  }

  override init(): void {
    // The background is made before the base class sets up the rest.
    this.createDefaultSceneBg('bg/room.jpg', 720, 1560);
    super.init();
  }

  protected override createFirstViews(): void {
    const bar = new UserInfoView();
    bar.zOrder = BAR_ORDER;
    this.addChildToTopLeft(bar);
  }
}
