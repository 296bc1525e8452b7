/*
 * Fills the album tab and connects the two tabs to their boxes. The mediator passes in an album,
 * `updatePhotoBox` turns it into one row per area, and the outer list renders each row by filling
 * the list of photos nested in it.
 */
import * as ui from '#ui/pages';
import { bindTabs } from '../page/parts/bindTabs';
import { type Postcard, renderAlbumCell } from '../page/parts/Overlays';
import { AREAS } from '../travel/rules';
import { getPetAreaTravelArea } from '../travel/tables';
import type { AreaAlbum } from '../travel/wire';
import { areaPostcard } from './areaPostcard';
import { PetTravelMediator } from './PetTravelMediator';

interface AreaRow {
  title: string;
  photos: Postcard[];
}

/** The page of the area travel. */
export class PetTravelView extends ui.game.PetTravelUI {
  static readonly mediator = PetTravelMediator;

  /**
   * The inner list gets its renderer and its data each time that a row is drawn, because a row may
   * be drawn again for another area.
   */
  private readonly areas = this.pnlPhoto.onRender(this, (row, { title, photos }: AreaRow) => {
    row.getChildByName('photoboxPlaceLine').text = title;
    row
      .getChildByName('photoboxList')
      .onRender(this, (cell, photo: Postcard) => renderAlbumCell(cell, photo)).array = photos;
  });

  override init(): void {
    bindTabs([this.tabActivity, this.tabPhoto], [this.boxActivity, this.boxPhoto]);
    super.init();
  }

  /** The album has no dates, so every photo shows that of the last travel. */
  updatePhotoBox({ pet_id, travel_list }: AreaAlbum, time: number): void {
    // Goes by the order of `AREAS`, not that of the response. If an area lists places 5 and 6 and
    // the tables lack 6, it gets one photo.
    const rows = AREAS.map((id) => ({
      title: getPetAreaTravelArea()[id]?.cNameBeizhu ?? '',
      photos: (travel_list[id] ?? []).flatMap((place) => areaPostcard(pet_id, place, time) ?? []),
    }));
    // Areas without photos are left out, and the hint shows when none remain.
    this.areas.array = rows.filter(({ photos }) => photos.length > 0);
    this.photoEmpty.visible = this.areas.array.length === 0;
  }
}
