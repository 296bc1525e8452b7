import { GameLanguage } from '#config/GameLanguage';
import { PURITY_MULTIPLIER } from '#config/TextId';
import { type Timeline, tween } from '#engine';
import type * as ui from '#ui/pages';
import { nodPuppy, showPuppy, showPurity } from '../../components/parts';
import { FULL_PURITY, originWorth, purityMultiplier } from '../../model/rules';
import { breedArgs, worthTables } from '../../model/tables';
import type { PetBreedInfo } from '../../model/wire';
import { traitTiles } from '../traitTiles';

/** The card's height with and without the controls for raising. */
const HEIGHT = { own: 1016, revealed: 836 };

/** Draws the puppy, its purity, its traits and its worth on the card. */
export class PuppyBody {
  private puppyTimeline?: Timeline;

  constructor(private readonly page: ui.game.petBreed.BreedUI) {}

  /** The purity that the ring and its label show. */
  get purity(): number {
    return this.page.boxPb.progress * FULL_PURITY;
  }
  set purity(value: number) {
    showPurity(this.page.boxPb, value);
  }

  /** Shows the controls for the player's own puppy, or hides them for a reveal. */
  setOwn(isOwn: boolean): void {
    const { boxBreed, btnBack, btnName, btnSell, btnPrice, labWorth, part5, boxBottom } = this.page;
    for (const node of [btnBack, btnName, btnSell, btnPrice, labWorth, part5, boxBottom])
      node.visible = isOwn;
    Object.assign(boxBreed, { visible: true, alpha: 1, height: isOwn ? HEIGHT.own : HEIGHT.revealed }).scale(
      1,
    );
  }

  show(dog: PetBreedInfo, worth = dog.price): void {
    const { page } = this;
    const val0 = purityMultiplier(dog.race_ratio).toFixed(2);
    page.labName.text = dog.name;
    page.labNum.text = GameLanguage.getFormatTextByTextID(PURITY_MULTIPLIER, { val0 });
    this.purity = dog.race_ratio;
    showPuppy(page, dog.type);
    this.puppyTimeline ??= nodPuppy(page.head);
    for (const [i, tile] of traitTiles(page.part2).entries()) tile.setData(dog, i, page);
    this.showWorth(dog, worth, false);
  }

  showWorth(dog: PetBreedInfo, worth: number, doAni: boolean, max = breedArgs().HIGHEST_DOG_ORI_VALUE): void {
    this.page.part3.setData(Math.max(0, worth), doAni, max, originWorth(worthTables(), dog));
  }

  countPurity(purity: number, ms: number): void {
    tween(this as PuppyBody, { purity }, ms, 'quadOut', this.page);
  }

  /** Sends a raised trait flying to its slot. */
  flyTrait(dog: PetBreedInfo, position: number): void {
    const { odds1, odds2, odds3, odds4, tezhi5, tezhi6, tezhi7, tezhi8 } = this.page;
    [odds1, odds2, odds3, odds4][position]?.setShowInfo(dog.char[position]);
    [tezhi5, tezhi6, tezhi7, tezhi8][position]?.play();
  }

  /** Lights up a raised trait's slot and counts its worth up. */
  landTrait(dog: PetBreedInfo, position: number): void {
    const { part2, tezhi1, tezhi2, tezhi3, tezhi4 } = this.page;
    [tezhi1, tezhi2, tezhi3, tezhi4][position]?.play();
    traitTiles(part2)[position]?.setData(dog, position, this.page, true);
  }
}
