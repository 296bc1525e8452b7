/*
 * Shows an adult dog and adapts the card to its owner. updateBasicInfo stores the dog as curPet
 * and redraws the parts from it, so calling it again is how an open card takes in newer data. The
 * mediator and the countdown read curPet later, which means a dog must have been set before either
 * asks for restLeft.
 */
import { GameLanguage } from '#config/GameLanguage';
import { MATE, RESTING } from '#config/TextId';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { showGrade, showLabelTrait, showPurity } from '../../components/parts';
import { restLeft } from '../../model/rules';
import { worthTables } from '../../model/tables';
import type { OwnedDog } from '../../model/wire';
import { skinButton } from '../skinButton';
import { traitTiles } from '../traitTiles';
import { updateAccList } from './accessories';
import { PetAdultInfoMediator } from './PetAdultInfoMediator';

/** The card's height for the owner, for another player, and for a dog without an owner. */
const HEIGHT = { own: 1056, other: 998, ownerless: 892 };

/** The card of an adult dog: the player's own, or another player's. */
export class PetAdultInfoView extends ui.game.petBreed.adultPetUI {
  static readonly mediator = PetAdultInfoMediator;

  curPet!: OwnedDog;

  /** The seconds for which the dog still rests after mating. */
  get restLeft(): number {
    // Now() counts milliseconds and the rule seconds, hence the division. The value is worked out
    // at each read, so a tap is judged by the rest left at that moment and not by the last drawn
    // number.
    return restLeft(worthTables(), this.curPet.breedInfo, Now() / 1000);
  }

  override init(): void {
    super.init();
    this.idle.play(0, true);
  }

  updateBasicInfo(pet: OwnedDog): void {
    const dog = pet.breedInfo;
    // Must be set before countForMate below, which reads it through restLeft.
    this.curPet = pet;
    this.setShowTypeByOwner(pet.ownerId);
    this.labName.text = dog.name;
    this.Puppy01.showDog(dog.type, dog.clothes_id);
    showGrade(this.score, dog.evaluate);
    showLabelTrait(this.imgOdds, this.labOdds, dog);
    showPurity(this.boxPb, dog.race_ratio);
    this.btnPetLevel.label = `Lv.${dog.level ?? 0}`;
    for (const [i, tile] of traitTiles(this.part2).entries()) tile.setData(dog, i, this);
    this.part3.setData(dog.price);
    this.btnAccept.selected = dog.accept_mate !== 0;
    updateAccList(this, dog);
    this.countForMate();
  }

  private setShowTypeByOwner(ownerId: string): void {
    const isOwn = ownerId === playerId();
    for (const node of [
      this.btnBreed,
      this.btnShare,
      this.btnName,
      this.btnSell,
      this.btnPetLevel,
      this.part4,
    ])
      node.visible = isOwn;
    // An empty ownerId gets neither the owner's controls nor the button to borrow, and the lowest
    // card.
    this.btnApplication.visible = !isOwn && ownerId !== '';
    this.boxpet.height = isOwn ? HEIGHT.own : ownerId ? HEIGHT.other : HEIGHT.ownerless;
  }

  private countForMate(): void {
    const left = this.restLeft;
    this.time.visible = left > 0;
    this.time.text = showTimeBySecond(left);
    skinButton(this.btnBreed, left === 0, GameLanguage.getTextById(left > 0 ? RESTING : MATE));
    // Books its own next run while rest is left. At 0 the button has just been given its ready
    // look, and the chain ends.
    if (left > 0) clock.once(1000, this, this.countForMate);
  }
}
