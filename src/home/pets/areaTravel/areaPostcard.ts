import { PetID } from '#player/records/homePet';
import { renderText } from '#util/text/renderText';
import type { Postcard } from '../page/parts/Overlays';
import { homePets } from '../requests';
import { getPetAreaTravelPlace, getPetAreaTravelText } from '../travel/tables';

/** A pet's photo of a place, with the title for sharing it; undefined if the tables lack the place. */
export function areaPostcard(
  petId: string,
  placeId: number,
  time: number,
): (Postcard & { title: string }) | undefined {
  const [place, text] = [getPetAreaTravelPlace()[placeId], getPetAreaTravelText()[placeId]?.[petId]];
  if (!place || !text) return undefined;
  const values = { place: text.cName, petName: homePets().getPetName(petId) };
  return {
    icon: petId === PetID.DEFAULT_CAT ? place.cCatIcon : place.cIcon,
    place: place.cNameDetail,
    time,
    message: renderText(text.cDescription, values),
    title: renderText(text.cShareText, values),
  };
}
