/** The scene types. The numbers are used in requests and logs. */
export enum SceneEnum {
  NONE = 0,
  LOGIN = 1,
  GAME_SCENE = 2,
  HOME_SCENE = 3,
  DONUT_SCENE = 4,
  PET_BREED_SCENE = 5,
  ADAPTUI = 6,
  CROWN_CHALLENGE_SCENE = 7,
  NEW_CROWN_SCENE = 8,
}
