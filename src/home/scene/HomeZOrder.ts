/** The layers of the home scene. Pop-ups lie above all of them. */
export const HomeZOrder = {
  map: 5,
  /** The previous scene's background, which fades to reveal the map. */
  background: 6,
  controls: 10,
  overlay: 20,
  petPages: 35,
  currencyBar: 60,
  areaChoice: 60,
  photoFrame: 61,
} as const;
