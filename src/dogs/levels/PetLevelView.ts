/*
 * Draws the training page for the dog selected in the strip. Picking a dog, new data and a
 * finished upgrade all pass through updateView, which relists the strip, refreshes the totals and
 * has the dog judged. The judgement is kept for the mediator, which reads it on a click. An
 * upgrade sets off the short effects first, and the mediator may add the result box on top.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon, type ItemAmount } from '#config/items';
import { BREED_A_DOG, DOG_AT_TOP_LEVEL, STAR_GAIN, WORTH_GAIN } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, type Image, type Label, type Timeline, tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { colors } from '#ui/kit/colors';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { Counter } from '../components/Counter';
import { setImage, showGrade } from '../components/parts';
import { showDogTile } from '../components/showDogTile';
import { adultRecords } from '../model/PetManager';
import { totalWorth } from '../model/rules';
import { gradeRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';
import { DogStrip } from './DogStrip';
import { getPetLevelEvaluateCoefConf, levelTables } from './levels';
import { PetLevelMediator } from './PetLevelMediator';
import { type Judgement, judgeDog, upgrade_level_state as State } from './rules';
import { SpeechBubble } from './SpeechBubble';
import type { LevelUpgrade } from './wire';

const BUTTON_TEXTS = {
  [State.max_level]: 61800020,
  [State.lack_material]: 61800021,
  [State.can_upgrade]: 61800022,
  [State.cond_not_enough]: 61800023,
} as const;
/**
 * Keyed by what a gate measures, as conditionText looks a text up by the gate's of.
 */
const GATE_TEXTS = { evaluate: 86902002, level: 86902101 } as const;
const COUNT_MS = 10 * ANI_FRAME_INTERVAL;
const BAR_MS = 500;
const SLOT_STEP = 160;

const held = (type: number) => PlayerProxy.getCurPlayerProxy().bag.getItemAmount(type);

/** Shows the selected dog, what its next level takes, and the effects of reaching it. */
export class PetLevelView extends ui.game.petBreed.DogUpgradeUI {
  static readonly mediator = PetLevelMediator;

  /**
   * Runs after the base constructor, which DogStrip depends on: it takes the page's list and
   * buttons in its own constructor.
   */
  readonly strip = new DogStrip(this, (dog) => this.show_select_dog(dog));
  readonly bubble = new SpeechBubble(this);
  /** Of the selected dog, if there is one. */
  judgement: Judgement | null = null;
  private readonly price = new Counter(this.labPrice);
  private readonly star = new Counter(this.labStar);
  private readonly totalPrice = new Counter(this.labTotalPrice);
  private readonly totalStar = new Counter(this.labTotalStar);
  private rising: Timeline | null = null;

  /**
   * selected has to be set before updateView, whose relist looks for that dog in the fresh list.
   * Given null, or a dog that can't be trained, relist falls back to the first one shown.
   */
  show_select_dog(dog: PetBreedInfo | null): void {
    this.strip.selected = dog;
    this.updateView();
    this.bubble.show();
    notify('PLAY_EFFECT', 'ui_pet_pick');
  }

  /** With `counting`, the figures count up to their new values. */
  updateView(counting = false): void {
    // Comes first because it replaces both the dogs and the selected record that are read below.
    this.strip.relist();
    const { dogs, selected: dog } = this.strip;
    const ms = counting ? COUNT_MS : 0;
    this.totalPrice.show(totalWorth(dogs), ms);
    this.totalStar.show(
      dogs.reduce((sum, { star }) => sum + star, 0),
      ms,
    );
    this.boxShowInfo.visible = !!dog;
    // Called before the early return so that the button and the condition text are also right when
    // there is no dog.
    this.updateSelectUpgradePet();
    if (!dog) return;
    // A missing level counts as 0, and a missing row gives a top of 1, which keeps the division
    // below valid. Level 3 of 20 reads "Lv.3 / 20" and fills the bar to 0.15.
    const [level, top] = [dog.level ?? 0, getPetLevelEvaluateCoefConf(dog.evaluate)?.iLevelMax ?? 1];
    this.imgDog.showDog(dog.type, dog.clothes_id);
    showGrade(this.imgGrade, dog.evaluate);
    this.labName.text = dog.name;
    this.labLevel.text = `Lv.${level} / ${top}`;
    this.price.show(dog.price, ms);
    this.star.show(dog.star, ms);
    // An earlier tween that is still running would keep writing to the bar, so it is removed
    // before a new value is set.
    this.rising?.destroy();
    if (counting) this.rising = tween(this.dogLevelProgress, { value: level / top }, BAR_MS);
    else this.dogLevelProgress.value = level / top;
  }

  /** Judges the selected dog, and shows its costs or what else it needs. */
  updateSelectUpgradePet(): void {
    const dog = this.strip.selected;
    // Without a dog the judgement is null, and the lines below fall back to a grey button, the
    // hint to breed a dog and no costs.
    this.judgement = dog && judgeDog(levelTables(), dog, adultRecords(), held);
    // Grey is a sign, not a lock: the mediator answers clicks in the other states with an
    // explanation.
    this.btnUp.gray = this.judgement?.state !== State.can_upgrade;
    this.btnUp.label = getTextById(BUTTON_TEXTS[this.judgement?.state ?? State.can_upgrade]);
    this.labCondition.text = this.judgement ? conditionText(this.judgement) : getTextById(BREED_A_DOG);
    this.showCosts(this.judgement?.costs ?? []);
    if (this.judgement) this.bubble.setState(this.judgement.state);
  }

  /**
   * Gains are the differences between the two records: a price from 1200 to 1500 and stars from 4
   * to 5 give two lines, 300 and 1. If no star was gained, both the second line and its arrow are
   * left out.
   */
  doLevelUpgrade({ pet_info, prev_pet_info }: LevelUpgrade): void {
    const stars = pet_info.star - prev_pet_info.star;
    const gains = [
      GameLanguage.getFormatTextByTextID(WORTH_GAIN, {
        num: makeSplitNumberText(pet_info.price - prev_pet_info.price),
      }),
    ];
    if (stars > 0) gains.push(GameLanguage.getFormatTextByTextID(STAR_GAIN, { num: stars }));
    this.lvl_up_label.text = gains.join('\n');
    this.imgAward2.visible = stars > 0;
    this.strip.selected = pet_info;
    this.updateView(true);
    this.levelup.play();
    this.starFly.play();
    // Follows updateView and keeps the bubble out of the way of the effects. The mediator shows it
    // again when levelup completes.
    this.bubble.hide();
    notify('PLAY_EFFECT', 'ui_dog_levelup');
  }

  showResultBox({ pet_info: after, prev_pet_info: before }: LevelUpgrade): void {
    this.resultTargetDog.showDog(after.type, after.clothes_id);
    showGrade(this.resultTargetLevel, after.evaluate);
    showDogTile(this.boxHead01, before);
    showDogTile(this.boxHead02, after);
    // Each row pairs a box with the field it compares. A level may be missing, which is shown as
    // 0.
    for (const [row, field] of [
      [this.boxPro01, 'level'],
      [this.boxPro02, 'price'],
      [this.boxPro03, 'star'],
    ] as const) {
      row.getChildByName('labBefore').text = makeSplitNumberText(before[field] ?? 0);
      row.getChildByName('labAfter').text = makeSplitNumberText(after[field] ?? 0);
    }
    this.resultBox.visible = true;
    this.result_open.play();
    this.result_loop.play(0, true);
    notify('PLAY_EFFECT', 'ui_settlement');
  }

  hideResultBox(): void {
    // The box stays visible, with its loop running, until the closing animation is done. Using
    // once keeps handlers from piling up over repeated closings.
    this.result_close.play().once('complete', this, () => {
      this.resultBox.visible = false;
      this.result_loop.stop();
    });
  }

  private showCosts(costs: readonly ItemAmount[]): void {
    // Walks the slots rather than the costs, so that slots left over from a dog with more costs
    // are hidden.
    for (const [i, slot] of this.boxMaterials.children.entries()) {
      const cost = costs[i];
      slot.visible = !!cost;
      if (!cost) continue;
      // Centres the row for any number of costs. In a parent 604 wide with slots of 124, one cost
      // stands at 240, and two stand at 160 and 320.
      slot.x = (this.boxMaterials.parent!.width - slot.width) / 2 + (i - (costs.length - 1) / 2) * SLOT_STEP;
      setImage(slot.getChildByName<Image>('imgItem'), getItemIcon(cost.type));
      // Holding exactly the amount is enough: 5/5 is white, 4/5 is reddish.
      const color = held(cost.type) < cost.amount ? '#ff8d77' : colors.white;
      Object.assign(slot.getChildByName<Label>('labelNum')!, {
        text: `${held(cost.type)}/${cost.amount}`,
        color,
      });
    }
  }
}

function conditionText({ state, gates }: Judgement): string {
  if (state === State.max_level) return getTextById(DOG_AT_TOP_LEVEL);
  if (state !== State.cond_not_enough) return '';
  // Lists the gates in one line. Both level and grade are filled from least, so either text can
  // take the one it needs; a value without a grade row gives an empty grade.
  return gates
    .map(({ of, least, count }) =>
      GameLanguage.getFormatTextByTextID(GATE_TEXTS[of], {
        num: count,
        level: least,
        grade: gradeRow(least)?.cLevel ?? '',
      }),
    )
    .join(' ');
}
