/*
 * Simulates and draws a knife-throwing board with a turning wheel, using matter-js for the bodies
 * and PixiJS for their sprites. The caller builds a wheel with start, throws with throwKnife and
 * advances everything by calling frame, which counts frames and derives all timing from that
 * count. Bodies and their sprites are paired in one map, and each frame copies the physics
 * positions to the sprites before rendering. Loose effects such as stars, crumbs and shards have
 * no body; they live in a separate list of flights that move and fade by themselves.
 */
import Matter from 'matter-js';
import { Container, Mesh, MeshGeometry, Sprite, type Texture } from 'pixi.js';
import { breakWheel } from '#board/wheel/breakWheel';
import { app } from '#engine';

const { Bodies, Body, Composite, Engine, Events } = Matter;

const TEXTURES = ['wheel', 'light', 'hub', 'crown', 'knife', 'impact', 'star', 'crumb', 'ring'] as const;

export interface BareScene {
  textures: Record<(typeof TEXTURES)[number], Texture>;
  crowns: readonly number[];
  /** Degrees by which the wheel turns in a frame. */
  turn: number;
  /** The number of knives after which the wheel bursts. */
  knives: number;
}

export interface BareBoard {
  /** Crowns that knives have hit. */
  readonly taken: number;
  frame(): void;
  throwKnife(): void;
  /** Builds a new wheel. */
  start(): void;
}

/**
 * Velocities are in pixels per millisecond, gravity in pixels per square millisecond and spin in
 * degrees per millisecond.
 */
interface Flight {
  view: Container;
  vx: number;
  vy: number;
  gravity: number;
  spin: number;
  scale: number;
  growth: number;
  age: number;
  ms: number;
}

/**
 * Each call of frame advances the simulation by this fixed step, however much real time has
 * passed.
 */
const FRAME_MS = 1000 / 60;
const CENTRE = { x: 360, y: 400 };
const RADIUS = 172;
/**
 * Replaces the filter of a knife that has hit the wheel. Without the negative group of flying
 * knives, it can be in a collision pair with them again.
 */
const STUCK = { category: 2, mask: 0xffffffff, group: 0 };
const radians = (degrees: number) => (degrees * Math.PI) / 180;
const between = (low: number, high: number) => low + Math.random() * (high - low);

/** The baseline: the knife board written directly with PixiJS and matter-js. */
export function bareBoard({ textures, crowns, turn, knives }: BareScene): BareBoard {
  const root = new Container();
  const field = root.addChild(new Container({ sortableChildren: true }));
  const engine = Engine.create({ enableSleeping: true, gravity: { x: 0, y: 0 } });
  const views = new Map<Matter.Body, Sprite>();
  // A crown is a sensor, so it reports the hit without slowing or deflecting the knife.
  const still = { isStatic: true, isSensor: true };
  const pieces = breakWheel(textures.wheel.width);
  let table = Composite.create();
  let flights: Flight[] = [];
  let ready: Matter.Body | null = null;
  // With the last hit at -99, the first frames are already past the recoil and the shaking that
  // follow a hit.
  let [frame, thrown, taken, hitAt, nextAt, burstAt] = [0, 0, 0, -99, -1, -1];

  function show(name: keyof typeof textures, zIndex: number, anchorY = 0.5): Sprite {
    const sprite = field.addChild(new Sprite(textures[name]));
    sprite.anchor.set(0.5, anchorY);
    sprite.zIndex = zIndex;
    return sprite;
  }
  // The light and the hub have no bodies, so frame scales them separately from the sprites in the
  // map.
  const top = [show('light', 30), show('hub', 30)];
  for (const sprite of top) sprite.position.copyFrom(CENTRE);

  function add(
    body: Matter.Body,
    name: keyof typeof textures,
    zIndex: number,
    anchorY?: number,
  ): Matter.Body {
    views.set(body, show(name, zIndex, anchorY));
    return body;
  }
  function remove(body: Matter.Body): void {
    // The search must be deep, because crowns, stuck knives and the wheel are in the table, a
    // composite nested in the world.
    Composite.remove(engine.world, body, true);
    views.get(body)?.destroy();
    views.delete(body);
  }
  function prepare(): void {
    // Bodies that share a negative group never collide, so a waiting knife can't touch one that is
    // still in flight.
    const options = { label: 'knife', collisionFilter: { category: 1, mask: 0xffffffff, group: -1 } };
    ready = add(Bodies.rectangle(CENTRE.x, 1000, 40, 100, options), 'knife', 10, 30 / 104);
    Composite.add(engine.world, ready);
  }

  function fly(view: Container, x: number, y: number, flight: Partial<Flight>): void {
    view.position.set(x, y);
    flights.push({
      view,
      vx: 0,
      vy: 0,
      gravity: 0.003,
      spin: 0,
      scale: 1,
      growth: 1,
      age: 0,
      ms: between(350, 600),
      ...flight,
    });
  }
  function moveFlights(): void {
    flights = flights.filter((flight) => {
      const { view, spin, scale, growth, ms } = flight;
      flight.age += FRAME_MS;
      flight.vy += flight.gravity * FRAME_MS;
      const part = flight.age / ms;
      if (part >= 1) {
        view.destroy();
        return false;
      }
      view.x += flight.vx * FRAME_MS;
      view.y += flight.vy * FRAME_MS;
      view.rotation += radians(spin * FRAME_MS);
      // Starts at the plain scale and eases out towards growth times it. With a growth of 3, the
      // factor is 1 at first, 3 - 2 / 16 = 2.875 at half time, and nearly 3 at the end.
      view.scale.set(scale * (growth + (1 - growth) * (1 - part) ** 4));
      // Stays opaque for the first 65% of the lifetime, then fades evenly to nothing.
      view.alpha = Math.min(1, (1 - part) / 0.35);
      return true;
    });
  }

  function touch(knife: Matter.Body, other: Matter.Body): void {
    // A knife becomes static when it sticks, and from then on its contacts no longer count.
    if (knife.isStatic) return;
    const { x, y } = other.position;
    if (other.label === 'crown') {
      remove(other);
      taken++;
      for (let i = 0; i < 6; i++)
        fly(show('star', 50), x, y, { vx: between(-0.5, 0.5), vy: between(-0.7, 0.3) });
      fly(show('crown', 50), x, y, { vx: 0.5, vy: -0.5, spin: 0.5 });
    } else if (other.label === 'wheel') {
      Body.setStatic(knife, true);
      Object.assign(knife, { isSensor: true, collisionFilter: STUCK });
      // Puts the knife exactly on the lowest point of the rim, however deep it got within the
      // physics step.
      Body.setPosition(knife, { x: CENTRE.x, y: CENTRE.y + RADIUS });
      Composite.remove(engine.world, knife);
      // As part of the table, the knife turns with the wheel, since frame rotates the whole
      // composite.
      Composite.add(table, knife);
      for (let i = 0; i < 8; i++) fly(show('crumb', 50), x, y + RADIUS, { vx: between(-0.6, 0.6), vy: -0.3 });
      fly(show('impact', 50), x, y + RADIUS, { gravity: 0, ms: 110 });
      hitAt = frame;
    }
  }
  Events.on(engine, 'collisionStart', ({ pairs }) => {
    for (const { bodyA, bodyB } of pairs) {
      if (bodyA.label === 'knife') touch(bodyA, bodyB);
      else if (bodyB.label === 'knife') touch(bodyB, bodyA);
    }
  });

  /** Shatters the wheel. */
  function burst(): void {
    const { width, source } = textures.wheel;
    const scale = (2 * RADIUS) / width;
    for (const parts of pieces) {
      const corners = parts.flat();
      // Corners are measured from the wheel's centre, so that all pieces start at the same
      // position, form the whole wheel and spin about its centre.
      const positions = new Float32Array(corners.flatMap(({ x, y }) => [x - width / 2, y - width / 2]));
      const uvs = new Float32Array(corners.flatMap(({ x, y }) => [x / source.width, y / source.height]));
      // Each part has four corners and becomes two triangles. The second part's indices are 4, 5,
      // 6 and 4, 6, 7.
      const indices = new Uint32Array(
        parts.flatMap((_, i) => [0, 1, 2, 0, 2, 3].map((corner) => i * 4 + corner)),
      );
      const piece = new Mesh({
        geometry: new MeshGeometry({ positions, uvs, indices }),
        texture: textures.wheel,
      });
      piece.zIndex = 50;
      field.addChild(piece);
      fly(piece, CENTRE.x, CENTRE.y, { vx: between(-1, 1), vy: between(-1, 0.4), spin: 0.3, scale, ms: 750 });
    }
    for (let i = 0; i < 14; i++)
      fly(show('crumb', 50), CENTRE.x, CENTRE.y, { vx: between(-1, 1), vy: between(-1.2, 0.4) });
    fly(show('hub', 50), CENTRE.x, CENTRE.y, { vy: -0.5, ms: 750 });
    fly(show('ring', 50), CENTRE.x, CENTRE.y, { gravity: 0, growth: 3, ms: 300 });
    for (const body of Composite.allBodies(table)) remove(body);
    Composite.remove(engine.world, table);
  }

  function clear(): void {
    for (const body of [...Composite.allBodies(engine.world)]) {
      if (body.label === 'wheel') continue;
      const { x, y } = body.position;
      // Bodies drift away from the middle, faster the further out they are: 100 pixels to the
      // right gives 0.3 pixels per millisecond.
      fly(show(body.label === 'crown' ? 'crown' : 'knife', 50), x, y, {
        vx: (x - CENTRE.x) * 0.003,
        ms: 900,
      });
      remove(body);
    }
    ready = null;
  }

  return {
    get taken() {
      return taken;
    },

    start() {
      table = Composite.create();
      Composite.add(engine.world, table);
      Composite.add(
        table,
        add(Bodies.circle(CENTRE.x, CENTRE.y, RADIUS, { isStatic: true, label: 'wheel' }), 'wheel', 20),
      );
      for (const crown of crowns) {
        // Angles count clockwise from the top: a crown at 0 degrees is at (360, 188), one at 90
        // degrees at (572, 400).
        const [x, y] = [
          CENTRE.x + (RADIUS + 40) * Math.sin(radians(crown)),
          CENTRE.y - (RADIUS + 40) * Math.cos(radians(crown)),
        ];
        Composite.add(
          table,
          add(Bodies.circle(x, y, 38, { ...still, label: 'crown', angle: radians(crown) }), 'crown', 20),
        );
      }
      burstAt = -1;
      prepare();
    },

    throwKnife() {
      if (!ready) return;
      Body.applyForce(ready, ready.position, { x: 0, y: -0.88 });
      // Blocks further throws until prepare has provided the next knife, four frames later at the
      // earliest.
      ready = null;
      thrown++;
      nextAt = frame + 4;
    },

    frame() {
      frame++;
      if (frame === nextAt) {
        // After a multiple of the allowed knives, no new one comes. If the last is thrown at frame
        // 100, this runs at 104 and sets the end to 116, which leaves the knife time to arrive.
        if (thrown % knives) prepare();
        else burstAt = frame + 12;
      }
      if (frame === burstAt) clear();
      if (frame === burstAt + 8) burst();
      if (burstAt < 0 || frame < burstAt) Composite.rotate(table, radians(turn), CENTRE);
      // Collision handlers run within this call, so a hit has already set hitAt to the current
      // frame when the sizes are worked out below.
      Engine.update(engine, FRAME_MS);
      const sinceHit = frame - hitAt;
      // The wheel recoils from 1 to 0.9 over four frames after a hit, then regains 1/60 per frame
      // and is back to full size at the tenth.
      const hitSize = sinceHit < 4 ? 1 - sinceHit * 0.025 : Math.min(1, 0.9 + (sinceHit - 4) / 60);
      const size = burstAt > 0 && frame > burstAt ? 1 - (frame - burstAt) / 16 : hitSize;
      for (const [body, view] of views) {
        view.position.copyFrom(body.position);
        view.rotation = body.angle;
        if (body.label === 'wheel') view.scale.set((size * 2 * RADIUS) / textures.wheel.width);
      }
      for (const sprite of top) sprite.scale.set(size);
      moveFlights();
      // Shakes the board vertically by up to 5 pixels, dying out within ten frames of a hit.
      field.y = sinceHit < 10 ? 5 * Math.sin(sinceHit) * (1 - sinceHit / 10) : 0;
      app.renderer!.render(root);
    },
  };
}
