/** The ids of the hub's animated nodes. */
export enum Id {
  Cloud = 10,
  FarCloud,
  Butterfly,
  Collect,
  ShadowTip,
  AdvancedBag,
  FreeBag,
  StallTip,
}
