import type { GambleKind } from './wire';

/** The lottery that draws items of a kind that dogs wear or play with: "DogToy" for "toy". */
export const gambleKindOf = (itemKind: string): GambleKind =>
  `Dog${itemKind.charAt(0).toUpperCase()}${itemKind.slice(1)}` as GambleKind;
