/** The layers of a board's scene. */
export enum GameSceneZOrder {
  GameUIView = 10,
  /** What is laid over the board: counters and buttons. */
  UserBtnView = 20,
  EventView = 30,
}
