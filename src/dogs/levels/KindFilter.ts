/*
 * Lets the player narrow the dog strip to one kind. A click stores the kind and calls onChange,
 * whose owner calls apply again with the full list; that call refreshes the kinds on offer and
 * does the filtering. Folding and unfolding change just what is visible, not the choice.
 */
import { ALL_BREEDS } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { List } from '#engine';
import type * as ui from '#ui/pages';
import { setImage } from '../components/parts';
import { kindRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';

const ALL = 'all';

/**
 * A kind without a row or picture gets the paw, so ALL needs no row of its own.
 */
const headOf = (kind: string) => kindRow(kind)?.cAdultSrc ?? 'icons/paw.png';

/** A button that unfolds into a row of kinds. While folded, it shows the chosen one. */
export class KindFilter {
  private selectedDogKind = ALL;
  private isUnfolded = false;
  private readonly kinds: List<string>;

  constructor(
    private readonly page: ui.game.petBreed.DogUpgradeUI,
    onChange: () => void,
  ) {
    this.kinds = page.listDogSelection.onRender(page, (cell, kind: string) => {
      cell.getChildByName('imgSelect').visible = kind === this.selectedDogKind;
      setImage(cell.getChildByName('head'), headOf(kind));
    });
    this.kinds.onMouse(page, ({ type }, index) => {
      if (type !== 'click') return;
      this.selectedDogKind = this.kinds.array[index]!;
      onChange();
    });
    page.btnDogSelection.onClick(page, () => this.toggle(), { throttle: 500 });
    // Drawing hides the row at once, so on folding it waits for the animation to end. Unfolding
    // draws straight away, or the animation would run on a hidden list.
    page.closedogList.on('complete', page, () => this.draw());
  }

  /** Offers the kinds of these dogs, and returns those of the chosen kind. */
  apply(dogs: readonly PetBreedInfo[]): PetBreedInfo[] {
    // Dogs of kinds b, a, b give the row all, a, b.
    this.kinds.array = [ALL, ...new Set(dogs.map(({ type }) => type).sort())];
    this.draw();
    // Passes a dog if the choice is ALL or the dog's own kind.
    return dogs.filter(({ type }) => [ALL, type].includes(this.selectedDogKind));
  }

  private toggle(): void {
    this.isUnfolded = !this.isUnfolded;
    (this.isUnfolded ? this.page.opendogList : this.page.closedogList).play();
    if (this.isUnfolded) this.draw();
  }

  private draw(): void {
    const { imgKind, imgFold, labKind } = this.page;
    this.kinds.visible = imgFold.visible = this.isUnfolded;
    imgKind.visible = labKind.visible = !this.isUnfolded;
    setImage(imgKind, headOf(this.selectedDogKind));
    labKind.text = kindRow(this.selectedDogKind)?.cName ?? getTextById(ALL_BREEDS);
  }
}
