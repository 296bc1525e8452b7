/*
 * Runs the dog's story as a state machine that moves only when the server's state arrives, through
 * `PET_UPDATE_INIT` or `PET_DATA_CHANGE_NOTIFY`. `createOrUpdateInitPet` then picks the method
 * that shows that state by pose, bubble, dialogue and timers. Taps, timers and the ends of
 * dialogues never change `state` themselves: they send a notification such as
 * `REQ_PET_INIT_CHANGE`, and the answer comes back the same way. The last state hands the dog over
 * through `adopted`.
 */
import { ConstVal } from '#config/ConstVal';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Notifications } from '#core/Notifications';
import { Now } from '#core/serverTime';
import { type Claim, clock, own, release } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetInitStatus as S } from '#player/records/homePet';
import { showInTurn } from '#scene/view/PopUpQueue';
import { homeData } from '../../data/homeData';
import { STORY_STEP, taskOfStep } from '../../data/rules';
import type { MapCamera } from '../../map/MapCamera';
import type { PetItem } from '../map/PetItem';
import { homePets, sendReqChangePetName } from '../requests';

const [HAPPY, SICK] = [1001000, 1001005];
const bubble = (n: number) => `game/home/icon_bubble_${n}.png`;
const DELAY_MS = { opening: 800, recovery: 5000, whimper: 30_000, autoName: 1500, naming: 2000 };

/** The seconds until the sick dog recovers by itself. */
export function recoveryLeft(): number {
  const metTime = homePets().getPetData()?.metTime ?? 0;
  // `metTime` is in seconds, unlike `Now()`. Met at 1000 with a rest of 600, at 1500 the dog has
  // 100 left; with no `metTime` the result is 0.
  return Math.max(0, metTime + ConstVal('PET_SELF_SAVED_TIME', 0) - Now() / 1000);
}

/** Finds the dog after all, if the request that follows its step never arrived. */
export function findMissedDog(): void {
  const { isOwnHouse, taskId } = homeData();
  const isDue = isOwnHouse && taskId > taskOfStep(STORY_STEP.dogFound);
  const isBeginner = !PlayerProxy.getCurPlayerProxy().guides.guideData.guide_breed_pet;
  // The dog is only asked for if the player is past its step, the breeding guide is not recorded
  // and the story hasn't begun, so a dog that has been found is left alone.
  if (isDue && isBeginner && homePets().getPetInitStatus() === S.NOT_TRIGGER)
    notify('REQ_PET_INIT_CHANGE', S.IN_BOX);
}

/**
 * The dog's arrival on the map: found in a box, nursed, named and adopted. The server holds the state. In every state a tap
 * on the dog leads on, so a failed request never ends the story.
 */
export class DogStory implements Claim {
  private state = S.NOT_TRIGGER;

  constructor(
    private readonly dog: PetItem,
    private readonly camera: MapCamera,
    private readonly adopted: () => void,
  ) {
    own(dog, this);
    dog.onClick(this, this.petInitClick, { throttle: 1000 });
    listen(this, {
      PET_UPDATE_INIT: (state) => this.createOrUpdateInitPet(state),
      // The story may have gone on while the player was elsewhere.
      PET_DATA_CHANGE_NOTIFY: () => this.createOrUpdateInitPet(homePets().getPetInitStatus()!),
      PET_END_DIALOG: (dialog) => this.petEndDialog(dialog),
    });
    this.createOrUpdateInitPet(homePets().getPetInitStatus()!);
  }

  end(): void {
    release(this);
  }

  private createOrUpdateInitPet(state: S): void {
    // Both notifications can bring a state that is already shown. Without this check its dialogue
    // would open again and its timers would start anew.
    if (state === this.state) return;
    this.state = state;
    this.dog.overlays.hideHand();
    if (state === S.IN_BOX) this.found();
    else if (state === S.OUT_BOX) this.opened();
    else if (state === S.WAITING_SAVE) this.resting();
    else if (state === S.SAVE) this.saved();
    else if (state === S.SAVE_SEEN) this.awaitingName();
    else this.finished();
  }

  private petInitClick(): void {
    const { state } = this;
    this.dog.overlays.hideHand();
    if (state === S.IN_BOX) {
      this.showBox('ani2', false);
      // The clip gets 800 ms to play. Taps are throttled to one a second, so a second one can't
      // come before this request.
      clock.once(DELAY_MS.opening, this, () => notify('REQ_PET_INIT_CHANGE', S.OUT_BOX));
    } else if (state === S.SAVE) notify('PET_BE_SAVED');
    else if (state === S.SAVE_SEEN) {
      // The tap opens the page now, so the timer must not ask for the name again.
      clock.clear(this, this.askName);
      notify('SHOW_PET_NAME_VIEW', PetID.DEFAULT_DOG);
    } else notify('SHARE_PET_LOGIC', state);
  }

  private petEndDialog(dialog: Notifications['PET_END_DIALOG']): void {
    if (dialog === 'PET_FIRST_MET_DIALOG') return this.pointAtDog();
    if (dialog === 'PET_FIRST_CLICK_DIALOG') return notify('SHARE_PET_LOGIC', S.OUT_BOX);
    if (dialog === 'PET_BE_SAVED') {
      notify('REQ_PET_INIT_CHANGE', S.SAVE_SEEN);
      notify('PET_SHOW_BE_SAVED');
    } else {
      // Any dialogue not named above ends in adoption, so a new kind needs a branch of its own
      // before this one.
      notify('REQ_PET_INIT_CHANGE', S.ALREADY_GOT);
      notify('PET_SHOW_BE_ADOPTED', PetID.DEFAULT_DOG);
    }
    notify('PLAY_EFFECT', 'ui_dog_adoption');
  }

  private found(): void {
    this.showBox('ani1', true);
    this.dog.overlays.updateInitImage(bubble(1));
    notify('TRY_CLOSE_TASK_LIST');
    notify('PET_FIRST_MET_DIALOG');
  }

  private opened(): void {
    this.show(SICK, bubble(3));
    notify('PET_FIRST_CLICK_DIALOG');
  }

  private resting(): void {
    this.show(SICK, bubble(3));
    // Keeps asking every five seconds until the state moves on, so a request that fails is
    // repeated. A dog whose time is up already needn't wait for the first round.
    clock.loop(DELAY_MS.recovery, this, this.petBeSaved);
    if (recoveryLeft() > 0) clock.loop(DELAY_MS.whimper, this, this.petIllnessSound);
    else this.petBeSaved();
  }

  private saved(): void {
    // Only the recovery check stops here; the whimper goes on until the rescue has been seen and
    // `awaitingName` ends it.
    clock.clear(this, this.petBeSaved);
    notify('CLEAR_HOME_SHARE_VIEW');
    this.show(SICK, bubble(2));
    if (!getModuleSwitch('DOG_SAVING_SHARE_OPEN')) return this.petInitClick();
    // It may recover while a page is open, whose closing moves the map.
    showInTurn(() => this.state === S.SAVE && this.pointAtDog(), this.dog);
  }

  private awaitingName(): void {
    clock.clear(this, this.petIllnessSound);
    this.show(HAPPY, '');
    if (!getModuleSwitch('SKIP_CHANGE_NAME_OPEN')) clock.once(DELAY_MS.naming, this, this.askName);
    else clock.once(DELAY_MS.autoName, this, () => sendReqChangePetName('柴犬', PetID.DEFAULT_DOG, true));
  }

  private finished(): void {
    this.end();
    notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
    this.dog.setPetMovePath(this.dog.petPosId);
    this.adopted();
  }

  private petBeSaved(): void {
    // The loop calls this during the whole rest, and nothing is sent until the time is up.
    if (recoveryLeft() === 0) notify('REQ_PET_INIT_CHANGE', S.SAVE);
  }

  private petIllnessSound(): void {
    notify('PLAY_EFFECT', 'ui_dog_break');
  }

  private askName(): void {
    notify('PET_NAME_IT');
  }

  private showBox(clip: string, loop: boolean): void {
    this.dog.showClip('ani/paperbox.ani', 'paperbox.atlas', clip, loop);
  }

  private show(aniID: number, bubblePath: string): void {
    this.dog.pose(aniID);
    this.dog.overlays.updateInitImage(bubblePath);
  }

  private pointAtDog(): void {
    notify('TRY_CLOSE_TASK_LIST');
    this.camera.mapViewMoveToAni(this.camera.centredOn(this.dog.centerPos));
    this.dog.overlays.petShowHand();
  }
}
