/*
 * Presents new clothes on a dog of their kind. `showClothes` sets up the old worth and the
 * undressed dog and starts the `change` timeline; a timer puts the clothes on along the way, and
 * the end of the timeline starts the idle loop and counts the worth up to its new total.
 */
import { ShowWNumber } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, type Node, type Timeline, tween } from '#engine';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { PetManager } from '../../model/PetManager';
import { clothesRow, Wardrobe } from '../Wardrobe';

/** When the puff of the change hides the dog. */
const DRESS_MS = 19 * ANI_FRAME_INTERVAL;
const COUNT_MS = 30 * ANI_FRAME_INTERVAL;

/** A dog changes into new clothes, and the worth of its kind counts up. */
export class GetPetClothesView extends ui.game.petBreed.dogClothesSetUI {
  private clothes_id = 0;
  /**
   * Keeps the fraction while counting; only the label is rounded down.
   */
  private shownPrice = 0;
  private total = 0;
  private counting: Timeline | null = null;

  static showView(clothesId: number, baseView: Node, ended?: () => void): void {
    openView(GetPetClothesView, {
      layer: baseView.zOrder + 1,
      opened: (view) => view.showClothes(clothesId),
      ended,
    });
  }

  get price(): number {
    return this.shownPrice;
  }
  /**
   * The tween in `celebrate` animates this property, so each step also rewrites the label.
   */
  set price(value: number) {
    this.shownPrice = value;
    this.labPrice.text = ShowWNumber(Math.floor(value));
  }

  override init(): void {
    super.init();
    this.btnOk.onClick(this, this.closeView);
    this.change.on('complete', this, this.celebrate);
  }

  showClothes(clothesId: number): void {
    const row = clothesRow(clothesId);
    if (!row) return this.closeView();
    // Clothes that are already on show keep their running animation.
    if (clothesId === this.clothes_id) return;
    const kennel = PetManager.getInstance();
    // The worth has risen only if these are the best clothes of the kind, and then once for each
    // adult dog.
    const wearers = Wardrobe.getInstance().isBestClothes(clothesId) ? kennel.getAdults(row.iKind).length : 0;
    this.clothes_id = clothesId;
    this.total = kennel.getTypePetSumPrice(row.iKind);
    // An older count has to stop first, or it would go on overwriting the price set below.
    this.counting?.destroy();
    // Goes back to the worth before the change: a total of 5000 with 3 adults and a price of 200
    // starts at 4400. Without wearers it starts at the total, and the count changes nothing.
    this.price = Math.max(0, this.total - wearers * row.iPrice);
    this.labName.text = `Lv${row.iLevel} ${row.cDec.slice(2)}`;
    this.imgDog.showDog(row.iKind, clothesId);
    this.imgDog.hideDress();
    this.loop.stop();
    this.change.play();
    clock.once(DRESS_MS, this, this.dress);
  }

  private dress(): void {
    this.imgDog.showDress();
    this.imgDog.showEffect();
    notify('PLAY_EFFECT', 'ui_acquisition');
  }

  private celebrate(): void {
    this.loop.play(0, true);
    this.counting = tween<GetPetClothesView>(this, { price: this.total }, COUNT_MS);
  }
}
