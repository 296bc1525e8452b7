/*
 * Draws the dogs of the photo on the fixed places of the page and passes taps on their delete
 * buttons to the owner. `show` stores the latest dogs by place number, and the other methods read
 * that record, so it has to run first whenever the photo changes. The outline and the delete
 * buttons exclude each other: while editing, no outline appears.
 */
import { setImage } from '#dogs/components/parts';
import { kindRow } from '#dogs/model/tables';
import type { PetBreedInfo } from '#dogs/model/wire';
import { type PetClothesImage, showGrade } from '#dogs/widgets';
import type { Image, Node } from '#engine';
import type * as ui from '#ui/pages';
import type { FamilyPhoto } from './wire';

type Page = ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI;

const THROTTLE = 500;

/** The dogs before the camera, and the outline of the one that would join them. */
export class Studio {
  private dogs: FamilyPhoto['dog_photos'] = {};
  private isEditing = false;

  constructor(
    private readonly page: Page,
    onRemove: (dog: PetBreedInfo, button: Node) => void,
  ) {
    for (const place of page.dogFamilyPhoto.children) {
      const button = place.getChildByName('btnDelete')!;
      // The dog is looked up at the time of the tap, so one handler for each place serves every
      // later photo. The button shows only on a taken place, so a dog is there.
      const remove = () => onRemove(this.dogs[numberOf(place)]!, button);
      button.onClick(page, remove, { throttle: THROTTLE });
    }
  }

  show(dogs: FamilyPhoto['dog_photos']): void {
    this.dogs = dogs;
    for (const place of this.page.dogFamilyPhoto.children) {
      const dog = dogs[numberOf(place)];
      place.visible = !!dog;
      place.alpha = 1;
      place.getChildByName('shadow')!.visible = false;
      place.getChildByName('pet01')!.visible = place.getChildByName('level')!.visible = !!dog;
      if (!dog) continue;
      place.getChildByName<PetClothesImage>('pet01')!.showDog(dog.type, dog.clothes_id);
      showGrade(place.getChildByName<Image>('level')!, dog.evaluate);
    }
    // Which buttons may show depends on the dogs just stored, so the editing state is applied
    // again.
    this.edit(this.isEditing);
  }

  /** Shows the outline of a dog on the next free place, if there is one. */
  showShadow(dog: PetBreedInfo | null): void {
    const places = this.page.dogFamilyPhoto.children;
    // Clears an earlier outline first, even if no new one follows.
    for (const place of places) if (!this.dogs[numberOf(place)]) place.visible = false;
    // In a full photo `nextPlace` is -1, no child is called `dog-1`, and the method ends below.
    const place = this.placeBox(this.nextPlace);
    if (!dog || !place || this.isEditing) return;
    const shadow = place.getChildByName<Image>('shadow')!;
    place.visible = shadow.visible = true;
    setImage(shadow, kindRow(dog.type)?.cGAdultFullDarkSrc);
  }

  /** Shows or hides the buttons that take dogs out of the photo. */
  edit(isEditing: boolean): void {
    this.isEditing = isEditing;
    for (const place of this.page.dogFamilyPhoto.children)
      place.getChildByName('btnDelete')!.visible = isEditing && !!this.dogs[numberOf(place)];
  }

  placeBox(place: number): Node | null {
    return this.page.dogFamilyPhoto.getChildByName(`dog${place}`);
  }

  private get nextPlace(): number {
    // Goes by number and not by child order, because the children start with the back row. With
    // places 0 and 2 taken, the result is 1.
    const count = this.page.dogFamilyPhoto.children.length;
    return Array.from({ length: count }, (_, i) => i).find((i) => !this.dogs[i]) ?? -1;
  }
}

const numberOf = (place: Node): number => Number(place.childName.slice('dog'.length));
