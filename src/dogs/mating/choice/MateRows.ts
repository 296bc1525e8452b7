/*
 * Fills a list with dogs that may be chosen as parents and keeps the timers in its rows current.
 * `show` hands the dogs to the list, whose render callback fills a row and binds its buttons;
 * `update` then redraws just the part that depends on the time and on the chosen parents. Nothing
 * here runs on a timer, so the countdowns move only as often as `update` is called. The owner of a
 * dog decides whether its row shows a rest or a loan.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { CHOOSE, CHOSEN, DOG_STILL_RESTING, LOAN_LEFT, LOAN_RAN_OUT, REST_LEFT } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock, type ListOf } from '#engine';
import type * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { restLeft } from '../../model/rules';
import { breedArgs, worthTables } from '../../model/tables';
import { loanLeft } from '../rules';
import { offerRestSkip } from '../skip/offerRestSkip';
import type { Mate } from '../wire';
import type { Parents } from './Parents';

type MateList = ui.game.petBreed.petFertilityUI['mateInfoList'];
type Row = MateList extends ListOf<infer Cell> ? Cell : never;

/** Draws the rows of possible parents, with the rest of own dogs and the loan of borrowed ones. */
export class MateRows {
  private dogs: readonly Mate[] = [];

  constructor(
    private readonly list: MateList,
    private readonly parents: Parents,
    private readonly choose: (dog: Mate) => void,
  ) {
    list.onRender(list, (row, dog: Mate) => this.renderPetMateItem(row, dog));
  }

  /**
   * The cap is written into the dogs passed in, so whoever holds these objects sees it too. A time
   * of 9e9 becomes the present second; a past time stays as it is.
   */
  show(dogs: readonly Mate[]): void {
    // A mating time ahead of our clock would keep the countdown from running.
    for (const { breedInfo } of dogs)
      breedInfo.last_mate_time = Math.min(breedInfo.last_mate_time, Now() / 1000);
    // Both hold the same array, so an index in `dogs` is also the index of the list's cell, which
    // `update` relies on.
    this.list.array = this.dogs = dogs;
    this.list.scrollTo(0);
  }

  /** Updates the countdowns of the visible rows. */
  update(): void {
    for (const [index, dog] of this.dogs.entries()) {
      const row = this.list.getCell<Row>(index);
      if (row) this.showState(row, dog);
    }
  }

  private renderPetMateItem(row: Row, dog: Mate): void {
    row.setShowInfo(dog.breedInfo);
    // The rest is worked out at the tap, so a row drawn during the rest lets the dog through as
    // soon as it is over.
    row.getChildByName('btnInfo').onClick(this.list, () => {
      if (this.restOf(dog) > 0) tip(DOG_STILL_RESTING, 'mating rest');
      else this.choose(dog);
    });
    row.getChildByName('btnBuy').onClick(this.list, () => {
      notify('PLAY_EFFECT', 'common_click');
      offerRestSkip(dog.breedInfo);
    });
    this.showState(row, dog);
  }

  private showState(row: Row, dog: Mate): void {
    if (dog.ownerId === playerId()) this.showRest(row, dog);
    else showLoan(row, dog);
  }

  private showRest(row: Row, dog: Mate): void {
    const rest = this.restOf(dog);
    const isChosen = this.parents.existPetToAdd(dog);
    const canSkip = rest > 0 && ModuleSwitchMgr.getModuleValue('DOG_CD_DECREASE_OPEN') !== 0;
    const timeText = showTimeBySecond(Math.floor(rest));
    const [button, label] = [row.getChildByName('btnInfo'), row.getChildByName('labelRestTime')];
    button.label = rest > 0 ? timeText : getTextById(isChosen ? CHOSEN : CHOOSE);
    button.gray = isChosen || rest > 0;
    // Moves up to make room for `btnBuy`, which the layout puts at 74.
    button.y = canSkip ? 12 : 42;
    row.getChildByName('btnBuy').visible = label.visible = canSkip;
    if (canSkip) label.text = GameLanguage.getFormatTextByTextID(REST_LEFT, { timeText });
  }

  /** The rest that keeps a dog from being chosen. The server alone judges that of a borrowed dog. */
  private restOf(dog: Mate): number {
    // A dog that is already a parent counts as rested, so its button reads as chosen and shows no
    // countdown.
    if (dog.ownerId !== playerId() || this.parents.existPetToAdd(dog)) return 0;
    return restLeft(worthTables(), dog.breedInfo, Now() / 1000);
  }
}

/** Loans are shown by the device's clock. */
function showLoan(row: Row, { timestamp }: Mate): void {
  const left = loanLeft(breedArgs(), timestamp, clock.wallTime() / 1000);
  const button = row.getChildByName('btnInfo');
  button.label = getTextById(CHOOSE);
  // At 0 the button turns gray and also stops taking taps, unlike that of a resting dog, which
  // answers with a tip.
  button.gray = left === 0;
  button.mouseEnabled = left > 0;
  row.getChildByName('time').text = left
    ? getTextById(LOAN_LEFT) + showTimeBySecond(Math.floor(left))
    : getTextById(LOAN_RAN_OUT);
}
