/*
 * Fills the window after a roll and fits its height to what it shows. `updateView` picks one of
 * the two lists, has it filled by the matching method, which returns the height its content needs,
 * and then sizes the list and the window from that. Last it adds up the worth gained by the shown
 * items and lets the total count up to its present value. The count works by tweening the
 * `priceSum` property, whose setter writes the label.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ACCESSORY_UPGRADED, NEW_ACCESSORY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { type Timeline, tween } from '#engine';
import * as ui from '#ui/pages';
import { toBigNumberString } from '#util/text/numberTexts';
import { PetManager } from '../../model/PetManager';
import { rulesOf } from '../DogAccessoryMgr';
import { audienceText, kindName, showFragments, showTile } from '../parts';
import type { KindRules } from '../rules';
import type { PriceDelta, ShowKind } from '../wire';

/** What a roll did to the item of one trait or dog kind. */
type Change = PriceDelta & { key: number };

/**
 * When both lists have entries, one call of `updateView` shows `add` alone, and the gain it
 * displays covers those items alone.
 */
export interface Upgrades {
  kind: ShowKind;
  add: readonly Change[];
  upgrade: readonly Change[];
}

const COUNT_MS = 2000;
/**
 * Width and height of a cell with its share of the gap: 206 + 4 = 210.
 */
const NEW_CELL = { width: 150, height: 210, columns: 4 };
/**
 * A row of 156 and the gap of 4.
 */
const ROW_HEIGHT = 160;
/**
 * Beyond this the list stops growing and the window with it, at 370 + 690 = 1060.
 */
const MOST_LIST_HEIGHT = 690;
/** The window's height without its list. */
const FRAME_HEIGHT = 370;

/** Shows a roll's new items, or else its upgraded ones, while the dogs' total worth counts up. */
export class DogAccessoryUpgradeView extends ui.game.petBreed.AccessoriesUpgradeUI {
  private shownSum = 0;
  /**
   * Kept so that a count still running can be ended before the next one begins.
   */
  private counting: Timeline | null = null;

  get priceSum(): number {
    return this.shownSum;
  }
  /**
   * The tween writes here on every step with fractions in between, so the value is kept as it is
   * and only the text is rounded down.
   */
  set priceSum(value: number) {
    this.shownSum = value;
    this.labNum.text = toBigNumberString(Math.floor(value));
  }

  override init(): void {
    super.init();
    this.Btn1.onClick(this, this.closeView);
  }

  updateView({ kind, add, upgrade }: Upgrades): void {
    const isNew = add.length > 0;
    const height = isNew
      ? this.updateBoxNew(rulesOf(kind), add)
      : this.updateBoxUpgrade(rulesOf(kind), upgrade);
    const list = isNew ? this.listNew : this.listUpgrade;
    // Two upgraded rows need 320, so the window becomes 690 high. Five would need 800 and are held
    // at 690.
    list.height = Math.min(height, MOST_LIST_HEIGHT);
    this.clickArea.height = FRAME_HEIGHT + list.height;
    this.listNew.visible = this.imgRays.visible = isNew;
    this.listUpgrade.visible = !isNew;
    this.labTitle.text = GameLanguage.getFormatTextByTextID(isNew ? NEW_ACCESSORY : ACCESSORY_UPGRADED, {
      name: kindName(kind),
    });
    // Sums the shown changes only. Deltas of 200 and 100 give a gain of 300.
    this.updatePriceSum((isNew ? add : upgrade).reduce((sum, { delta }) => sum + delta, 0));
    this.loop.play(0, true);
    notify('PLAY_EFFECT', isNew ? 'ui_acquisition' : 'ui_dog_levelup');
  }

  override closeComplete(): void {
    this.visible = false;
    this.loop.stop();
  }

  /** Returns the height of the items. A single row is centred. */
  private updateBoxNew(rules: KindRules, changes: readonly Change[]): number {
    // The renderer closes over the rules of this kind, so it is set anew on each call, before the
    // array goes in. An item without a row in the rules gets an empty name.
    const list = this.listNew.onRender(this, (cell, { key, current }: Change) => {
      showTile(cell.getChildByName('boxAcc'), rules, rules.items[key]?.cSrc, current.quality);
      cell.getChildByName('labelNum').text = rules.items[key]?.cName ?? '';
      cell.getChildByName('textTrait').text = audienceText(rules, key);
    });
    list.array = changes;
    // Counts the columns really used, at most four: two items take 300 and are centred by that,
    // five take the full 600.
    list.x = (list.parent!.width - Math.min(changes.length, NEW_CELL.columns) * NEW_CELL.width) / 2;
    // A part-filled row counts as a whole one: five items make two rows, 420 high.
    return Math.ceil(changes.length / NEW_CELL.columns) * NEW_CELL.height;
  }

  /** Returns the height of the rows. */
  private updateBoxUpgrade(rules: KindRules, changes: readonly Change[]): number {
    const list = this.listUpgrade.onRender(this, (row, { key, origin, current, delta }: Change) => {
      // Draws the same tile and bar twice, from the progress before the roll and after it.
      for (const [name, progress] of [
        ['boxOld', origin],
        ['boxNew', current],
      ] as const) {
        const box = row.getChildByName(name);
        showTile(box.getChildByName('boxAcc'), rules, rules.items[key]?.cSrc, progress.quality);
        showFragments(box.getChildByName('progress'), rules, progress);
      }
      row.getChildByName('labelNum').text = rules.items[key]?.cName ?? '';
      row.getChildByName('textTrait').text = audienceText(rules, key);
      row.getChildByName('Num').text = `(+${toBigNumberString(delta)})`;
    });
    list.array = changes;
    return changes.length * ROW_HEIGHT;
  }

  /** The kennel has been reloaded since the roll, so its worth is where the count ends. */
  private updatePriceSum(gain: number): void {
    const priceSum = PetManager.getInstance().getAllPetPrice();
    this.labNumUp.text = `(+${toBigNumberString(gain)})`;
    // Two counts at once would both write `priceSum` and make the number jump.
    this.counting?.destroy();
    // Starts from the worth before the gain. With 1000 now and a gain of 300 it counts from 700 to
    // 1000; a gain above the present worth starts it at 0.
    this.priceSum = Math.max(0, priceSum - gain);
    this.counting = tween<DogAccessoryUpgradeView>(this, { priceSum }, COUNT_MS);
  }
}
