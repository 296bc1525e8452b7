/*
 * Runs the advancement of one dog, from choosing it to the card of the risen dog. `grade` is the
 * target and `selected` the dog one grade below, and `draw` rebuilds the circle from these two.
 * `advance` checks dog and bones, notes the request in `queue` and sends PET_ADVANCED; the
 * mediator passes the answers to `removePetAdvancedQueue` and `showPetAdvancedSuccess`. The latter
 * plays the timeline and asks for the card, and the next `draw` brings back the empty circle.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import {
  ADVANCE_TO_SSSS,
  ADVANCE_TO_SSSSS,
  ADVANCE_TO_SSSSSS,
  CHOOSE_A_DOG_FIRST,
  GOLD_BONES_SHORT,
  NO_3S_DOG,
  NO_4S_DOG,
  NO_5S_DOG,
  RAINBOW_BONES_SHORT,
  READY_TO_ADVANCE,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { setImage, showGrade, showGradeFrame } from '#dogs/components/parts';
import { getPetLevelEvaluateCoefConf } from '#dogs/levels/levels';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { PlayerPetData } from '#dogs/model/PlayerPetData';
import { isSameDog } from '#dogs/model/rules';
import { kindRow } from '#dogs/model/tables';
import type { PetBreedInfo } from '#dogs/model/wire';
import { showDogTile } from '#dogs/widgets';
import { clock, type Image, type Label, type Node, type Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type * as ui from '#ui/pages';
import { DogChoice } from './DogChoice';
import { termsOf } from './offers';
import type { AdvancedGrade } from './rules';
import { summonDogMgr } from './SummonDogMgr';
import type { AdvancedDog, Advancement } from './wire';

const WORDS = {
  [Grade.SSSSSS]: { speech: ADVANCE_TO_SSSSSS, noDog: NO_5S_DOG, bonesShort: GOLD_BONES_SHORT },
  [Grade.SSSSS]: { speech: ADVANCE_TO_SSSSS, noDog: NO_4S_DOG, bonesShort: GOLD_BONES_SHORT },
  [Grade.SSSS]: { speech: ADVANCE_TO_SSSS, noDog: NO_3S_DOG, bonesShort: RAINBOW_BONES_SHORT },
} as const;

/** From the end of the evolution to the dog's card. */
const CARD_DELAY_MS = 100;

/** The circle in which one of the player's dogs rises by a grade. */
export class Evolution {
  /**
   * The grade to reach, not the one the dog has.
   */
  grade: AdvancedGrade = Grade.SSSSSS;
  selected: PetBreedInfo | null = null;
  /** While a dog is evolving before the player's eyes. */
  isBusy = false;
  private readonly choice: DogChoice;
  /** The dogs whose requests are pending. */
  private queue: AdvancedDog[] = [];

  constructor(private readonly page: ui.game.main.goldChallengeVirovuUI) {
    this.choice = new DogChoice(page, (dog) => {
      this.selected = dog;
      this.draw();
      notify('PLAY_EFFECT', 'ui_pet_pick');
    });
    const choose = () => this.choose();
    for (const control of [page.imgDog, page.imgDog0, page.boxDog5S, page.imgAdd, page.imgChange]) {
      control.onClick(page, choose);
    }
    // The target place opens the list only while it is empty; the controls above also serve to
    // change a dog already chosen.
    page.boxDog6S.onClick(page, () => this.selected || choose());
    page.btnAdvance.onClick(page, () => this.advance());
  }

  /** Shows the way to another grade, with no dog chosen. */
  switchTo(grade: AdvancedGrade): void {
    this.grade = grade;
    this.selected = null;
    this.choice.close();
    this.draw();
  }

  draw(): void {
    const { page, grade, selected: dog } = this;
    const { boneType, bones, level } = termsOf(grade);
    // Stops the evolution timelines, so `draw` must not be called while a dog is evolving: the
    // card waits for the timeline's `complete`.
    this.resetShow();
    page.imgDog.visible = page.imgChange.visible = !!dog;
    page.imgDog0.visible = page.imgAdd.visible = !dog;
    if (dog) {
      setImage(page.imgDog, kindRow(dog.type)?.cAdultFullSrc);
      setImage(page.imgDogLight, kindRow(dog.type)?.cUpgradeEffect);
      page.dogAdd.stop();
    } else page.dogAdd.play(0, true);
    // Counts on neighbouring grades differing by one. Whatever the tab, the parts named 5S show
    // the grade below and those named 6S the target.
    showGrade(page.img5S, grade - 1);
    showGrade(page.img6S, grade);
    const { imgAdvanceBone, orbit0, orbit1, orbit2, orbit3, orbit4, orbit5 } = page;
    for (const bone of [imgAdvanceBone, orbit0, orbit1, orbit2, orbit3, orbit4, orbit5])
      setImage(bone, getItemIcon(boneType));
    const speech = dog ? READY_TO_ADVANCE : WORDS[grade].speech;
    page.dialog.text = GameLanguage.getFormatTextByTextID(speech, { level, num: bones });
    showPlace(page.boxDog5S, dog, grade - 1, level);
    // Previews the dog at its new grade on a copy, so the chosen dog itself keeps its `evaluate`.
    // Without a dog, null passes through and the place shows what is required.
    showPlace(page.boxDog6S, dog && { ...dog, evaluate: grade }, grade, level);
    // Pending is judged for the chosen dog alone, so another dog can be sent while the first still
    // waits for its answer.
    page.btnAdvance.disabled = this.isBusy || this.isPending;
    this.showBones();
  }

  /**
   * Kept apart from `draw` so that a change in the bag can update the count without stopping a
   * running evolution.
   */
  showBones(): void {
    const { boneType, bones } = termsOf(this.grade);
    this.page.labDengji.text = `${summonDogMgr().getAllBoneCountByType(boneType)}/${bones}`;
  }

  /** The server has answered about a dog, in whatever way. */
  removePetAdvancedQueue({ pet_type, pet_index }: AdvancedDog): void {
    this.queue = this.queue.filter((dog) => !isSameDog(keyOf(dog), keyOf({ pet_type, pet_index })));
    this.page.btnAdvance.disabled = this.isBusy || this.isPending;
  }

  /** Lets the chosen dog evolve, and then shows its card. */
  showPetAdvancedSuccess(reply: Advancement): void {
    const { page, grade } = this;
    // An answer about a dog that is no longer chosen, for instance after a change of tab, starts
    // no show.
    if (!isSameDog(this.selected, keyOf(reply))) return;
    const { boneType, bones } = termsOf(grade);
    // Takes the price out of the client's bag by adding a negative amount.
    PlayerProxy.getCurPlayerProxy().bag.addProp([{ type: boneType, amount: -bones }]);
    // From here until the card is requested, `isBusy` keeps the tabs and the list of dogs shut.
    this.isBusy = page.btnAdvance.disabled = page.img6S.visible = true;
    page.boxDialog1.visible = false;
    notify('PLAY_EFFECT', 'ui_dog_evolve');
    const showCard = () => {
      const dog = new PlayerPetData(playerId(), reply.new_pet_info);
      this.isBusy = false;
      // Forgets the dog in its old form without redrawing. The circle is emptied when the mediator
      // calls `draw` as the card closes.
      this.selected = null;
      notify('SHOW_SHOP_PET', Object.assign(dog, { from: 'summon6sDog' as const }));
    };
    this.show.play().once('complete', page, () => clock.once(CARD_DELAY_MS, page, showCard));
  }

  private get isPending(): boolean {
    return this.queue.some((dog) => isSameDog(this.selected, keyOf(dog)));
  }

  /** The timeline of this grade. */
  private get show(): Timeline {
    const { upgrade, upgrade5s, upgrade4s } = this.page;
    return { [Grade.SSSSSS]: upgrade, [Grade.SSSSS]: upgrade5s, [Grade.SSSS]: upgrade4s }[this.grade];
  }

  private choose(): void {
    // `open` returns false only when there is no dog of the grade below, and only then do the
    // shake and the tip follow.
    if (this.isBusy || this.choice.open(this.grade, this.selected)) return;
    this.protest();
    tip(WORDS[this.grade].noDog, 'pet_advanced');
  }

  private advance(): void {
    const { page, grade, selected: dog } = this;
    const { boneType, bones } = termsOf(grade);
    if (!dog) {
      this.protest();
      return tip(CHOOSE_A_DOG_FIRST, 'pet_advanced');
    }
    // Compares the whole amount in the bag, so bones already placed in the bowl count too.
    if (summonDogMgr().getAllBoneCountByType(boneType) < bones) {
      page.foodLack.play();
      return tip(WORDS[grade].bonesShort, 'pet_advanced');
    }
    if (this.isPending) return;
    const key = { pet_type: dog.type, pet_index: dog.index };
    // Stays in the queue until `removePetAdvancedQueue` is called for this dog, and blocks a
    // second request for it until then.
    this.queue.push(key);
    page.btnAdvance.disabled = true;
    notify('PET_ADVANCED', { summon_type: grade, ...key });
  }

  /** Shakes the empty place, and then goes on asking for a dog. */
  private protest(): void {
    const { page } = this;
    page.dogAdd.stop();
    // A dog may be chosen during the shake. The loop then stays off, since `draw` has already
    // stopped it.
    page.dogLack.play().once('complete', page, () => this.selected || page.dogAdd.play(0, true));
  }

  private resetShow(): void {
    const { page } = this;
    for (const timeline of [page.upgrade, page.upgrade5s, page.upgrade4s]) timeline.stop();
    page.upgrade.goto(0);
    page.img6S.visible = false;
    page.boxDialog1.visible = true;
  }
}

/**
 * Brings both fields to fixed types, so that an index of '3' and one of 3 mean the same dog, and
 * renames them to the fields of a PetBreedInfo.
 */
const keyOf = ({ pet_type, pet_index }: AdvancedDog) => ({
  type: String(pet_type),
  index: Number(pet_index),
});

/** Shows a dog in its place, or which grade and level belongs there. */
function showPlace(tile: Node, dog: PetBreedInfo | null, grade: number, level: number): void {
  // `showDogTile` runs first, with or without a dog. Only an empty place goes on to get the frame,
  // grade and level plate of the dog that belongs there.
  const part = (name: string) => tile.getChildByName<Image>(name)!;
  showDogTile(tile, dog);
  part('dog0').visible = !dog;
  if (dog) return;
  const plate = part('frameDengji');
  showGradeFrame(part('bg'), grade);
  showGrade(part('imgLv'), grade);
  setImage(plate, getPetLevelEvaluateCoefConf(grade)?.cLevelFrame);
  part('imgLv').visible = plate.visible = true;
  plate.getChildByName<Label>('labDengji')!.text = `Lv.${level}`;
}
