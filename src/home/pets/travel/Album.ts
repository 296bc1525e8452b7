/*
 * Lists the photos of the page's current pet, opens one as a postcard and shares it. The data
 * comes from the travel history, joined with the rows for places and texts. A photo can be opened
 * from the list or, for the latest travel, from ActivityTab, and sharing needs a photo that was
 * opened before.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ALBUM_TAB } from '#config/TextId';
import type { List } from '#engine';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';
import { renderText } from '#util/text/renderText';
import type { PetSystemView } from '../page/PetSystemView';
import { Overlays, renderAlbumCell } from '../page/parts/Overlays';
import { homePets } from '../requests';
import { refreshTravel } from './requests';
import { ShowOff } from './ShowOff';
import { travels } from './Travels';
import { getTravelPlaceConfig, getTravelTextConfig } from './tables';
import type { TravelPhoto } from './wire';

/** A pet's photos, and the view that shows one of them and shares it. */
export class Album {
  /**
   * Public because ActivityTab opens and closes the reward box through it.
   */
  readonly overlays: Overlays;
  private readonly list: List<TravelPhoto>;
  private shown?: TravelPhoto;
  private readonly showOff: ShowOff;

  constructor(private readonly page: PetSystemView) {
    this.showOff = new ShowOff(page.boxShowContent);
    this.overlays = new Overlays(page, () => refreshTravel(page.petId));
    this.list = page.photoList.onRender(page, (cell, photo: TravelPhoto) => {
      // The row is sure to exist, because renderPhoto filters out the photos without one.
      const { cIcon, cName } = getTravelPlaceConfig()[photo.place_id]!;
      renderAlbumCell(cell, { icon: cIcon, place: cName, time: photo.end_time });
      cell.onClick(page, () => this.showPhotoView(photo));
    });
    for (const button of [page.btnBack02, page.btnSavePhoto])
      button.onClick(page, () => this.overlays.closePhoto());
    page.btnShowoff.onClick(page, () => this.onBtnShowoff());
  }

  renderPhoto(): void {
    const { page } = this;
    // Undefined means that the history hasn't arrived, which differs from an empty one: only the
    // latter shows the empty page.
    const photos = travels().getOnePetTravelHistory(page.petId)?.travel_list;
    if (!photos) return;
    page.tabPhoto.label = GameLanguage.getFormatTextByTextID(ALBUM_TAB, [photos.length]);
    page.photoEmpty.visible = photos.length === 0;
    page.photoList.visible = photos.length > 0;
    this.list.array = photos.filter(({ place_id }) => getTravelPlaceConfig()[place_id]);
  }

  /** A photo without its rows doesn't open; the travel is requested again, as if it had been seen. */
  showPhotoView(photo: TravelPhoto): void {
    const [place, text] = [getTravelPlaceConfig()[photo.place_id], getTravelTextConfig()[photo.text_id]];
    if (!place || !text) return refreshTravel(this.page.petId);
    // Kept only once both rows are found, since onBtnShowoff reads them again without a check.
    this.shown = photo;
    const message = this.fill(text.cText, text.cName);
    this.overlays.showPhoto({ icon: place.cIcon, place: place.cNameDetail, time: photo.end_time, message });
  }

  private fill(template: string, place: string): string {
    // The pet's name is read when the text is made, so a renamed pet appears under its new name on
    // old photos too.
    return renderText(template, { place, petName: homePets().getPetName(this.page.petId) });
  }

  private onBtnShowoff(): void {
    const { travel_id, place_id, text_id, end_time } = this.shown!;
    const { cShareText, cName } = getTravelTextConfig()[text_id]!;
    const message = {
      shareId: String(text_id),
      title: this.fill(cShareText, cName),
      query: shareQuery('pet_photo', { travel_id, place_id }),
      imagePath: ResManager.getResDir(getTravelPlaceConfig()[place_id]!.cIcon),
    };
    // ShowOff reuses its last capture while this key stays the same. The title is part of it, so a
    // new pet name in the text leads to a new capture.
    this.showOff.share(message, [place_id, end_time, message.title].join('_'));
  }
}
