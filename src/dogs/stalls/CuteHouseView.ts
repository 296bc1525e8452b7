/*
 * Draws the exchange stalls and the state of the player's payment. A reply from the server enters
 * through updateView, which stores the stalls and picks one. updateStall then builds a new Payment
 * for that stall and fills the page, and updatePayment redraws just what depends on the chosen
 * dogs and held items. The list's cells read the same Payment, so it has to be set before the list
 * gets its dogs.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { NEW_OFFERS_IN } from '#config/TextId';
import { getShortDayHourMinCNBySecondV4 } from '#config/time/durationTexts';
import type { Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';
import { setImage, showGrade } from '../components/parts';
import { showDogTile } from '../components/showDogTile';
import { adultRecords } from '../model/PetManager';
import { kindRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';
import { CuteHouseMediator } from './CuteHouseMediator';
import { Payment } from './Payment';
import { sendGetStallInfo } from './requests';
import { keeperOf, showStall } from './showStall';
import type { Stall, StallInfo } from './wire';

const [ENOUGH, SHORT] = ['#2fa80e', '#ff0500'];
/**
 * Has to equal the width of the dog cell in the page layout, or the dialog's row of dogs would be
 * cut off or sit off centre.
 */
const CELL_WIDTH = 124;

/** Shows one stall at a time, with the player's dogs to pay for its dog. */
export class CuteHouseView extends ui.game.petBreed.dogExchangeUI {
  static readonly mediator = CuteHouseMediator;

  curStallIndex = 0;
  /** Null until the stalls have loaded. */
  payment: Payment | null = null;
  private stalls: readonly Stall[] = [];
  private readonly endCountdown = new CountdownRenderer(this.textTime);

  readonly dogs = this.listDog01.onRender(this, (cell, dog: PetBreedInfo) => {
    showDogTile(cell.getChildByName('boxHead'), dog);
    // Dogs that can't be chosen are dimmed but stay in the list, so a tap on one can tell the
    // reason.
    cell.alpha = this.payment!.misfit(dog) ? 0.5 : 1;
    cell.getChildByName('imgChosen').visible = this.payment!.getSelectedDog().includes(dog);
  });
  private readonly given = this.listGiven.onRender(this, (cell, dog: PetBreedInfo) =>
    showDogTile(cell.getChildByName('boxHead'), dog),
  );

  updateView({ stall_info_list, expire_time }: StallInfo, changeToFirstUnfinished: boolean): void {
    this.stalls = stall_info_list;
    // Until the next offers are shown, a confirmation would already trade for one of them.
    const refresh = () => sendGetStallInfo(true, this.btnDone);
    // The expiry time comes in seconds, the countdown takes milliseconds.
    this.endCountdown.refreshAt(expire_time * 1000, refresh, showTimeLeft);
    // When every stall is finished, findIndex gives −1, which Math.max turns into the first stall.
    // Without the flag the current tab stays.
    if (changeToFirstUnfinished)
      this.changeTab(
        Math.max(
          0,
          stall_info_list.findIndex(({ finish }) => !finish),
        ),
      );
    else this.updateStall();
  }

  changeTab(index: number): void {
    // Covers the arrows' steps past either end as well as tabs tapped before the stalls have
    // loaded.
    if (!this.stalls[index]) return;
    this.curStallIndex = index;
    this.pageDown.play();
    this.updateStall();
    // Only a change of stall goes back to the start of the list. updateStall alone doesn't ask for
    // that.
    this.dogs.scrollTo(0);
  }

  /** Draws the stall again, with no dog chosen. */
  updateStall(): void {
    const { stalls, curStallIndex } = this;
    const stall = stalls[curStallIndex];
    if (!stall) return;
    for (const [i, tab] of (this.boxTabs.children as TwoWayButton[]).entries()) {
      Object.assign(tab, {
        selected: i === curStallIndex,
        label: (stalls[i] && keeperOf(stalls[i])?.cName) ?? '',
      });
    }
    showStall(this.boxStall, stall, curStallIndex);
    showGrade(this.imgRequired, stall.require.evaluate);
    const { level } = stall.require;
    this.labRequiredLevel.text = level > 0 ? `Lv.${level}+` : '';
    // Without a required level the line below is empty, so the count of dogs moves down to the
    // height of the item count.
    this.labBone.y = level > 0 ? 20 : this.labSdogfood.y;
    setImage(this.iconSdogfood, getItemIcon(stall.require.item_list[0].type));
    this.btnLeft.visible = curStallIndex > 0;
    this.btnRight.visible = curStallIndex < stalls.length - 1;
    this.done.visible = !stall.finish;
    this.labFinish.visible = this.dogs.disabled = stall.finish === 1;
    // The choice lives in the Payment, so replacing it is what clears the chosen dogs.
    this.payment = new Payment(stall.require, adultRecords());
    this.dogs.array = this.payment.dogs;
    this.boxEmpty.visible = this.payment.dogs.length === 0;
    this.boxMain.visible = true;
    // An open dialog would still show dogs from the Payment just replaced.
    this.closeExchangeDialog();
    this.updatePayment();
  }

  updatePayment(): void {
    if (!this.payment) return;
    const { price, held } = this.payment;
    const chosen = this.payment.getSelectedDog();
    // The picture shows a kind only while all chosen dogs share it. With none chosen, or two kinds
    // mixed, it falls back to the placeholder.
    const kinds = new Set(chosen.map(({ type }) => type));
    setImage(
      this.Puppy01,
      kinds.size === 1 ? kindRow(chosen[0]!.type)?.cAdultSrc : 'commonDog/img_wenhao.png',
    );
    showShare(this.labBone, chosen.length, price.pet_cnt);
    showShare(this.labSdogfood, held, price.item_list[0].amount);
    this.done.gray = !!this.payment.shortage();
    // Draws every cell again, since one choice can change whether other dogs still fit: misfit
    // leaves the chosen ones out of those the player would keep.
    this.dogs.refresh();
  }

  get stall(): Stall | undefined {
    return this.stalls[this.curStallIndex];
  }

  openExchangeDialog(): void {
    const stall = this.stall!;
    showStall(this.dialogStall, stall, this.curStallIndex);
    this.given.array = this.payment!.getSelectedDog();
    // As wide as its dogs, so that the centred list stays in the middle: three dogs take 3 × 124 =
    // 372.
    this.given.width = CELL_WIDTH * this.given.array.length;
    this.iconGiven.skin = this.iconSdogfood.skin;
    this.labGiven.text = `x${stall.require.item_list[0].amount}`;
    this.tipsExchange.visible = true;
    this.tipsOpen.play();
  }

  closeExchangeDialog(): void {
    this.tipsExchange.visible = false;
  }
}

function showShare(label: Label, held: number, needed: number): void {
  // Holding exactly what is needed counts as enough: 3/3 takes the first colour, 2/3 the second.
  Object.assign(label, { text: `${held}/${needed}`, color: held >= needed ? ENOUGH : SHORT });
}

function showTimeLeft(label: Label | null, ms: number): void {
  // Rounded down to whole seconds, so 59,999 ms count as 59.
  label!.text = GameLanguage.getFormatTextByTextID(NEW_OFFERS_IN, {
    time: getShortDayHourMinCNBySecondV4(Math.floor(ms / 1000)),
  });
}
