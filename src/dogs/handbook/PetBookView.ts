/*
 * Shows the handbook and keeps it in step with the manager. Opening starts the animations and
 * requests both the pack and the book; their replies come back through the mediator, which calls
 * the update methods here. Each update redraws the hall and the shelves, celebrates a dog just
 * claimed, and may point the guide at a waiting bubble. The shelves are built once and reused for
 * each redraw.
 */
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { Handler, type Image } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { setImage } from '../components/parts';
import { PetBookMediator } from './PetBookMediator';
import { type HandbookUpdateEvent, PetBookMgr } from './PetBookMgr';
import { sendGetRecommendGiftpackInfo, sendQueryPetBookInfo } from './requests';
import { Shelf } from './Shelf';
import { HANDBOOK_GRADES } from './wire';

const BUBBLE_GUIDE = 10054;

/** The handbook: a shelf for each grade, in a hall that gets grander with the best grade collected. */
export class PetBookView extends ui.game.petBreed.DogBookUI {
  static readonly mediator = PetBookMediator;

  /**
   * Pairs the page's shelves with the grades by index, so both must be in the same order.
   */
  readonly shelves = HANDBOOK_GRADES.map(
    (grade, i) => new Shelf(this.boxHandbook.children[i]!, String(grade)),
  );
  private readonly countdown = new CountdownRenderer(this.time);

  override openComplete(): void {
    this.giftLight.play(0, true);
    sendGetRecommendGiftpackInfo(true);
    sendQueryPetBookInfo();
  }

  override closeComplete(): void {
    this.giftLight.reset();
    // Also keeps updates that arrive after closing from starting the guide.
    this.visible = false;
  }

  updateHandbookInfo(unlocked?: HandbookUpdateEvent): void {
    const book = PetBookMgr.getInstance();
    const pets = book.handbookInfo?.handbook_pet ?? {};
    // The last listed grade that has a record counts, even if its dogs are still unclaimed; an
    // empty book gets the first grade's hall.
    const best = HANDBOOK_GRADES.findLast((grade) => pets[grade]) ?? HANDBOOK_GRADES[0];
    for (const wall of this.boxHall.children as Image[]) setImage(wall, `dogRooms/hall_${best}.jpg`);
    for (const shelf of this.shelves) {
      shelf.draw(pets[shelf.grade] ?? {}, book.getUpdateEvents());
      // Comes after draw, which has already set the collected picture that now jumps into view.
      if (shelf.grade === unlocked?.evaluate) shelf.celebrate(unlocked.dogType);
    }
    if (this.visible) this.guideToBubble();
  }

  updateGiftCountdown(end_time = 0): void {
    // end_time is in seconds and Now() in milliseconds. Without an argument it is 0, which hides
    // the offer.
    this.shop.visible = end_time * 1000 > Now();
    const hide = Handler.once(this, () => {
      this.shop.visible = false;
    });
    this.countdown.resetAndStart(end_time * 1000, null, 1000, hide);
  }

  /** All bubbles have the same guide name, so the one to point at is registered last. */
  private guideToBubble(): void {
    const shelf = this.shelves.find(({ pending }) => pending.length > 0);
    // Stops if no bubble is showing or the player's guide value is no longer 0.
    if (!shelf || PlayerProxy.getCurPlayerProxy().guides.guideData.guide_pet_handbook !== 0) return;
    notify('REGISTER_UI_NODE', shelf.bubble);
    notify('TRIGGER_GUIDE', BUBBLE_GUIDE);
  }
}
