/** The nodes that the clothes page's timelines animate. */
export enum Id {
  Draw = 10,
  Wardrobe,
  Dog,
  Rays,
  Bulbs,
  LeftSlot,
  RightSlot,
  Flash,
}
