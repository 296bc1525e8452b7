import { notify } from '#core/GameFacade';
import type { Timeline } from '#engine';
import { type FamilyPkFightPet, FIGHTERS, type S2CFamilyPkFightPets } from '../wire';
import type { FamilyPetFightView } from './FamilyPetFightView';
import { FightPetBox } from './FightPetBox';
import { isTired, nextAttacker } from './fitness';

const NONE = -1;

/** Both teams of a fight: the dogs, their cards, and which two face each other. */
export class LineUps {
  self_pets: FamilyPkFightPet[] = [];
  other_pets: FamilyPkFightPet[] = [];
  /** The rival's dog in the ring, and the player's that attacks next. */
  attack_pet_index = NONE;
  focus_pet_index = NONE;
  /** Whether the player may choose another dog. */
  canChoose = true;

  constructor(private readonly view: FamilyPetFightView) {
    for (const card of this.mine) {
      card.isMine = true;
      card.setProgressSkin();
      card.onClick(view, () => this.chooseFocusPet(card.position_id));
    }
  }

  /** Takes in both teams. The player's first dog stands last. */
  take({ self_pets, other_pets }: Pick<S2CFamilyPkFightPets, 'self_pets' | 'other_pets'>): void {
    this.canChoose = true;
    this.stopRise();
    this.getOppositeGhostBox().visible = false;
    this.self_pets = self_pets.slice(0, FIGHTERS).reverse();
    this.other_pets = other_pets.slice(0, FIGHTERS);
    draw(this.mine, this.self_pets);
    draw(this.row, this.other_pets);
    this.greyTired();
  }

  // The rival's dog

  /** Sends the next of the rival's dogs into the ring, the last of the row first. */
  initAttackPet(): void {
    const standing = this.other_pets.findLastIndex(({ hp }) => hp > 0);
    this.attack_pet_index = Math.max(0, standing);
    for (const [i, card] of this.row.entries()) if (this.other_pets[i]?.hp === 0) card.beDied();
    this.greyTired();
    this.initFocusPet();
    if (standing < 0) return;
    this.getOppositeAttackDogBox().zOrder = 1;
    this.rise.offAll('complete').once('complete', this.view, () => this.setOppositePet());
    this.rise.play();
    notify('PLAY_EFFECT', 'game_battle_show');
  }

  /** The dog is in the ring, however far it had got. */
  finishRise(): void {
    if (!this.rise.isPlaying) return;
    this.rise.offAll('complete');
    this.setOppositePet();
  }

  /** A dog on its way into the ring is back in its row. */
  private stopRise(): void {
    if (this.attack_pet_index === NONE) return;
    this.rise.offAll('complete').reset();
    this.getOppositeAttackDogBox().zOrder = 0;
  }

  private setOppositePet(): void {
    const [card, ghost] = [this.getOppositeAttackDogBox(), this.getOppositeGhostBox()];
    this.rise.reset();
    card.zOrder = 0;
    card.visible = false;
    ghost.visible = true;
    ghost.beActive();
    ghost.renderPet(this.rivalInPlay!, this.attack_pet_index);
    this.doConquerShow();
  }

  /** The dog in the ring has fallen, and is back in its row. */
  fell(pet: FamilyPkFightPet): void {
    const card = this.getOppositeAttackDogBox();
    card.visible = true;
    card.renderPet(pet, this.attack_pet_index);
    card.beDied();
    this.getOppositeGhostBox().visible = false;
  }

  /** Dogs that share the rival's trait glow, and so does the rival. */
  doConquerShow(): void {
    const { rivalInPlay } = this;
    const counters = this.self_pets.map((dog) => dog.tag === rivalInPlay?.tag && !isTired(dog));
    for (const [i, card] of this.mine.entries()) glow(card, counters[i] === true);
    glow(this.getOppositeGhostBox(), counters.includes(true));
  }

  undoConquerShow(): void {
    for (const card of [...this.mine, this.getOppositeGhostBox()]) glow(card, false);
  }

  // The player's dog

  greyTired(): void {
    for (const [i, dog] of this.self_pets.entries()) {
      const card = this.mine[i]!;
      if (isTired(dog)) card.beDied();
      else card.beActive();
    }
  }

  initFocusPet(): void {
    const { rivalInPlay } = this;
    if (rivalInPlay) this.chooseFocusPet(nextAttacker(this.self_pets, rivalInPlay));
  }

  choose({ pet_index }: FamilyPkFightPet): void {
    this.chooseFocusPet(this.self_pets.findIndex((dog) => dog.pet_index === pet_index));
  }

  chooseFocusPet(position: number): void {
    if (!this.canChoose) return;
    const before = this.mine[this.focus_pet_index];
    if (before) {
      before.disableSelectAnim();
      before.getChildByName('imgPick')!.visible = false;
    }
    this.focus_pet_index = position;
    const card = this.getMyFocusDogBox();
    card.getChildByName('imgPick')!.visible = true;
    if (!card.gray) card.enableSelectAnim();
  }

  // Dogs and cards

  get rivalInPlay(): FamilyPkFightPet | undefined {
    return this.other_pets[this.attack_pet_index];
  }
  getMyFocusDogBox(): FightPetBox {
    return this.mine[this.focus_pet_index]!;
  }
  /** The card of the dog in play, in the rival's row. */
  getOppositeAttackDogBox(): FightPetBox {
    return this.row[this.attack_pet_index]!;
  }
  /** The dog in the ring. */
  getOppositeGhostBox(): FightPetBox {
    return this.view.preFightBox.getChildByName('boxOpposite');
  }
  private get rise(): Timeline {
    return (this.view as unknown as Record<string, Timeline>)[`up${this.attack_pet_index + 1}`]!;
  }
  private get mine(): FightPetBox[] {
    return cardsIn(this.view.preFightBox.getChildByName('boxBlue'));
  }
  private get row(): FightPetBox[] {
    return cardsIn(this.view.preFightBox.getChildByName('boxRed'));
  }
}

const cardsIn = ({ children }: { children: readonly object[] }): FightPetBox[] =>
  children.filter((child) => child instanceof FightPetBox);

function draw(cards: readonly FightPetBox[], dogs: readonly FamilyPkFightPet[]): void {
  for (const [i, card] of cards.entries()) {
    const dog = dogs[i];
    card.visible = dog !== undefined;
    card.beActive();
    if (dog) card.renderPet(dog, i);
  }
}

function glow(card: FightPetBox, isOn: boolean): void {
  if (isOn) card.enableConquerShow();
  else card.disableConquerShow();
}
