/*
 * Links the photo page to the stored photo and the requests that change it. `update` is the common
 * end of most paths: it draws the stored data and then claims rewards. Removing a dog leads there
 * straight from the reply, while adding one first waits for the dog's flight. The view only
 * reports taps on its dogs, through the `onRemove` callback set here.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { holdClicks } from '#engine';
import { EntryBar } from '#hud/entries/EntryBar';
import { VexaMediator } from '#scene/VexaMediator';
import { ScoreRewards } from '../framework/ScoreRewards';
import type { DogFamilyPhotoView } from './DogFamilyPhotoView';
import { familyPhoto } from './familyPhoto';
import { sendReqChangePhoto, sendReqDogFamilyPhotoData } from './requests';

const THROTTLE = 500;

/** Lets dogs join the photo and leave it, and claims the rewards that its score has reached. */
export class DogFamilyPhotoMediator extends VexaMediator<DogFamilyPhotoView> {
  static override readonly NAME = 'DogFamilyPhotoMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_DOG_FMAILY_VIEW: () => this.update(),
    RESYNC_PLAYER: sendReqDogFamilyPhotoData,
  };

  /**
   * This initializer reads `this.view`, so the base constructor must have set the view by then.
   * The data is looked up at each call, so a photo that is loaded later is used too.
   */
  private readonly rewards = new ScoreRewards(this.view, {
    request: 'dog_family_photo/get_dog_family_reward',
    states: () => familyPhoto().data?.status,
    claimed: ({ index, reward_list }) => {
      // The stored state changes along with the claim, so the next look at `states` finds this
      // tier claimed without loading the photo again.
      familyPhoto().data!.status[index] = CLAIM_STATE.CLAIMED;
      notify('PLAY_EFFECT', 'ui_makedonut_done');
      return reward_list;
    },
    // Draws only the tiers. A full update would select the first dog again and scroll the strip
    // back to its start.
    seen: () => this.view.updateTiers(familyPhoto().data!),
  });

  override init(): void {
    const { view } = this;
    const throttle = { throttle: THROTTLE };
    new EntryBar(view);
    view.btnAdd.onClick(this, this.draw, throttle);
    view.btnEdit.onClick(this, () => view.showEdit(true), throttle);
    view.editBox.onClick(this, () => view.showEdit(false), throttle);
    view.onRemove = (dog, button) => {
      notify('PLAY_EFFECT', 'ui_dog_back_01');
      sendReqChangePhoto('remove_dog', dog, button, () => this.update());
    };
    // Data that is already stored is drawn at once, and the notification goes out in either case.
    if (familyPhoto().data) this.update();
    notify('GET_DOG_FAMILY_PHOTO_DATA');
  }

  private update(): void {
    const { data } = familyPhoto();
    // Replies and notifications can come after the page has closed or before there is a photo.
    if (this.view.destroyed || !data) return;
    this.view.updateView(data);
    this.rewards.claim();
  }

  private draw(): void {
    const { view } = this;
    const dog = view.candidates.selected;
    if (!dog) return;
    notify('PLAY_EFFECT', 'ui_pet_mating');
    sendReqChangePhoto('draw_dog', dog, view.btnAdd, (photo) => {
      if (view.destroyed) return;
      // Neither button reacts during the flight, as a second dog or the edit mode would disturb
      // it. `flyIn` calls back even when it can't animate, so the hold is always released before
      // the page is drawn anew.
      const release = holdClicks(view.btnAdd, view.btnEdit);
      view.flyIn(dog, photo, () => {
        release();
        this.update();
      });
    });
  }
}
