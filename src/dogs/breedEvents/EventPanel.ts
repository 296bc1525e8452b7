import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { Handler, type Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { setImage, showGrade } from '../components/parts';
import { showFoodCost } from '../food/dogFood';
import { kindRow } from '../model/tables';
import { showOdds } from './oddsList';
import { deadlineOf } from './rules';
import type { BreedEventOffer, RunningEvent } from './wire';

/** The final breed's page has all members of the super breed's. */
export type EventPage = ui.game.petBreed.supperBreedUI;

/** What both event pages show: the parents, the target, the odds, the time left and the cost. */
export class EventPanel {
  event: RunningEvent | null = null;
  /** True from a try until its dog has been revealed. */
  isMating = false;
  private readonly countdown: CountdownRenderer<Label>;

  /** With `alwaysRising`, every chance gets its arrow, whether it rose or not. */
  constructor(
    private readonly page: EventPage,
    private readonly alwaysRising = false,
  ) {
    this.countdown = new CountdownRenderer(page.time);
    page.loop_btn.play(0, true);
  }

  show(event: RunningEvent): void {
    const { page } = this;
    const isNewLevel = event.cur_level !== this.event?.cur_level;
    this.event = event;
    for (const [i, { type, evaluate }] of event.cur_breed_info.parent_info.entries()) {
      setImage(i ? page.dog02 : page.dog01, kindRow(type)?.cAdultFullSrc);
      showGrade(i ? page.grade02 : page.grade01, evaluate);
    }
    this.showOffer(event.cur_breed_info);
    if (isNewLevel) showOdds(page, event, this.alwaysRising);
    const onEndTime = Handler.once(page, () => this.closeIfIdle());
    this.countdown.resetAndStart(deadlineOf(getGeneralConfig, event), null, undefined, onEndTime);
  }

  showOffer(offer: BreedEventOffer): void {
    if (this.event) Object.assign(this.event.cur_breed_info, offer);
    showGrade(this.page.iconLevel, offer.target_evaluate);
    this.updateDogfood();
  }

  updateDogfood(): void {
    if (this.event) showFoodCost(this.page.num, this.event.cur_breed_info.total_breed_cost);
  }

  /** The page stays during a try, so that a dog that was paid for is always revealed. */
  closeIfIdle(): void {
    if (!this.isMating) this.page.closeView();
  }

  playPeiyuAni(ended: () => void): void {
    this.page.peiyu.play().once('complete', this.page, ended);
    notify('PLAY_EFFECT', 'ui_pet_supermating');
  }

  stopPeiyuAni(): void {
    this.page.peiyu.goto(0).stop();
  }
}
