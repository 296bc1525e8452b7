import { notify } from '#core/GameFacade';
import { setImage, showGrade } from '#dogs/components/parts';
import { GRADE_LIGHTS } from '#dogs/model/gradeLights';
import { kindRow } from '#dogs/model/tables';
import type { PetBreedInfo } from '#dogs/model/wire';
import { clock } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';

/** When the dog steps into the light, in milliseconds. Until then, a tap doesn't skip it. */
const REVEAL_MS = 2130;
const STAMP_MS = 2530;

/** Shows how a summoned dog comes through the gate. It closes by itself, or with a tap once the dog can be seen. */
export class DogArrivalView extends ui.game.main.summonArrivalUI {
  show({ type, evaluate }: PetBreedInfo): void {
    const kind = kindRow(type);
    const light = GRADE_LIGHTS[evaluate]!;
    setImage(this.imgShadow, kind?.cGAdultFullDarkSrc);
    setImage(this.imgDog, kind?.cAdultFullSrc);
    showGrade(this.imgGrade, evaluate);
    for (const node of [this.swirl, this.rays, this.moreRays, this.halo]) node.tint = light;
    this.arrive.play().once('complete', this, this.closeView);
    notify('PLAY_EFFECT', 'ui_summon_arrival');
    clock.once(REVEAL_MS, this, this.reveal);
    clock.once(STAMP_MS, this, this.stamp);
  }

  override playOpenSound(): void {}
  override playCloseSound(): void {}

  private reveal(): void {
    AniProxy.playLiHua(this);
    notify('PLAY_EFFECT', 'ui_dog_back_01');
    this.dark.once('click', this, this.closeView);
  }

  private stamp(): void {
    notify('PLAY_EFFECT', 'ui_grade_fanfare');
  }
}
