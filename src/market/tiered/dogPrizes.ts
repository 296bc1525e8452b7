/** What the tiered gifts need of the dogs that they bring. `#dogs` replaces this function. */
export const dogPrizes = {
  /** Runs `order`, after asking the player if one of their dogs must make room for one of this kind. */
  askForRoom: (_page: object, _kind: string, order: () => void): void => order(),
};
