/*
 * Plays the welcome of a new adult as a chain of timed steps on the clock. A check picks one
 * visible kind box with a waiting reward, takes the reward's amounts and starts the flight of the
 * dog's picture. When the flight time is over, the dog on the lawn cheers and the gains follow,
 * coins ahead of food and stars. The timelines of the last flight are kept so that the next one
 * can clear them away.
 */
import { clock, ANI_FRAME_INTERVAL as F, type Timeline, tween } from '#engine';
import { pointIn } from '#ui/fly/pointIn';
import { setImage } from '../../components/parts';
import { NewDogRewards } from '../../model/NewDogRewards';
import { kindRow } from '../../model/tables';
import type { AdultDogs } from './AdultDogs';
import type { Gains } from './Gains';
import { type Hub, ownKennel } from './Hub';
import type { KindBox } from './KindBox';

const FLIGHT_MS = 15 * F;
const GAIN_PAUSE_MS = 200;

/** Flies a new adult to its kind on the lawn, followed by the coins, dog food and stars that it has brought. */
export class Arrivals {
  private newPetTimeLine: Timeline[] = [];

  constructor(
    private readonly hub: Hub,
    private readonly adults: AdultDogs,
    private readonly gains: Gains,
  ) {}

  /** Plays the first arrival that is waiting, if any. */
  checkNewPet(): void {
    clock.once(10, this.hub, this.showNewPet);
  }

  private readonly showNewPet = (): void => {
    const rewards = NewDogRewards.getInstance();
    const kennel = ownKennel();
    const box = this.adults.boxes.find(
      ({ kind, node }) => node.visible && rewards.getNewPetReward(kind).doAction,
    );
    // Leaving here happens before the reward is removed, so nothing is consumed while the kennel
    // is missing or no box fits.
    if (!kennel || !box) return;
    const { coinReward, dogfoodReward } = rewards.getNewPetReward(box.kind);
    const stars = rewards.getIncreaseStar(box.kind);
    // The amounts were read out above, and the callbacks work from those values rather than from
    // the removed record.
    rewards.removeNewPetReward(box.kind);
    this.playAddDogAnimation(box, coinReward <= 0);
    // Without a best dog, or with a score of 0, the grade falls back to 1. The box skips the stamp
    // if it has already celebrated that grade.
    box.showLvAnim(kennel.getBestTypeDog(box.kind)?.dog?.getScore() || 1);
    clock.once(FLIGHT_MS, this.hub, () => this.onShowNewPetEnd(box, coinReward, dogfoodReward, stars));
  };

  private playAddDogAnimation(box: KindBox, showAdd: boolean): void {
    const { dogani, imgNewDog: dog, imgPlus: plus } = this.hub;
    const { x, y } = pointIn(dogani, box.node, dog.pivotX, dog.pivotY);
    // Old timelines go first because they would move the same two nodes as the new ones.
    for (const timeline of this.newPetTimeLine) timeline.destroy();
    dogani.visible = true;
    setImage(dog, kindRow(box.kind)?.cAdultFullSrc);
    dog.pos(353, 406).scale(1).alpha = 1;
    plus.pos(x - 10, y - 10).alpha = 0;
    // The fade has an offset of minus two frames, so it overlaps the end of the flight and the
    // picture is gone as the dog cheers.
    this.newPetTimeLine = [
      tween(dog, { x, y }, FLIGHT_MS, 'backIn')
        .beside(dog, { scaleX: 0.6, scaleY: 0.6 }, FLIGHT_MS)
        .append(dog, { alpha: 0 }, 2 * F, undefined, -2 * F),
    ];
    if (!showAdd) return;
    // The plus sign is already transparent, so its first tween to alpha 0 is just a wait for the
    // flight. Then it rises while it appears within 1 frame and fades over 14, which matches the
    // 15 frames of the rise.
    this.newPetTimeLine.push(
      tween(plus, { y: plus.y + 2 }, FLIGHT_MS).append(plus, { y: plus.y - 16 }, 15 * F),
      tween(plus, { alpha: 0 }, FLIGHT_MS)
        .append(plus, { alpha: 1 }, F)
        .append(plus, { alpha: 0 }, 14 * F),
    );
  }

  private onShowNewPetEnd(box: KindBox, coins: number, food: number, stars: number): void {
    const { hub, gains } = this;
    box.puppet.cheer();
    if (coins > 0) clock.once(GAIN_PAUSE_MS, hub, () => gains.showGetCoin(box, coins));
    // Food and stars wait 400 ms if coins go first, otherwise 200 ms.
    clock.once(GAIN_PAUSE_MS * (coins > 0 ? 2 : 1), hub, () => {
      if (food > 0) gains.showGetDogFood(food);
      if (stars > 0) box.showGetStar(stars);
    });
  }
}
