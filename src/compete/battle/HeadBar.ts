/*
 * Ties each head to the dog at the same index in the team. The constructor sets the starting state
 * at once, and `update` later animates one slot after a loss of HP.
 */
import { showDogHead } from '#dogs/widgets';
import { ANI_FRAME_INTERVAL, tween } from '#engine';
import type * as ui from '#ui/pages';
import type { BattlePetObj } from './BattlePetObj';

const BAR_MS = 5 * ANI_FRAME_INTERVAL;
const HEADS = ['boxHead01', 'boxHead02', 'boxHead03', 'boxHead04', 'boxHead05'] as const;

/** The heads of the player's own dogs, with their HP. */
export class HeadBar {
  constructor(
    private readonly bar: ui.game.dogBattle.DogFightUI['boxBlue'],
    dogs: readonly BattlePetObj[],
  ) {
    for (const [slot, name] of HEADS.entries()) {
      const [head, dog] = [bar.getChildByName(name), dogs[slot]];
      // A team may have fewer than five dogs; the slots left over are hidden.
      head.visible = !!dog;
      if (!dog) continue;
      const { type, clothes_id } = dog.info;
      showDogHead(head.getChildByName('Puppy01'), type, clothes_id);
      head.getChildByName('oppositeProgress').value = dog.hp.left / dog.hp.max;
      head.gray = dog.hp.left <= 0;
    }
  }

  /**
   * `left` is read at the call, and the head turns grey only when the bar has finished moving. The
   * slot must be from 0 to 4.
   */
  update(slot: number, { left, max }: BattlePetObj['hp']): void {
    const head = this.bar.getChildByName(HEADS[slot]!);
    const progress = head.getChildByName('oppositeProgress');
    tween(progress, { value: left / max }, BAR_MS).once('complete', head, () => {
      head.gray = left <= 0;
    });
  }
}
