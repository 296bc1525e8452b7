import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { isEntryShown } from '#hud/entries/visibility';
import { VexaMediator } from '#scene/VexaMediator';
import { showInTurn } from '#scene/view/PopUpQueue';
import { earnsPetLevels } from '../levels/levels';
import { BreedLocks } from '../unlock/BreedLocks';
import { NewPetMessageHandler } from '../unlock/NewPetMessageHandler';
import { meetsCondition } from '../unlock/rules';
import { ownKennel } from './hub/Hub';
import type { PetBreedScene } from './PetBreedScene';

const RELOAD_PAUSE_MS = 2000;

/** Loads the player's kennel, and handles what concerns the whole yard. */
export class PetBreedSceneMediator extends VexaMediator<PetBreedScene> {
  static override readonly NAME = 'PetBreedSceneMediator';

  override readonly notifications: NotificationHandlers = {
    INIT_HOME_INFO: (data) =>
      notify('SWITCH_SCENE', { from: SceneEnum.PET_BREED_SCENE, to: SceneEnum.HOME_SCENE, data }),
    UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW: ({ visible }) =>
      this.view.fullScreenViewOpenUpdateLocalView(visible),
    UPDATE_PET_BREED_DATA: () => {
      this.checkPetLevels();
      checkNextKind();
    },
    // A VIP's bank is larger, so a store that was full fills again.
    UPDATE_BREED_VIP_INFO: ({ toVip }) => toVip && notify('REQ_PET_BANK_INFO'),
    // The reply to a collection may have been missed.
    RESYNC_PLAYER: () => notify('REQ_PET_BANK_INFO'),
    // The bank can be topped up again, and a further kind may have been waited for.
    NEW_DAY: () => {
      notify('REQ_PET_BANK_INFO');
      NewPetMessageHandler.sendQueryLockBreedPet();
    },
    SCENE_DO_RES_GC: () => this.reloadPetbreedCenter(),
    PLATFORM_ON_SHOW: () => notify('RESUME_CUR_SCENE_MUSIC'),
    PLATFORM_ON_HIDE: () => notify('PAUSE_CUR_SCENE_MUSIC'),
  };

  private last_refresh_scene_time = 0;
  /** Whether the kennel is good enough for dog levels; undefined until it has loaded. */
  private earnsLevels?: boolean;

  override init(): void {
    notify('REQ_GET_PET_BREED_INFO');
  }

  /** Presents dog levels when a new dog has just earned them. */
  private checkPetLevels(): void {
    if (!ownKennel()) return;
    const before = this.earnsLevels;
    this.earnsLevels = earnsPetLevels();
    if (before === false && this.earnsLevels && isEntryShown('pet_level'))
      showInTurn(() => notify('SHOW_PET_LEVEL_VIEW'), this);
  }

  /** Draws the dogs again after textures were freed. */
  private reloadPetbreedCenter(): void {
    const now = clock.wallTime();
    if (now - this.last_refresh_scene_time < RELOAD_PAUSE_MS) return;
    this.last_refresh_scene_time = now;
    this.view.petBreedCenterView?.adults.draw();
  }
}

/** Reloads the locks when new dogs have earned another kind, so that the shadow dog offers it at once. */
function checkNextKind(): void {
  const { nextCondition, breedPetLockData } = BreedLocks.getInstance();
  const worth = ownKennel()?.getAllPetPrice() ?? 0;
  if (nextCondition && meetsCondition(nextCondition, breedPetLockData.play_days, worth))
    NewPetMessageHandler.sendQueryLockBreedPet();
}
