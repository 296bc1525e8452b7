/*
 * Shows a pet's journey: while it is away, the time since it left and a walking figure; once it is
 * back, the trip's number and length. show is called repeatedly and must be cheap to repeat, so
 * the animation starts just when the pet changes. After the return time it calls query with
 * growing pauses until the status changes.
 */
import { GameLanguage } from '#config/GameLanguage';
import { Now } from '#core/serverTime';
import { FrameAnimation } from '#engine';
import { ResManager } from '#res/ResManager';
import { getHourMinuteSecondText } from '#util/time/durations';
import { homePets } from '../../requests';
import { getPetAniConfig, getPetAniInfoConfig } from '../../tables';
import { TravelStatus } from '../../travel/rules';
import type { Travel } from '../../travel/wire';
import type { PetPage } from './PetPage';

const TEXT = { out: 100187, back: 80000022, took: 100184 } as const;
/** The server is asked this long after the return time, and again after growing pauses if the pet is still away. */
const GRACE_MS = 500;
/**
 * The pauses double up to the limit: 1, 2, 4, 8, 16 and then 30 seconds.
 */
const [FIRST_PAUSE_MS, LONGEST_PAUSE_MS] = [1000, 30_000];

/**
 * Part seconds are dropped and negative values become 0, as when the clock is slightly behind the
 * start time.
 */
export const durationText = (seconds: number): string =>
  getHourMinuteSecondText(Math.max(0, Math.floor(seconds)));

/** Shows a pet on the road or back home, and requests its travel again once it should have returned. */
export class TravelState {
  private readonly walker: FrameAnimation;
  private walkingPet = '';
  private pause = FIRST_PAUSE_MS;
  private nextQuery = 0;

  constructor(
    private readonly page: PetPage,
    private readonly query: () => void,
  ) {
    this.walker = page.boxWalker.addChild(new FrameAnimation());
  }

  /** Call it whenever the travel changes, and every second. */
  show(travel: Travel): void {
    const { page } = this;
    page.boxTravel.visible = travel.status === TravelStatus.TRAVEL_NOT_RETURN;
    page.boxBackHome.visible = travel.status === TravelStatus.RETURN_NOT_REWARD;
    if (page.boxTravel.visible) return this.updateTravelOutTime(travel);
    // The pet is no longer on the road, so the next journey begins with the short pause again.
    this.pause = FIRST_PAUSE_MS;
    page.labelHomeText.text = GameLanguage.getFormatTextByTextID(TEXT.back, { time: travel.travel_cnt + 1 });
    page.labelTook.text = GameLanguage.getFormatTextByTextID(TEXT.took, [
      durationText(travel.end_time - travel.start_time),
    ]);
  }

  private updateTravelOutTime({ pet_id, start_time, end_time }: Travel): void {
    // Now() is in milliseconds, while the travel's times are in seconds.
    const values = [homePets().getPetName(pet_id), durationText(Now() / 1000 - start_time)];
    this.page.labelOutText.text = GameLanguage.getFormatTextByTextID(TEXT.out, values);
    if (pet_id !== this.walkingPet) this.walk(pet_id);
    // With an end_time of 1000 the first query goes out at 1000500 ms, the next at 1001500 at the
    // earliest, then 1003500. nextQuery also stops an answer that still says away from setting off
    // another query at once.
    if (Now() < Math.max(end_time * 1000 + GRACE_MS, this.nextQuery)) return;
    this.nextQuery = Now() + this.pause;
    this.pause = Math.min(this.pause * 2, LONGEST_PAUSE_MS);
    this.query();
  }

  private walk(petId: string): void {
    // Noted before the lookup, so a pet without a move animation isn't looked up again every
    // second.
    this.walkingPet = petId;
    const toTheRight = getPetAniInfoConfig()[getPetAniConfig()[petId]?.cMoveAni[1] ?? 0];
    if (!toTheRight) return;
    this.walker.load(ResManager.getResDir(`${toTheRight.cPath}.atlas`));
    this.walker.interval = 90;
    this.walker.play(0, true);
    // The walker plays its steps in place, while this timeline carries its box to and fro.
    this.page.walk.play(0, true);
  }
}
