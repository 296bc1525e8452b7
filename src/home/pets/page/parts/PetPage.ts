import type { Box, View } from '#engine';
import type * as ui from '#ui/pages';

type Shared = keyof ui.game.petBreed.NewPetsystemUI & keyof ui.game.PetTravelUI;

/** The members that the pet page and the area travel page have in common. */
export type PetPage = View &
  Pick<
    ui.game.petBreed.NewPetsystemUI,
    Exclude<Shared, keyof View | 'boxMain' | 'boxActivity' | 'boxPhoto' | 'boxShow' | 'boxTravel'>
  > & { boxShow: Box; boxTravel: Box };
