import { type Body, getTexture, type PhysicsWorld, type Point } from '#engine';

/** Ready and flying knives never collide with each other, only with stuck ones. */
const THROWN = { category: 1, mask: 0xffffffff, group: -1 };
const STUCK = { category: 2, mask: 0xffffffff, group: 0 };

const KNIFE_ORDER = 10;
const WHEEL_ORDER = 20;

const KNIFE_SIZE = [40, 100] as const;
/** The point of a knife's image that is aligned with its body's centre. */
const KNIFE_MIDDLE = { xOffset: 33, yOffset: 30 };
/** How far the wheel's image extends beyond its body. */
const RIM = 8;
/** The width assumed for an image that hasn't loaded. */
const USUAL_WIDTH = 540;

/** Creates the wheel's body, sized to fit its image at a scale of 1. */
export function createTurntableBody(
  world: PhysicsWorld,
  { x, y }: Point,
  radius: number,
  texture: string,
  scaleX: number,
  scaleY: number,
): Body {
  const fit = (2 * (radius + RIM)) / (getTexture(texture)?.width ?? USUAL_WIDTH);
  const look = { texture, resScaleX: scaleX * fit, resScaleY: scaleY * fit, zOrder: WHEEL_ORDER };
  return world.circle(x, y, radius, { label: 'turntableBody', isStatic: true, look });
}

/** A crown or a fruit on the rim. */
export function createTurntableAttachItem(
  world: PhysicsWorld,
  { x, y }: Point,
  radius: number,
  texture: string,
): Body {
  const look = { texture, zOrder: WHEEL_ORDER };
  return world.circle(x, y, radius, {
    label: 'turntableAttachItemBody',
    isStatic: true,
    isSensor: true,
    look,
  });
}

/** A knife to throw. */
export function createKnife(world: PhysicsWorld, { x, y }: Point, texture: string): Body {
  const look = { texture, ...KNIFE_MIDDLE, zOrder: KNIFE_ORDER };
  return world.rectangle(x, y, ...KNIFE_SIZE, { label: 'knife', filter: THROWN, look });
}

/** Makes a knife stuck: it stops moving on its own, and other knives bounce off it. */
export function stickKnife(knife: Body): void {
  Object.assign(knife, { label: 'turntable_knife', isStatic: true, isSensor: true, filter: STUCK });
}
