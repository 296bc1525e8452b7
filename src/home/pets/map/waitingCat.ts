import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID } from '#player/records/homePet';
import { ownsPet } from '../requests';
import type { PetItem } from './PetItem';

const GUIDE_DELAY_MS = 1000;

const isGuideDue = () => PlayerProxy.getCurPlayerProxy().guides.guideData.guide_exchange_cat === 0;

/** Points at the cat until its guide has run, which a tap starts. */
export function guideToCat(cat: PetItem): void {
  if (!isGuideDue()) return;
  const explain = () => {
    cat.overlays.hideHand();
    notify('TRIGGER_DIALOG', { mainId: '2013', endNotification: 'EXCHANGE_CAT_START_GUIDE' });
  };
  cat.overlays.petShowHand();
  cat.onClick(cat, () => isGuideDue() && clock.once(GUIDE_DELAY_MS, cat, explain));
}

/** A cat that isn't the player's yet asks for fish. */
export function awaitFish(cat: PetItem): void {
  cat.overlays.updateInitImage('game/home/icon_bubble_3.png');
  cat.onClick(cat, () => {
    notify('PLAY_EFFECT', 'ui_pick');
    if (!ownsPet(PetID.DEFAULT_CAT)) notify('SHOW_ACTIVITY_VIEW');
  });
}
