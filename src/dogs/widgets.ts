// The components of dog cards. Importing this file registers them; `#dogs/kit` has their layouts.
export { PetBreedInfoBox } from './components/PetBreedInfoBox';
export { PetBreedPrice } from './components/PetBreedPrice';
export { PetCharBox } from './components/PetCharBox';
export { PetClothesImage } from './components/PetClothesImage';
export { PetRatioProgress } from './components/PetRatioProgress';
export { showDogHead, showGrade, showGradeFrame, showLabelTrait, traitName } from './components/parts';
export { showDogTile, type TileDog } from './components/showDogTile';
