/*
 * Draws the area cards and decides whether the pet can set off. The chosen area lives in storage
 * rather than in a field, so a click writes it there and redraws, and the mediator reads it back
 * for its request. Photos and the stars needed arrive separately, and each arrival redraws with
 * the last known value of the other.
 */
import { AREA_LOCKED } from '#config/TextId';
import { tip } from '#config/tip';
import { PlayerProxy } from '#player/PlayerProxy';
import { getLastPetTravelArea, setLastPetTravelArea } from '#util/storage/petTravels';
import { AREAS, type AreaPhotos, getUnlockAreaInfo } from '../travel/rules';
import { getPetAreaTravelArea } from '../travel/tables';
import type { PetTravelView } from './PetTravelView';

/** The four areas to choose from. A locked one can be selected, which shows how it opens, but the pet can't set off for it. */
export class Roads {
  private readonly boxes;
  private photos: AreaPhotos = {};
  /**
   * Until the task is known no number of stars is enough, which keeps the button off.
   */
  private starNeed = Number.POSITIVE_INFINITY;

  constructor(private readonly page: PetTravelView) {
    this.boxes = [page.boxR1, page.boxR2, page.boxR3, page.boxR4];
    for (const [i, box] of this.boxes.entries()) {
      box.onClick(page, () => {
        // Stored before the redraw, which reads the choice back from storage.
        setLastPetTravelArea(AREAS[i]!);
        this.showUnlockArea();
        if (box.getChildByName('iconLock').visible) tip(AREA_LOCKED, '__area_locked');
      });
    }
  }

  showStars(starNeed: number): void {
    this.starNeed = starNeed;
    this.page.labStarNum.text = `${stars()}/${starNeed}`;
    this.showUnlockArea();
  }

  /**
   * Called without photos, it redraws with those of the last call.
   */
  showUnlockArea(photos = this.photos): void {
    this.photos = photos;
    const areas = getPetAreaTravelArea();
    const info = getUnlockAreaInfo(areas, photos);
    const chosen = getLastPetTravelArea();
    for (const [i, id] of AREAS.entries()) {
      const [box, { lock, cnt, total }] = [this.boxes[i]!, info[id]];
      box.getChildByName('boxSelect').visible = box.getChildByName('imgChosen').visible = id === chosen;
      box.getChildByName('iconLock').visible = box.getChildByName('imgArea').gray = lock === 1;
      box.getChildByName('img_line').visible = box.getChildByName('labelCount').visible = lock === 0;
      box.getChildByName('labelName').text = areas[id]?.cNameBeizhu ?? '';
      box.getChildByName('labelCount').text = `${cnt}/${total}`;
    }
    const { btnGo } = this.page;
    // Both conditions must hold to set off: the chosen area is open and the stars suffice. With 12
    // stars of 15 needed, the button is grey even for an open area.
    btnGo.gray = btnGo.disabled = info[chosen].lock === 1 || stars() < this.starNeed;
  }
}

const stars = (): number => PlayerProxy.getCurPlayerProxy().highestStar;
