import type { ShootItemType } from '../turn/enums';

/** What a board tells its mediator. Angles are degrees on the wheel, clockwise from its top, from 0 up to 360. */
declare module '#engine/kernel/Events' {
  interface Events {
    /** A new wheel is there, and about to jump up. */
    EVENT_TURNTABLE_APPEAR: [];
    /** It begins to turn, with all that sits on it. */
    EVENT_START_TURN_ANIM: [];
    /** A knife can be thrown. */
    EVENT_KNIFE_READY: [];
    /** A knife sticks in the wheel. */
    EVENT_TURNTABLE_BE_HIT: [knifeId: string, angle: number];
    /** A knife takes crowns and fruit; it flies on. */
    EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD: [
      knifeId: string,
      angles: readonly number[],
      kinds: readonly ShootItemType[],
    ];
    /** A knife bounces off one that sticks. */
    EVENT_SHOOT_KNIFE_HIT_TURNTABLE_KNIFE: [knifeId: string, angle: number];
    /** The turn is over and the wheel bursts. */
    EVENT_TURNTABLE_BOMB: [];
    /** The board needs its turn. */
    EVENT_QUERY_INFO: [];
    /** The wheel has burst: the turn can be committed. */
    EVENT_COMMIT_INFO: [];
  }
}
