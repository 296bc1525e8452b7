/*
 * Draws the family photo page by handing each part of a photo to a helper: the studio shows the
 * dogs in their places, the strip offers candidates, and the bar shows the tiers. A selection in
 * the strip comes back through a callback and is shown as a shadow in the studio. `updateView`
 * redraws everything from a photo, while `flyIn` animates an added dog before that redraw and so
 * works on the old picture. Requests are left to the mediator.
 */
import { PHOTO_ADD, PHOTO_REPLACE } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { isSameDog } from '#dogs/model/rules';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { PetClothesImage } from '#dogs/widgets';
import { type Node, tween } from '#engine';
import { bindAlarmLamps } from '#hud/entries/ornaments';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { showRoundTime } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { Candidates } from './Candidates';
import { DogFamilyPhotoMediator } from './DogFamilyPhotoMediator';
import { nextScore, places } from './familyPhoto';
import { Studio } from './Studio';
import { TierBar } from './TierBar';
import type { FamilyPhoto } from './wire';

const FLY_MS = 800;

/** A group photo that the player fills with dogs. */
export class DogFamilyPhotoView extends ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI {
  static readonly mediator = DogFamilyPhotoMediator;

  /** Runs when the player takes a dog out of the photo. */
  onRemove: (dog: PetBreedInfo, button: Node) => void = () => {};
  /**
   * The arrow function looks up `onRemove` at each tap. The mediator sets it only after this field
   * exists, and passing the function itself would keep the empty default.
   */
  readonly studio = new Studio(this, (dog, button) => this.onRemove(dog, button));
  readonly candidates = new Candidates(this, (dog) => this.studio.showShadow(dog));
  private readonly tiers = new TierBar(this);
  /**
   * Counts the taken places of the last photo given to `updateView`, and gives 0 before the first
   * one.
   */
  private readonly count = () => Object.keys(this.photo?.dog_photos ?? {}).length;
  private photo: FamilyPhoto | null = null;

  override init(): void {
    super.init();
    bindAlarmLamps(this);
    showRoundTime(this.activityTime, Little_Activity_Id.dog_family_photo);
    // Both buttons depend on the photo, so they stay hidden until `updateView` has one.
    this.btnAdd.visible = this.btnEdit.visible = false;
  }

  updateView(photo: FamilyPhoto): void {
    // Stored first, because `count` reads it for the number, the label and the edit button below.
    this.photo = photo;
    const next = nextScore(photo);
    // A score of 120 with the next target at 300 reads `120/300`. A negative `next` means that
    // there is no target, so the score stands alone.
    this.dog_score.text = next < 0 ? makeSplitNumberText(photo.score) : `${photo.score}/${next}`;
    this.tiers.draw(photo);
    this.studio.show(photo.dog_photos);
    // Must follow `studio.show`: filling the strip selects a dog, and the callback then puts its
    // shadow into the studio.
    this.candidates.show(photo.dog_list_for_show);
    this.photoNumText.text = `${this.count()}/${places()}`;
    this.btnAdd.visible = photo.dog_list_for_show.length > 0;
    this.btnAdd.label = getTextById(this.count() >= places() ? PHOTO_REPLACE : PHOTO_ADD);
    // Stays hidden while the edit box is open, since an update can arrive in the middle of
    // editing.
    this.btnEdit.visible = this.count() > 0 && !this.editBox.visible;
  }

  /** The rewards have changed. */
  updateTiers(photo: FamilyPhoto): void {
    this.tiers.draw(photo);
  }

  showEdit(isEditing: boolean): void {
    this.editBox.visible = isEditing;
    this.btnEdit.visible = !isEditing && this.count() > 0;
    this.studio.edit(isEditing);
    this.studio.showShadow(this.candidates.selected);
    notify(isEditing ? 'SHOW_CONTROL_VIEW_BLACK_BG' : 'HIDE_CONTROL_VIEW_BLACK_BG', {});
  }

  /** Lets a dog jump from the strip to its place in the new photo, takes a picture, and then calls `landed`. */
  flyIn(dog: PetBreedInfo, { dog_photos }: FamilyPhoto, landed: () => void): void {
    // The place is looked up in the photo from the reply, because `this.photo` is still the one
    // from before the dog joined. The keys are strings, hence the conversion to a number for
    // `placeBox`.
    const target = Object.keys(dog_photos).find((place) => isSameDog(dog_photos[place], dog));
    const [from, to] = [this.candidates.cellOf(dog), this.studio.placeBox(Number(target))];
    // Without a start or an end there is no flight, but `landed` must still run, since the caller
    // holds its buttons until then.
    if (!from || !to) return landed();
    const flyDog = this.flyDog as PetClothesImage;
    flyDog.showDog(dog.type, dog.clothes_id);
    // Makes the dog as wide as its place when it lands: a place of 150 and a dog of 300 give a
    // scale of 0.5.
    const scale = to.width / flyDog.width;
    Object.assign(flyDog, { ...this.centreOf(from), visible: true });
    tween(flyDog.scale(0.6), { ...this.centreOf(to), scaleX: scale, scaleY: scale }, FLY_MS, 'backOut');
    // The outline's fading must be over before the photo is drawn anew, or it would hide the dog.
    tween(to, { alpha: 0 }, FLY_MS).on('complete', this, () => {
      flyDog.visible = false;
      this.flash.play();
      notify('PLAY_EFFECT', 'ui_shutter');
      landed();
    });
  }

  /**
   * The strip and the studio have different parents, so a node's middle goes through global
   * coordinates into those of `main`, where both ends of the flight can be compared.
   */
  private centreOf(node: Node) {
    const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return this.main.globalToLocal({ x, y });
  }
}
