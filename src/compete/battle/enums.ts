/** Where a battle comes from, which decides how many teams each side has and how the replay looks. */
export enum BattleMode {
  /** The arena: one team each. */
  NORMAL = 'normal',
  /** The peak championship: three teams each, which fight one after the other. */
  WHEEL_BATTLE = 'wheel_battle',
  /** The boss of the dog adventure. */
  BOSS_DEVIL = 'boss_devil',
}
