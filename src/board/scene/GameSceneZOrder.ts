/** The layers of a board's scene. */
export enum GameSceneZOrder {
  /** Debris behind the wheel. */
  SuixieView = 5,
  GameUIView = 10,
  /** The HUD: counters and buttons. */
  UserBtnView = 20,
  EventView = 30,
}
