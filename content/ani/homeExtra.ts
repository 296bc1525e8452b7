import { actionFile, appear, bob, fadeOut, popIn, popOut, wobble } from './kit/furniture';

/** The default actions of furniture and markers on the home's map. */
export default actionFile({
  furnitureNode: {
    changeColorOld: popOut,
    changeColorNew: popIn,
    newHousePosFurnitureAni: popIn,
    cleanAni: fadeOut(24),
    wallpaper: fadeOut(40),
    clickAni: wobble,
    GreenPoint: appear,
    bob,
  },
});
