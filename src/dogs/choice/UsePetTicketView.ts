/*
 * Spends a ticket on a dog of the kind that the player turns to. `offer` sets the ticket, `done`
 * first sees to room for the dog and then asks the server, and the reply leads to `showDog`, which
 * ends the page in one of three ways. The close button instead marks the choice as postponed, a
 * mark that outlives the page because it is kept per player.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { perPlayer, playerId } from '#core/playerChange';
import { ANI_FRAME_INTERVAL, clock, Image, type Node, Timeline } from '#engine';
import { homeControl } from '#home/controlBar/homeControl';
import type { MainControlMediator } from '#hud/widgets';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ItemUse } from '#player/requests/items';
import { getMediator } from '#scene/VexaMediator';
import * as ui from '#ui/pages';
import { setImage, showGrade } from '../components/parts';
import { kindRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';
import { askForRoom } from '../room/askForRoom';
import { KindCarousel } from './KindCarousel';
import { ticketGrade } from './rules';

const DEFAULT_ORDER = [1002, 1001, 1005, 1003, 1004];
const FRAME = ANI_FRAME_INTERVAL;

/** Whether the player has closed the page without using their ticket. It then stays away until they enter the yard. */
export const ticketChoice = perPlayer(() => ({ isPostponed: false }));

/** Trades a ticket for a dog of the kind that the player chooses. */
export class UsePetTicketView extends ui.game.petBreed.DirectionalDogUI {
  readonly carousel = new KindCarousel(this);
  private ticketType = 0;

  override init(): void {
    super.init();
    // The middle of the order is centred at first. In `DEFAULT_ORDER` that is index 2, kind 1005.
    this.carousel.updateOrder(
      getGeneralConfig('pet_market/paid_args')?.PICK_TICKET_DOG_ORDER ?? DEFAULT_ORDER,
    );
    this.shine.play(0, true);
    this.done.onClick(this, () => askForRoom(this, [this.carousel.selectType], () => this.useTicket()));
    this.btnClose.onClick(this, () => {
      // This has to be set before closing, since closing loads the tickets again and would bring
      // the page straight back.
      ticketChoice().isPostponed = true;
      this.closeView();
    });
  }

  /** An open page keeps its ticket. */
  offer(type: number): void {
    this.ticketType ||= type;
    showGrade(this.imgGrade, ticketGrade(this.ticketType));
  }

  private useTicket(): void {
    const args = {
      user_id: playerId(),
      item_list: [{ type: this.ticketType, amount: 1 }],
      use_param: { pet_type: this.carousel.selectType },
    };
    const onReply = ({ pet_info }: ItemUse) => {
      // The ticket is spent by now, so the data is reloaded even if the page is gone. Only the
      // reveal needs the page.
      notify('REQ_GET_PET_BREED_INFO');
      notify('REQ_SYNC_BASIC_INFO');
      if (!this.destroyed) this.showDog(pet_info as PetBreedInfo);
    };
    // Both buttons are held during the request, so a second tap doesn't spend another ticket.
    GameMessageMgr.ask('item/use_item', args, onReply, {
      hold: [this.done, this.btnClose],
      needReSend: true,
    });
  }

  /** In the yard the dog's card reveals it. Elsewhere it flies to the yard's button. */
  private showDog(breedInfo: PetBreedInfo): void {
    const button =
      getMediator<MainControlMediator>('MainControlMediator')?.view.btn_breed ?? homeControl()?.view.breedBox;
    this.disabled = true;
    if (getMediator('PetBreedCenterMediator')) {
      // The page listens before it asks for the card, so the card's closing can't be missed. It
      // then stays for another 18 frames.
      listen(this, { Event_PetBreedInfoView_Close: () => clock.once(18 * FRAME, this, this.destroy) });
      notify('SHOW_SHOP_PET', { ownerId: playerId(), breedInfo });
    } else if (button) this.showResult(breedInfo.type, button);
    else this.closeView();
  }

  private showResult(kind: string, button: Node): void {
    // The button belongs to another view, so its centre goes through global coordinates into those
    // of this page.
    const { x, y } = this.globalToLocal(button.localToGlobal({ x: button.width / 2, y: button.height / 2 }));
    const dog = this.addChild(
      Object.assign(new Image(), { x: this.boxCards.x, y: this.boxCards.y, anchorX: 0.5, anchorY: 0.5 }),
    );
    setImage(dog, kindRow(kind)?.cAdultFullSrc);
    // The dog was added to the page itself and not to `main`, so it stays in sight when `main` is
    // hidden.
    this.main.visible = false;
    // The negative offset starts the fade two frames before the flight ends, at frame 13 of 15, so
    // both finish together.
    new Timeline(this)
      .append(dog, { x, y, scaleX: 0.4, scaleY: 0.4 }, 15 * FRAME)
      .append(dog, { alpha: 0 }, 2 * FRAME, undefined, -2 * FRAME)
      .play()
      .once('complete', this, this.destroy);
  }
}
