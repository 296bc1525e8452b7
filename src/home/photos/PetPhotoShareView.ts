/*
 * Follows a pet with the home's camera until the player takes its photo. The share button starts a
 * chain: `snap` holds the button and plays the shutter and flash, `share` captures the window
 * after a delay, and the end of the share releases the button. The frame stays open afterwards.
 */
import { PHOTO_TAKEN } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { holdForShare } from '#platform/share/holdForShare';
import { logShare } from '#platform/share/logShare';
import * as ui from '#ui/pages';
import type { PetItem } from '../pets/map/PetItem';
import type { HomeScene } from '../scene/HomeScene';
import { shareWindow } from './shareWindow';

const SHARE = { title: 100340, shareType: 'photo_pet', image: 'home_share/00003.jpg' } as const;
const SHUTTER_MS = 400;

/** Takes a photo of a pet at home, and shares it. */
export class PetPhotoShareView extends ui.game.home.PetphotoUI {
  override init(): void {
    super.init();
    this.btnShare.onClick(this, this.snap);
    this.btnClose.onClick(this, this.closeView);
  }

  /** Keeps a pet in the frame while it walks about. */
  follow(petId: string): void {
    const map = (getRunningScene() as HomeScene).homeMap;
    const pet = map?.petLayer.getChildByName<PetItem>(petId);
    if (!map || !pet) return;
    // Ends a camera move already under way, which would compete with the loop below.
    map.camera.stop();
    // Centres again on each frame; once the pet is destroyed, the `||` stops short and the camera
    // rests.
    clock.frameLoop(
      1,
      this,
      () => pet.destroyed || map.camera.mapViewMoveToFast(map.camera.centredOn(pet.centerPos)),
    );
  }

  private snap(): void {
    const release = holdForShare(this.btnShare);
    notify('PLAY_EFFECT', 'ui_shutter');
    this.flash.play();
    // The flash starts at full white, so a capture at the press would show it.
    clock.once(SHUTTER_MS, this, this.share, release);
  }

  private share(release: () => void): void {
    shareWindow(this.captureBox, SHARE, () => {
      tip(PHOTO_TAKEN, '__pet_share_ret_tips__');
      release();
    });
    logShare('PetPhotoShareView', SHARE.shareType, { component: 'pet photo btn' });
  }
}
