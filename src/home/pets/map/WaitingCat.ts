import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { type Claim, clock, own, release } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetInitStatus } from '#player/records/homePet';
import type { MapCamera } from '../../map/MapCamera';
import { homePets, ownsPet } from '../requests';
import type { PetItem } from './PetItem';

declare module '#core/Notifications' {
  interface Notifications {
    /** Brings the waiting cat into view. */
    LOOK_AT_CAT: void;
    /** The player has seen the exchange, so nothing points at the cat any more. */
    STOP_GUIDE: void;
  }
}

const SITTING = 2001001;
const GUIDE_DELAY_MS = 1000;
/** How long the player is left alone with the cat before other things open. */
const LOOK_MS = 5000;

const isGuideDue = () => PlayerProxy.getCurPlayerProxy().guides.guideData.guide_exchange_cat === 0;

/** A cat that isn't the player's yet. It sits and asks for fish until it has moved in. */
export class WaitingCat implements Claim {
  constructor(
    private readonly cat: PetItem,
    private readonly camera: MapCamera,
    private readonly adopted: () => void,
  ) {
    own(cat, this);
    cat.pose(SITTING);
    cat.overlays.updateInitImage('game/home/icon_bubble_3.png');
    cat.onClick(this, this.catInitClick);
    listen(this, { PET_DATA_CHANGE_NOTIFY: () => ownsPet(PetID.DEFAULT_CAT) && this.moveIn() });
    if (isGuideDue()) this.guide();
  }

  end(): void {
    release(this);
  }

  private catInitClick(): void {
    notify('PLAY_EFFECT', 'ui_pick');
    notify('SHOW_ACTIVITY_VIEW');
    if (isGuideDue()) clock.once(GUIDE_DELAY_MS, this, this.explain);
  }

  /** Points at the cat until the player has seen the exchange. */
  private guide(): void {
    const { cat, camera } = this;
    cat.overlays.petShowHand();
    listen(this, {
      LOOK_AT_CAT: () => camera.mapViewMoveToAni(camera.centredOn(cat.centerPos)),
      STOP_GUIDE: () => cat.overlays.hideHand(),
    });
  }

  private explain(): void {
    notify('TRIGGER_DIALOG', { mainId: '2013', endNotification: 'EXCHANGE_CAT_START_GUIDE' });
  }

  private moveIn(): void {
    const { cat } = this;
    this.end();
    cat.overlays.hideHand();
    cat.overlays.updateInitImage('');
    cat.setPetMovePath(cat.petPosId);
    this.adopted();
  }
}

/** Shows a new cat to the player, and gives them the time to tap it. */
export function introduceCat(end: () => void): void {
  const isWaiting = homePets().getPetData(PetID.DEFAULT_CAT)?.petInitStatus === PetInitStatus.WAITING_FISH;
  if (!isWaiting || !isGuideDue()) return end();
  notify('LOOK_AT_CAT');
  clock.once(LOOK_MS, getRunningScene(), end);
}
