/*
 * Shows the state of the dog food bank as a number, a progress bar and a heap of pieces. The
 * constructor finds the pieces and binds the tap, lamps and badge once; after that,
 * updateTotalFood reads the bank afresh on each call and keeps no amounts of its own.
 */
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { bindAlarmLamps } from '#hud/entries/ornaments';
import { PaddingZeroNumber, toBigNumberString } from '#util/text/numberTexts';
import { BreedBank, PET_BANK_IDLE_TIME_STATUS } from '../../bank/BreedBank';
import type { Hub } from './Hub';

const PIECES = 25;

/** The bowl that fills with the bank's dog food, with the alarm lamps that guard it. */
export class FoodPanel {
  private readonly pieces: Node[];

  constructor(private readonly hub: Hub) {
    // Piece numbers start at 1 and are padded to two digits. The array order is also the order in
    // which the bowl fills.
    this.pieces = Array.from(
      { length: PIECES },
      (_, i) => hub.dogFood.getChildByName(`dogFood${PaddingZeroNumber(i + 1, 2)}`)!,
    );
    hub.msg.onClick(hub, () => notify('PET_SHOW_BANK_VIEW'), { strict: true, throttle: 500 });
    bindAlarmLamps(hub.boxAlarm);
    bindBadge(hub.imgBankRed, RedPointType.PET_BANK_LEVELUP);
  }

  updateTotalFood(): void {
    const { labNum, btnLingqu, progressFantuan, loop_msg } = this.hub;
    const bank = BreedBank.getInstance();
    const [total, max] = [bank.getBankDogfood(), bank.getBankMaxDogfood()];
    const idle = bank.getBankIdleTime('ALL_DOGFOOD');
    labNum.text = `${toBigNumberString(total)}/${toBigNumberString(max)}`;
    btnLingqu.gray = bank.getBankRewardStatus(idle) === PET_BANK_IDLE_TIME_STATUS.UNAVAILABLE;
    progressFantuan.value = idle / bank.getBankMaxIdleTime();
    // Rounding up shows a piece for even a little food: 10 of 100 gives 2.5, so 3 pieces. If both
    // amounts are 0, the result is NaN and no piece shows.
    for (const [i, piece] of this.pieces.entries()) piece.visible = i < Math.ceil((total / max) * PIECES);
    const isFull = progressFantuan.value === 1;
    // The loop is touched only when it disagrees with the bar, so frequent updates don't restart
    // it.
    if (isFull === loop_msg.isPlaying) return;
    if (isFull) loop_msg.play(0, true);
    else loop_msg.reset();
  }
}
