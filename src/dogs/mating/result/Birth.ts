/*
 * Fills the result box with a newborn puppy and times the scene around it. The contents are set
 * first, then the meeting animation starts, with the purity count running on its own delay beside
 * it. When the meeting completes, the parents disappear, the box accepts input and an idle
 * animation loops until SettlementBox stops it.
 */
import { TIMES_WORTH } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, tween } from '#engine';
import type * as ui from '#ui/pages';
import { closeDogCards } from '../../cards/openCards';
import { nodPuppy, setImage, showPuppy, showPurity } from '../../components/parts';
import { FULL_PURITY, purityMultiplier } from '../../model/rules';
import { kindRow } from '../../model/tables';
import type { Kind, PetBreedInfo, Trait } from '../../model/wire';

const TRAIT_SLOTS = 4;
/**
 * The count begins 70 animation frames into the scene, converted to the clock's unit.
 */
const COUNT_DELAY = 70 * ANI_FRAME_INTERVAL;
const COUNT_MS = 1000;

/** Plays the parents' meeting, and presents their puppy with its purity and traits. */
export class Birth {
  constructor(private readonly page: ui.game.petBreed.petFertilityUI) {}

  /** The purity that the ring and its label show. */
  get new_pet_purity(): number {
    return this.page.purity.progress * FULL_PURITY;
  }
  /**
   * Being a property, the purity can be tweened like a plain number, and each step redraws the
   * ring.
   */
  set new_pet_purity(value: number) {
    showPurity(this.page.purity, value);
  }

  play(puppy: PetBreedInfo, parentKinds: readonly Kind[], isNewKind: boolean): void {
    closeDogCards();
    this.page.imgNew.visible = isNewKind;
    this.renderSettlementBox(puppy);
    this.animSettlementBox(puppy, parentKinds);
  }

  private renderSettlementBox({ type, char, race_ratio }: PetBreedInfo): void {
    const { page } = this;
    showPuppy(page, type);
    nodPuppy(page.head);
    page.petName.text = kindRow(type)?.cName ?? '';
    page.labNum.text = purityMultiplier(race_ratio).toFixed(1) + getTextById(TIMES_WORTH);
    // Pads short lists so that unused slots are rendered too: two traits give [a, b, undefined,
    // undefined], while five traits give five cells.
    const slots = Array.from({ length: Math.max(TRAIT_SLOTS, char.length) }, (_, i) => char[i]);
    page.listOdds.onRender(page, (cell, trait: Trait | undefined) =>
      cell.getChildByName('trait').setShowInfo(trait),
    ).array = slots;
  }

  private animSettlementBox({ race_ratio }: PetBreedInfo, [first = '', second = '']: readonly Kind[]): void {
    const { page } = this;
    page.settlementBox.visible = page.popBlack03.visible = page.jiaopeiBox.visible = true;
    // Visible but disabled, so that the player can't act on the result before the meeting has
    // ended.
    page.settlementBox.disabled = true;
    setImage(page.jiaopeiB, kindRow(first)?.cAdultFullSrc);
    setImage(page.jiaopeiA, kindRow(second)?.cAdultFullSrc);
    // Keeps the ring at 0 during the delay; the tween then starts from this value.
    this.new_pet_purity = 0;
    clock.once(COUNT_DELAY, page, () => {
      tween(this as Birth, { new_pet_purity: race_ratio }, COUNT_MS, undefined, page);
      notify('PLAY_EFFECT', 'ui_acquisition');
    });
    page.jiaopei1.play().once('complete', page, () => {
      page.jiaopeiBox.visible = page.settlementBox.disabled = false;
      page.jiaopei2.play(0, true);
    });
    notify('PLAY_EFFECT', 'ui_pet_mating');
  }
}
