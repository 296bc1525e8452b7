/*
 * Builds the yard in stages: the background in `init`, the player's bar in `createFirstViews`, and
 * the hub once the entry animation has finished. `loadCompete` then registers the mediator, adds
 * the hub, queues the entry checks and asks other features to refresh. The hub is built with the
 * player's bar, so the bar has to exist by then.
 */
import { BONE_ITEM_TYPES } from '#config/ITEM_PROP_TYPE';
import { GameFacade, notify } from '#core/GameFacade';
import { UI_ZORDER_BASE } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { frames } from '#engine';
import { UserInfoView } from '#hud/widgets';
import { limitLowEndTextures } from '#res/limitLowEndTextures';
import { PET_MUSIC } from '#res/sound/sceneMusic';
import { EntryScene } from '#ui/entry/EntryScene';
import { Wardrobe } from '../clothes/Wardrobe';
import { petBreedScenePrecheck } from './entryChecks';
import { PetBreedCenterView } from './hub/PetBreedCenterView';
import { PetBreedSceneMediator } from './PetBreedSceneMediator';

const CURRENCY_BAR_LAYER = 88;

/** The backyard, where dogs are bred. */
export class PetBreedScene extends EntryScene {
  static readonly NAME = 'PetBreedScene';
  override readonly sceneType = SceneEnum.PET_BREED_SCENE;
  override readonly shouldRollScreen = true;
  protected override readonly group = 'PET_BREED_BASE';
  petBreedCenterView: PetBreedCenterView | null = null;
  userInfoView: UserInfoView | null = null;

  override init(): void {
    frames.rate = 'fast';
    this.createDefaultSceneBg('sceneBg/img_gougouhouyuan_bg.png');
    limitLowEndTextures();
    super.init();
  }

  /** Hides the hub while a full-screen page covers it, and shows it again. */
  fullScreenViewOpenUpdateLocalView(visible: boolean): void {
    // The hub is null until `loadCompete` has run, so a page that opens or closes during the entry
    // animation changes nothing here.
    if (this.petBreedCenterView) this.petBreedCenterView.visible = visible;
  }

  protected override onPrepairStarAniCompelete(): void {
    Wardrobe.getInstance().getWardrobeInfo();
    super.onPrepairStarAniCompelete();
  }

  protected override createFirstViews(): void {
    this.userInfoView = new UserInfoView();
    this.userInfoView.zOrder = CURRENCY_BAR_LAYER;
    this.addChildToTopLeft(this.userInfoView);
  }

  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    this.loadCompete();
    notify('PLAY_SCENE_MUSIC', PET_MUSIC);
  }

  /**
   * Must run after `createFirstViews`, because the non-null assertion on `userInfoView` hides a
   * missing bar from the type checker.
   */
  private loadCompete(): void {
    GameFacade.getInstance().registerSceneMediator(new PetBreedSceneMediator(this));
    const hub = new PetBreedCenterView(this.userInfoView!);
    this.petBreedCenterView = hub;
    hub.zOrder = UI_ZORDER_BASE;
    hub.init();
    this.addChildRelativePos(hub);
    // This only queues the checks. They start through `clock.callLater`, so the requests of
    // `announceYard` below still go out first.
    petBreedScenePrecheck(this);
    announceYard();
  }
}

/** Lets the features with an entry in the yard refresh their data. */
function announceYard(): void {
  notify('UPDATE_MARKET_ENTRY');
  notify('CUR_SCENE_CHECK');
  notify('GET_STAR_TOURNA_DIGEST');
  notify('GET_FAMILY_TOURNA_DIGEST');
  notify('GET_LITTLE_ACTIVITY_DIGEST');
  // The only one of these notifications with a payload: it names the item types to synchronise.
  notify('REQ_SYNC_PROP', BONE_ITEM_TYPES);
  notify('BACK_FLOW_RECOMMAND_GIFT_INFO');
  notify('REQ_PET_BANK_INFO');
  notify('REQ_PET_PAID_INFO');
}
