/*
 * Runs the presentation of a grown dog on the page's settlement stage. `show` fills in the content
 * first, and after a short delay `enter` starts the entry animation and sets timers for the
 * sounds, confetti and grade steps that go with it. When the entry completes, a looping animation
 * holds the stage until the player clicks OK; then the exit plays and the caller's callback runs.
 * Timers and listeners are bound to `owner`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { DOG_ARRIVED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock, type Node, tween } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import type * as ui from '#ui/pages';
import { setImage, showGrade, showLabelTrait } from '../../components/parts';
import { PetQualificationScoreType } from '../../model/enums';
import { GRADE_LIGHTS } from '../../model/gradeLights';
import { gradeRow, isSpecialClientAction, kindRow } from '../../model/tables';
import type { PetBreedInfo, Trait } from '../../model/wire';
import { gradeBonusText, ungradedWorth } from '../gradeBonus';
import { SETTLEMENT_FRAMES } from './SETTLEMENT_FRAMES';

const DELAY_MS = 500;
const TRAIT_WIDTH = 160;

/** Presents a grown dog: its silhouette trembles, it appears, and its grade climbs until it is stamped. */
export class Settlement {
  /** Destroying `owner` ends the presentation. */
  constructor(
    private readonly page: ui.game.petBreed.BreedUI,
    private readonly owner: Node,
  ) {}

  /** `confirmed` runs once the player has confirmed and the stage has gone. */
  show(dog: PetBreedInfo, confirmed: () => void): void {
    this.fill(dog);
    notify('PLAY_EFFECT', 'ui_Settlement');
    clock.once(DELAY_MS, this.owner, () => this.enter(dog, confirmed));
  }

  private fill(dog: PetBreedInfo): void {
    const { page } = this;
    const kind = kindRow(dog.type);
    setImage(page.Puppy01, kind?.cAdultFullSrc);
    setImage(page.imgShadow, kind?.cGAdultFullDarkSrc);
    page.typeLabel.text = GameLanguage.getFormatTextByTextID(DOG_ARRIVED, { val0: kind?.cName ?? '' });
    showGrade(page.score, dog.evaluate);
    showLabelTrait(page.imgOdds, page.labOdds, dog);
    page.imgBonus.visible = isSpecialClientAction();
    page.labBonus.text = gradeBonusText(dog);
    page.finalWorth.setData(ungradedWorth(dog));
    const traits = page.listOdds.onRender(this.owner, (cell, trait: Trait) =>
      cell.getChildByName('btnOdds01').setShowInfo(trait),
    );
    // The list is as wide as its cells, so 3 traits give 160 * 3 + 12 = 492.
    traits.width = TRAIT_WIDTH * dog.char.length + 12;
    traits.array = dog.char;
    this.showCandidate(0);
  }

  private enter(dog: PetBreedInfo, confirmed: () => void): void {
    const { page, owner } = this;
    const { APPEAR, CLIMB, STAMP } = SETTLEMENT_FRAMES;
    page.boxSettlement.visible = true;
    // The OK button gets its listener only on completion, so a click during the entry does not
    // confirm.
    page.chengnian1.play().once('complete', owner, () => this.awaitConfirmation(dog, confirmed));
    notify('PLAY_EFFECT', 'ui_grade_drumroll');
    this.atFrame(APPEAR, () => {
      notify('PLAY_EFFECT', 'ui_dog_back_01');
      AniProxy.playLiHua(page);
    });
    // For grade 4 the steps 1, 2 and 3 fall at about frames 149, 171 and 197, and the stamp at
    // 226. For grade 1 the loop does not run and the stamp follows the question mark directly.
    for (let grade = 1; grade < dog.evaluate; grade++) {
      // The steps slow down, so that each could be the last.
      this.atFrame(CLIMB + (STAMP - CLIMB) * (grade / dog.evaluate) ** 1.3, () => {
        this.showCandidate(grade);
        tween(page.scoreClimbing.scale(1.3), { scaleX: 1, scaleY: 1 }, 120, 'quadOut');
        notify('PLAY_EFFECT', 'ui_pet_digital');
      });
    }
    this.atFrame(STAMP, () => this.stamp(dog.evaluate));
  }

  /** Shows a grade that the dog has passed; 0 is a question mark. */
  private showCandidate(grade: number): void {
    setImage(this.page.scoreClimbing, gradeRow(grade)?.cLevelSrc ?? 'dogGrades/unknown.png');
    this.tintLight(grade);
  }

  private stamp(grade: number): void {
    const isRare = grade >= PetQualificationScoreType.S;
    this.tintLight(grade);
    notify('PLAY_EFFECT', isRare ? 'ui_grade_fanfare' : 'ui_grade_stamp');
    if (isRare) AniProxy.playLiHua(this.page);
  }

  private tintLight(grade: number): void {
    const { light } = this.page;
    // `GRADE_LIGHTS` needs an entry for 0 too, because `fill` starts with candidate 0.
    light.getChildByName('rays').tint = light.getChildByName('moreRays').tint = GRADE_LIGHTS[grade]!;
  }

  private awaitConfirmation(dog: PetBreedInfo, confirmed: () => void): void {
    const { page, owner } = this;
    page.boxBreed.visible = false;
    page.chengnian2.play(0, true);
    notify('REQ_SYNC_BASIC_INFO');
    // The plate was filled with the worth before the grade bonus; here it counts to the dog's
    // price within a second.
    if (isSpecialClientAction()) tween(page.finalWorth, { priceNum: dog.price }, 1000, undefined, owner);
    // `once` keeps a second click from starting the exit again.
    page.btnOk.once('click', owner, () => {
      notify('PLAY_EFFECT', 'common_click');
      page.chengnian2.stop();
      page.blackBg.visible = false;
      page.chengnian3.play().once('complete', owner, confirmed);
    });
  }

  private atFrame(frame: number, run: () => void): void {
    // Converts a frame of the entry into a delay, counted from this call, so it must be called as
    // `chengnian1` starts. At a rate of 2, frame 110 is due after 55 times `frameMs`.
    const { frameMs, rate } = this.page.chengnian1;
    clock.once((frame * frameMs) / rate, this.owner, run);
  }
}
