import { notify } from '#core/GameFacade';
import {
  Box,
  type Image,
  type Label,
  type Node,
  type ProgressBar,
  registerKind,
  type Timeline,
  tween,
} from '#engine';
import { RegisterGameBitmapFont } from '#res/bitmapFonts';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import { breedArgs, gradeRow, highestWorth } from '../model/tables';
import { makePetSplitNumberText } from '../model/texts';
import { setImage, showGrade } from './parts';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetBreedPrice': PetBreedPrice;
  }
}

const FONT = 'font_pet_2';
const COUNT_MS = 1000;

/** A worth as a figure of fixed width, and optionally as a bar with the grades marked along it. */
export class PetBreedPrice extends Box {
  /** The worth that fills the bar. */
  maxValue = 0;
  /** Forces the number of digits, which otherwise is 6 for a single dog's worth below a million, and 7 for the rest. */
  digits = 0;

  private realPriceNum = 0;
  private originPriceNum = 0;
  private counting: Timeline | null = null;

  constructor() {
    super();
    this.on('SET_COMP_VALUE_FINISHED', this, this.loadFont);
  }

  /** The figure. */
  get priceNum(): number {
    return this.realPriceNum;
  }
  set priceNum(value: number) {
    this.realPriceNum = value;
    const { HIGHEST_DOG_VALUE, HIGHEST_DOG_ORI_VALUE } = breedArgs();
    const isShort = [HIGHEST_DOG_VALUE, HIGHEST_DOG_ORI_VALUE].includes(this.maxValue) && value < 1_000_000;
    const label = this.getChildByName<Label>('labValue01');
    if (label) label.text = makePetSplitNumberText(value, this.digits || (isShort ? 6 : 7));
    setImage(this.getChildByName<Image>('priceBg'), `commonDog/img_label_${isShort ? 4 : 3}.png`);
  }

  /** The worth that the bar and its marks show. */
  get originPrice(): number {
    return this.originPriceNum;
  }
  set originPrice(value: number) {
    this.originPriceNum = value;
    const bar = this.getChildByName<ProgressBar>('pricePb');
    if (!bar || !this.maxValue) return;
    bar.value = showProgressValueByGrid(value / this.maxValue, bar);
    for (let grade = 1; gradeRow(grade); grade++) {
      const mark = bar.getChildByName(`evaluateBox${grade}`);
      if (!mark) break;
      mark.x = (bar.width * gradeRow(grade)!.iThreshold) / this.maxValue;
      showMark(mark, grade, value);
    }
  }

  setData(priceNum: number, doAni = false, maxValue = highestWorth(), originPrice = priceNum): void {
    this.maxValue = maxValue;
    this.counting?.destroy();
    if (!doAni) return void Object.assign(this, { priceNum, originPrice });
    this.counting = tween(this as PetBreedPrice, { priceNum, originPrice }, COUNT_MS);
    notify('PLAY_EFFECT', 'ui_pet_digital');
  }

  /** Until the font has loaded, the unlit digits would show as letters. */
  private loadFont(): void {
    const label = this.getChildByName<Label>('labValue01');
    if (!label) return;
    label.alpha = 0;
    RegisterGameBitmapFont(FONT, () => {
      if (!label.destroyed) Object.assign(label, { font: FONT, alpha: 1 });
    });
  }
}

/** Passed grades are hidden, the current and the next one stand out, and later ones are dimmed. */
function showMark(mark: Node, grade: number, worth: number): void {
  const isReached = (other: number) => worth >= (gradeRow(other)?.iThreshold ?? Number.POSITIVE_INFINITY);
  const isCurrent = isReached(grade) && !isReached(grade + 1);
  const isNext = !isReached(grade) && isReached(grade - 1);
  const emblem = mark.getChildByName<Image>('evaluateImg')!;
  mark.visible = isCurrent || !isReached(grade);
  mark.alpha = isCurrent || isNext ? 1 : 0.4;
  mark.zOrder = isCurrent ? 2 : Number(isNext);
  mark.getChildByName('now')!.visible = isCurrent;
  mark.getChildByName('next')!.visible = isNext;
  emblem.scale(isCurrent ? 0.4 : 0.3);
  if (!emblem.skin) showGrade(emblem, grade);
}

registerKind('uibehavior.PetBreedPrice', PetBreedPrice);
