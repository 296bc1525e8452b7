/*
 * Lets the player pick the dog that is to advance from a scrolling list on the page. `open` takes
 * the candidates for a grade from `getDogList`, and a click goes through `select`, which either
 * closes the list and hands the dog to `onPick`, or explains why this dog won't do. The pick isn't
 * stored here: the caller keeps it and passes it back in with the next `open`, so that its row can
 * be marked.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  ABOVE_LEVEL_10_ONLY,
  ABOVE_LEVEL_30_ONLY,
  ABOVE_LEVEL_45_ONLY,
  CANCEL,
  CONFIRM,
  TRAIN_A_DOG_FIRST,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { isSameDog } from '#dogs/model/rules';
import type { PetBreedInfo } from '#dogs/model/wire';
import { showDogTile } from '#dogs/widgets';
import { Handler, type List } from '#engine';
import { ShowMsg } from '#ui/message/ShowMsg';
import type * as ui from '#ui/pages';
import { getDogList, termsOf } from './offers';
import { type AdvancedGrade, hasLevelFor } from './rules';

const TOO_LOW = {
  [Grade.SSSSSS]: ABOVE_LEVEL_45_ONLY,
  [Grade.SSSSS]: ABOVE_LEVEL_30_ONLY,
  [Grade.SSSS]: ABOVE_LEVEL_10_ONLY,
} as const;

/**
 * The throttle outlasts the 200 ms scroll, so a second press reads a position that has come to
 * rest.
 */
const SCROLL = { cells: 3, cellWidth: 158, ms: 200, throttle: 500 };
const LIST_WIDTH = 540;

/** The list of the dogs that could advance. Only those that are trained well enough can be picked. */
export class DogChoice {
  private grade: AdvancedGrade = Grade.SSSSSS;
  private selected: PetBreedInfo | null = null;
  private readonly dogs: List<PetBreedInfo>;

  constructor(
    private readonly page: ui.game.main.goldChallengeVirovuUI,
    private readonly onPick: (dog: PetBreedInfo) => void,
  ) {
    this.dogs = page.dogSelectionList.onRender(page, (row, dog: PetBreedInfo) => {
      row.getChildByName('imgSelect').visible = isSameDog(dog, this.selected);
      showDogTile(row.getChildByName('boxHead'), dog);
    });
    this.dogs.onMouse(page, ({ type }, index) => type === 'click' && this.select(this.dogs.array[index]!));
    page.black01.onClick(page, () => this.close());
    page.btnLeft.onClick(page, () => this.scrollBy(-SCROLL.cells), { throttle: SCROLL.throttle });
    page.btnRight.onClick(page, () => this.scrollBy(SCROLL.cells), { throttle: SCROLL.throttle });
  }

  /** Returns false if the player has no dog of the grade below. */
  open(grade: AdvancedGrade, selected: PetBreedInfo | null): boolean {
    const dogs = getDogList(grade);
    if (dogs.length === 0) return false;
    const place = dogs.findIndex((dog) => isSameDog(dog, selected));
    // Set before the array, because rendering a row reads `selected`. When there are no dogs, the
    // early return above leaves the former state alone.
    Object.assign(this, { grade, selected });
    this.page.dogSelection.visible = true;
    // A few dogs stand in the middle.
    this.dogs.width = Math.min(LIST_WIDTH, dogs.length * SCROLL.cellWidth);
    this.dogs.array = dogs;
    this.dogs.scrollTo(Math.max(0, place));
    return true;
  }

  close(): void {
    this.page.dogSelection.visible = false;
  }

  /**
   * A dog below the level gets one of two answers: if another dog in the list has the level, a tip
   * names the limit; if none has, the player is offered training for the clicked dog.
   */
  private select(dog: PetBreedInfo): void {
    const terms = termsOf(this.grade);
    if (hasLevelFor(terms, dog)) {
      this.close();
      this.onPick(dog);
    } else if (this.dogs.array.some((other) => hasLevelFor(terms, other))) {
      tip(TOO_LOW[this.grade], 'pet_advanced');
    } else this.offerTraining(dog, terms.level);
  }

  private offerTraining(dog: PetBreedInfo, level: number): void {
    const train = () => {
      this.close();
      notify('PET_LEVEL_SYSTEM_INFO', dog);
    };
    ShowMsg(
      GameLanguage.getFormatTextByTextID(TRAIN_A_DOG_FIRST, { level }),
      [GameLanguage.getTextById(CONFIRM), GameLanguage.getTextById(CANCEL)],
      Handler.once(this.page, train),
      Handler.once(this.page, () => this.close()),
      'train_to_advance',
    );
  }

  private scrollBy(cells: number): void {
    // Rounds to whole cells before stepping: at 480, 480 / 158 gives 3, so the right button goes
    // to cell 6 and the left one to 0. Steps before the start stop at 0.
    const first = Math.round(this.dogs.scrollValue / SCROLL.cellWidth) + cells;
    this.dogs.scrollTo(Math.max(0, first), SCROLL.ms);
  }
}
