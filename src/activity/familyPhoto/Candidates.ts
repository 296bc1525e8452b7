/*
 * Shows the dogs in a scrolling strip and keeps track of the selected one. `show` replaces the
 * dogs and selects the first, and a tap selects another. Both go through `select`, which stores
 * the dog and passes it, or null, to the owner's callback. Cells read `selected` while they are
 * drawn, so a change of it needs a redraw to become visible.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { PHOTO_NO_DOG, PHOTO_POINTS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey, PetBreedInfo } from '#dogs/model/wire';
import { showDogTile } from '#dogs/widgets';
import type { Label, List, Node } from '#engine';
import type * as ui from '#ui/pages';
import { pointsOf } from './familyPhoto';

type Page = ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI;

const CELL_WIDTH = 116;
const STEP_CELLS = 3;
const STEP_MS = 200;

/** The dogs that can join the photo. The most valuable one is selected first. */
export class Candidates {
  selected: PetBreedInfo | null = null;
  private readonly cells: List<PetBreedInfo | null>;

  constructor(
    private readonly page: Page,
    private readonly onSelect: (dog: PetBreedInfo | null) => void,
  ) {
    // An entry of null stands for an empty place: it shows `nodog`, hides the tile and has no
    // points to work out.
    this.cells = page.drawDogList.onRender(page, (cell, dog: PetBreedInfo | null) => {
      const tile = cell.getChildByName('boxHead');
      const isSelected = isSameDog(dog, this.selected);
      cell.getChildByName('nodog').visible = !dog;
      cell.getChildByName('imgSelect').visible = isSelected;
      tile.scale(isSelected ? 0.7 : 0.64).visible = !!dog;
      if (!dog) return;
      showDogTile(tile, dog);
      const points = { num: pointsOf(dog.evaluate) };
      tile.getChildByName('imgPoints').getChildByName<Label>('labFen')!.text =
        GameLanguage.getFormatTextByTextID(PHOTO_POINTS, points);
    });
    this.cells.onMouse(page, ({ type }, index) => {
      if (type === 'click') this.tapped(this.cells.array[index] ?? null);
    });
    page.btnLeft.onClick(page, () => this.scrollBy(-STEP_CELLS));
    page.btnRight.onClick(page, () => this.scrollBy(STEP_CELLS));
  }

  show(dogs: readonly PetBreedInfo[]): void {
    // Short lists are filled up with empty places: 3 dogs with a setting of 6 give three dogs and
    // three nulls. Without the config, only the dogs get cells.
    const least = getGeneralConfig('dog_family_photo/args')?.FAMILY_PHOTO_DOG_READY_NUM_MAX ?? 0;
    const { nothing_can_draw, drawDogList, btnLeft, btnRight } = this.page;
    nothing_can_draw.visible = dogs.length === 0;
    drawDogList.visible = btnLeft.visible = btnRight.visible = dogs.length > 0;
    // Selecting comes before the cells are filled, so that they are drawn with the mark on the
    // right dog. The first dog is taken as it comes, so the order of `dogs` decides. An empty list
    // selects null, which also reaches the callback.
    this.select(dogs[0] ?? null);
    this.cells.array = Array.from({ length: Math.max(least, dogs.length) }, (_, i) => dogs[i] ?? null);
    this.cells.scrollTo(0);
  }

  /** The cell that shows a dog. */
  cellOf(dog: DogKey): Node | null {
    // Callers must be ready for null, since a dog may have no cell to return.
    return this.page.drawDogList.getCell(this.cells.array.findIndex((one) => isSameDog(one, dog)));
  }

  /**
   * A tap on an empty place leaves the selection as it was. Otherwise the cells are refreshed
   * afterwards, because `select` itself doesn't redraw the mark.
   */
  private tapped(dog: PetBreedInfo | null): void {
    notify('PLAY_EFFECT', dog ? 'ui_pet_pick' : 'common_click');
    if (!dog) return tip(PHOTO_NO_DOG, 'no draw dog tips');
    this.select(dog);
    this.cells.refresh();
  }

  private select(dog: PetBreedInfo | null): void {
    this.selected = dog;
    this.onSelect(dog);
  }

  /**
   * Rounds to the nearest cell before stepping: at 250 the strip is at cell 2, and 3 more lead to
   * cell 5. From cell 1, a step back would give -2 and stops at 0.
   */
  private scrollBy(cells: number): void {
    this.cells.scrollTo(Math.max(0, Math.round(this.cells.scrollValue / CELL_WIDTH) + cells), STEP_MS);
  }
}
