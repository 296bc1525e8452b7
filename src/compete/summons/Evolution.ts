import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import {
  ABOVE_LEVEL_10_ONLY,
  ABOVE_LEVEL_30_ONLY,
  ABOVE_LEVEL_45_ONLY,
  ADVANCE_TO_SSSS,
  ADVANCE_TO_SSSSS,
  ADVANCE_TO_SSSSSS,
  CANCEL,
  CHOOSE_A_DOG_FIRST,
  CONFIRM,
  GOLD_BONES_SHORT,
  NO_3S_DOG,
  NO_4S_DOG,
  NO_5S_DOG,
  RAINBOW_BONES_SHORT,
  READY_TO_ADVANCE,
  TRAIN_A_DOG_FIRST,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { setImage, showGrade } from '#dogs/components/parts';
import { getPetLevelEvaluateCoefConf } from '#dogs/levels/levels';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { PlayerPetData } from '#dogs/model/PlayerPetData';
import { isSameDog } from '#dogs/model/rules';
import { kindRow } from '#dogs/model/tables';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { AdvancedDog, Advancement } from '#dogs/summon/wire';
import { showDogTile } from '#dogs/widgets';
import { clock, Handler, type Image, type Label, type List, type Node, type Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import type * as ui from '#ui/pages';
import { getDogList, termsOf } from './offers';
import { type AdvancedGrade, hasLevelFor } from './rules';
import { summonDogMgr } from './SummonDogMgr';

const LOOKS = {
  [Grade.SSSSSS]: {
    speech: ADVANCE_TO_SSSSSS,
    none: NO_5S_DOG,
    tooLow: ABOVE_LEVEL_45_ONLY,
    short: GOLD_BONES_SHORT,
  },
  [Grade.SSSSS]: {
    speech: ADVANCE_TO_SSSSS,
    none: NO_4S_DOG,
    tooLow: ABOVE_LEVEL_30_ONLY,
    short: GOLD_BONES_SHORT,
  },
  [Grade.SSSS]: {
    speech: ADVANCE_TO_SSSS,
    none: NO_3S_DOG,
    tooLow: ABOVE_LEVEL_10_ONLY,
    short: RAINBOW_BONES_SHORT,
  },
} as const;

/** From the end of the evolution to the dog's card. */
const CARD_DELAY_MS = 100;
const SCROLL = { cells: 3, cellWidth: 158, ms: 200, throttle: 500 };

/** The circle in which one of the player's dogs rises by a grade. */
export class Evolution {
  grade: AdvancedGrade = Grade.SSSSSS;
  selected: PetBreedInfo | null = null;
  /** While a dog is evolving before the player's eyes. */
  isBusy = false;
  /** The dogs whose requests are pending. */
  private queue: AdvancedDog[] = [];
  private readonly dogs: List<PetBreedInfo>;

  constructor(private readonly page: ui.game.main.goldChallengeVirovuUI) {
    this.dogs = page.dogSelectionList.onRender(page, (row, dog: PetBreedInfo) => {
      row.getChildByName('imgSelect').visible = isSameDog(dog, this.selected);
      showDogTile(row.getChildByName('boxHead'), dog);
    });
    this.dogs.onMouse(page, ({ type }, index) => type === 'click' && this.select(this.dogs.array[index]!));
    const choose = () => this.openChoice();
    for (const control of [page.imgDog, page.imgDog0, page.boxDog5S, page.imgAdd, page.imgChange]) {
      control.onClick(page, choose);
    }
    page.boxDog6S.onClick(page, () => this.selected || choose());
    page.black01.onClick(page, () => this.closeChoice());
    page.btnLeft.onClick(page, () => this.scrollBy(-SCROLL.cells), { throttle: SCROLL.throttle });
    page.btnRight.onClick(page, () => this.scrollBy(SCROLL.cells), { throttle: SCROLL.throttle });
    page.btnAdvance.onClick(page, () => this.advance());
  }

  /** Shows the way to another grade, with no dog chosen. */
  switchTo(grade: AdvancedGrade): void {
    this.grade = grade;
    this.selected = null;
    this.closeChoice();
    this.draw();
  }

  draw(): void {
    const { page, grade, selected: dog } = this;
    const terms = termsOf(grade);
    const owned = summonDogMgr().getAllBoneCountByType(terms.boneType);
    this.resetShow();
    page.imgDog.visible = page.imgChange.visible = !!dog;
    page.imgDog0.visible = page.imgAdd.visible = !dog;
    if (dog) {
      setImage(page.imgDog, kindRow(dog.type)?.cAdultFullSrc);
      setImage(page.imgDogLight, kindRow(dog.type)?.cUpgradeEffect);
      page.dogAdd.stop();
    } else page.dogAdd.play(0, true);
    showGrade(page.img5S, grade - 1);
    showGrade(page.img6S, grade);
    page.labDengji.text = `${owned}/${terms.bones}`;
    setImage(page.imgAdvanceBone, getItemIcon(terms.boneType));
    for (const bone of [page.orbit0, page.orbit1, page.orbit2, page.orbit3, page.orbit4, page.orbit5])
      setImage(bone, getItemIcon(terms.boneType));
    page.dialog.text = GameLanguage.getFormatTextByTextID(dog ? READY_TO_ADVANCE : LOOKS[grade].speech, {
      level: terms.level,
      num: terms.bones,
    });
    showPlace(page.boxDog5S, dog, grade - 1, terms.level);
    showPlace(page.boxDog6S, dog && { ...dog, evaluate: grade }, grade, terms.level);
    page.btnAdvance.disabled = this.isBusy || this.isPending;
  }
  /** Opens the list of the dogs that could advance. */
  openChoice(): void {
    const { page, grade, selected } = this;
    if (this.isBusy) return;
    const dogs = getDogList(grade);
    if (dogs.length === 0) {
      this.protest();
      return tip(LOOKS[grade].none, 'pet_advanced');
    }
    page.dogSelection.visible = true;
    this.dogs.array = dogs;
    this.dogs.scrollTo(
      Math.max(
        0,
        dogs.findIndex((dog) => isSameDog(dog, selected)),
      ),
    );
  }

  /** The server has answered about a dog, in whatever way. */
  removePetAdvancedQueue({ pet_type, pet_index }: AdvancedDog): void {
    this.queue = this.queue.filter(
      (dog) => String(dog.pet_type) !== String(pet_type) || dog.pet_index !== Number(pet_index),
    );
    this.page.btnAdvance.disabled = this.isBusy || this.isPending;
  }

  /** Lets the chosen dog evolve, and then shows its card. */
  showPetAdvancedSuccess({ pet_type, pet_index, new_pet_info }: Advancement): void {
    const { page, grade } = this;
    if (!isSameDog(this.selected, { type: String(pet_type), index: Number(pet_index) })) return;
    const { boneType, bones } = termsOf(grade);
    const left = Math.max(0, summonDogMgr().getAllBoneCountByType(boneType) - bones);
    PlayerProxy.getCurPlayerProxy().bag.syncProp([{ type: boneType, amount: left }]);
    page.labDengji.text = `${left}/${bones}`;
    this.isBusy = page.btnAdvance.disabled = page.img6S.visible = true;
    page.boxDialog1.visible = false;
    notify('PLAY_EFFECT', 'ui_dog_evolve');
    this.show()
      .play()
      .once('complete', page, () =>
        clock.once(CARD_DELAY_MS, page, () => {
          this.isBusy = false;
          this.selected = null;
          notify(
            'SHOW_SHOP_PET',
            Object.assign(new PlayerPetData(playerId(), new_pet_info), { from: 'summon6sDog' as const }),
          );
        }),
      );
  }

  private get isPending(): boolean {
    const { selected } = this;
    return this.queue.some(({ pet_type, pet_index }) =>
      isSameDog(selected, { type: pet_type, index: pet_index }),
    );
  }

  private select(dog: PetBreedInfo): void {
    const terms = termsOf(this.grade);
    if (hasLevelFor(terms, dog)) {
      this.selected = dog;
      this.closeChoice();
      this.draw();
      notify('PLAY_EFFECT', 'ui_pet_pick');
    } else if (this.dogs.array.some((other) => hasLevelFor(terms, other))) {
      tip(LOOKS[this.grade].tooLow, 'pet_advanced');
    } else this.offerTraining(dog, terms.level);
  }

  private offerTraining(dog: PetBreedInfo, level: number): void {
    const train = () => {
      this.closeChoice();
      notify('PET_LEVEL_SYSTEM_INFO', dog);
    };
    ShowMsg(
      GameLanguage.getFormatTextByTextID(TRAIN_A_DOG_FIRST, { level }),
      [GameLanguage.getTextById(CONFIRM), GameLanguage.getTextById(CANCEL)],
      Handler.once(this.page, train),
      Handler.once(this.page, () => this.closeChoice()),
      'train_to_advance',
    );
  }

  private advance(): void {
    const { page, grade, selected: dog } = this;
    const { boneType, bones } = termsOf(grade);
    if (!dog) {
      this.protest();
      return tip(CHOOSE_A_DOG_FIRST, 'pet_advanced');
    }
    if (summonDogMgr().getAllBoneCountByType(boneType) < bones) {
      page.foodLack.play();
      return tip(LOOKS[grade].short, 'pet_advanced');
    }
    if (this.isPending) return;
    const key = { pet_type: dog.type, pet_index: dog.index };
    this.queue.push(key);
    page.btnAdvance.disabled = true;
    notify('PET_ADVANCED', { summon_type: grade, ...key });
  }

  /** Shakes the empty place, and then goes on asking for a dog. */
  private protest(): void {
    const { page } = this;
    page.dogAdd.stop();
    page.dogLack.play().once('complete', page, () => this.selected || page.dogAdd.play(0, true));
  }

  private closeChoice(): void {
    this.page.dogSelection.visible = false;
  }

  private scrollBy(cells: number): void {
    const first = Math.round(this.dogs.scrollValue / SCROLL.cellWidth) + cells;
    this.dogs.scrollTo(Math.max(0, first), SCROLL.ms);
  }

  private show(): Timeline {
    const { upgrade, upgrade5s, upgrade4s } = this.page;
    return { [Grade.SSSSSS]: upgrade, [Grade.SSSSS]: upgrade5s, [Grade.SSSS]: upgrade4s }[this.grade];
  }

  private resetShow(): void {
    const { page } = this;
    for (const timeline of [page.upgrade, page.upgrade5s, page.upgrade4s]) timeline.stop();
    page.upgrade.goto(0);
    page.img6S.visible = false;
    page.boxDialog1.visible = true;
  }
}

/** Shows a dog in its place, or which grade and level belongs there. */
function showPlace(tile: Node, dog: PetBreedInfo | null, grade: number, level: number): void {
  showDogTile(tile, dog);
  tile.getChildByName('dog0')!.visible = !dog;
  if (dog) return;
  const [frame, emblem, plate] = ['bg', 'imgLv', 'frameDengji'].map(
    (name) => tile.getChildByName<Image>(name)!,
  ) as [Image, Image, Image];
  setImage(frame, `commonDog/frame_lv${grade}.png`);
  showGrade(emblem, grade);
  setImage(plate, getPetLevelEvaluateCoefConf(grade)?.cLevelFrame);
  emblem.visible = plate.visible = true;
  plate.getChildByName<Label>('labDengji')!.text = `Lv.${level}`;
}
