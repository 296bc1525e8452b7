/*
 * Fills and scrolls the row of trainable dogs and keeps track of which one is selected. relist
 * reads the adult dogs, passes them through KindFilter and assigns the cells; a change of filter
 * leads back into relist. A click is reported through onPick, and the owner then sets selected and
 * relists.
 */
import { BREED_A_DOG } from '#config/TextId';
import { tip } from '#config/tip';
import type { List } from '#engine';
import type * as ui from '#ui/pages';
import { showDogTile } from '../components/showDogTile';
import { adultRecords } from '../model/PetManager';
import { isSameDog } from '../model/rules';
import type { PetBreedInfo } from '../model/wire';
import { KindFilter } from './KindFilter';
import { min_level_up_evaluate } from './rules';

/** The strip is padded with empty cells to this length. */
const LEAST_CELLS = 30;
/**
 * Must equal the width of dogCell in the page layout, as scrollBy divides by it.
 */
const CELL_WIDTH = 126;
const STEP_CELLS = 3;
const STEP_MS = 200;

/** The dogs that can be trained, the purest first, with a filter by kind. */
export class DogStrip {
  /** Of all kinds. */
  dogs: PetBreedInfo[] = [];
  selected: PetBreedInfo | null = null;
  private readonly cells: List<PetBreedInfo | null>;
  private readonly filter: KindFilter;

  constructor(page: ui.game.petBreed.DogUpgradeUI, onPick: (dog: PetBreedInfo) => void) {
    this.cells = page.list.onRender(page, (cell, dog: PetBreedInfo | null) => {
      const tile = cell.getChildByName('boxHead');
      // Selection is read while a cell renders, so a change of selected shows once the cells are
      // rendered again.
      const isSelected = isSameDog(dog, this.selected);
      cell.getChildByName('nodog').visible = !dog;
      cell.getChildByName('imgSelect').visible = isSelected;
      tile.scale(isSelected ? 0.77 : 0.7).visible = !!dog;
      if (dog) showDogTile(tile, dog);
    });
    this.filter = new KindFilter(page, () => {
      this.relist();
      this.cells.scrollTo(0);
    });
    this.cells.onMouse(page, ({ type }, index) => {
      const dog = this.cells.array[index];
      if (type === 'click') dog ? onPick(dog) : tip(BREED_A_DOG, 'upgrade_tips');
    });
    page.btnLeft.onClick(page, () => this.scrollBy(-STEP_CELLS));
    page.btnRight.onClick(page, () => this.scrollBy(STEP_CELLS));
  }

  /** Reads the kennel again. The selected dog stays selected; without one, the first is. */
  relist(): void {
    this.dogs = adultRecords()
      .filter(({ evaluate }) => evaluate >= min_level_up_evaluate)
      .sort((a, b) => b.race_ratio - a.race_ratio || b.evaluate - a.evaluate);
    const shown = this.filter.apply(this.dogs);
    // The search covers all dogs, not just those shown, so filtering doesn't drop the selection.
    // It also swaps the old record for the fresh one.
    this.selected = this.dogs.find((dog) => isSameDog(dog, this.selected)) ?? shown[0] ?? null;
    // With 4 dogs shown, 26 null cells follow; with 40, none.
    this.cells.array = Array.from(
      { length: Math.max(LEAST_CELLS, shown.length) },
      (_, i) => shown[i] ?? null,
    );
  }

  scrollToSelected(): void {
    // A selected dog that the filter hides has index -1, which becomes 0, the start.
    this.cells.scrollTo(Math.max(0, this.cells.array.indexOf(this.selected)));
  }

  private scrollBy(cells: number): void {
    // At scroll value 400, 400 / 126 rounds to cell 3, so a step right goes to cell 6. A step left
    // from cell 1 stops at 0.
    this.cells.scrollTo(Math.max(0, Math.round(this.cells.scrollValue / CELL_WIDTH) + cells), STEP_MS);
  }
}
