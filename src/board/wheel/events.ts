import type { ShootItemType } from '../turn/enums';

/** Events from a board to its mediator. Angles are degrees on the wheel, clockwise from the top, from 0 up to 360. */
declare module '#engine/kernel/Events' {
  interface Events {
    /** A new wheel has been created and is about to pop in. */
    EVENT_TURNTABLE_APPEAR: [];
    /** The wheel starts rotating. */
    EVENT_START_TURN_ANIM: [];
    /** A knife can be thrown. */
    EVENT_KNIFE_READY: [];
    /** A knife sticks in the wheel. */
    EVENT_TURNTABLE_BE_HIT: [knifeId: string, angle: number];
    /** A knife hits crowns or fruit, and flies on. */
    EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD: [
      knifeId: string,
      angles: readonly number[],
      kinds: readonly ShootItemType[],
    ];
    /** A knife bounces off a stuck knife. */
    EVENT_SHOOT_KNIFE_HIT_TURNTABLE_KNIFE: [knifeId: string, angle: number];
    /** The turn is over and the wheel bursts. */
    EVENT_TURNTABLE_BOMB: [];
    /** The board requests its turn. */
    EVENT_QUERY_INFO: [];
    /** The wheel has burst: the turn can be committed. */
    EVENT_COMMIT_INFO: [];
  }
}
