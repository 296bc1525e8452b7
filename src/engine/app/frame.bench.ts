/*
 * Measures an engine frame against a bare PixiJS render of the same picture. Each builder sets up
 * its scene once and returns a function that advances time by FRAME_MS, moves the first 200 nodes
 * and renders; compare gets the two functions. run waits for startBench before it builds either
 * scene.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { compare } from '#tools/bench/compare';
import { app } from '../App';
import { Image } from '../display/Image';
import { Node } from '../display/Node';
import { clock, FRAME_MS } from '../kernel/Clock';
import { stage } from '../Stage';
import { startBench, WHITE } from './benchStage';

const NODES = 1000;
const MOVING = 200;
const ROW = 40;

/** A node's position in a grid; x sways over time. */
const x = (i: number, time: number) => (i % ROW) * 9 + 4 * Math.sin(time / 300 + i);
/**
 * With 40 nodes to a row, node 85 lies in column 5 of row 2: y is 40, and x sways within 4 of 45.
 */
const y = (i: number) => Math.floor(i / ROW) * 20;

/** One engine frame: the clock, its timers and rendering. */
function ourFrame(): () => void {
  const page = stage.addChild(new Node());
  const images = Array.from({ length: NODES }, (_, i) => page.addChild(new Image(WHITE)).pos(x(i, 0), y(i)));
  clock.frameLoop(1, page, () => {
    for (let i = 0; i < MOVING; i++) images[i]!.x = x(i, clock.now);
  });
  return () => clock.tick(FRAME_MS);
}

/** The same scene in plain PixiJS. */
function bareFrame(): () => void {
  const root = new Container();
  const sprites = Array.from({ length: NODES }, (_, i) => {
    const sprite = root.addChild(new Sprite(Texture.WHITE));
    sprite.position.set(x(i, 0), y(i));
    return sprite;
  });
  // This scene doesn't use the engine's clock, so it counts its own time in the same steps.
  let now = 0;
  return () => {
    now += FRAME_MS;
    for (let i = 0; i < MOVING; i++) sprites[i]!.x = x(i, now);
    app.renderer!.render(root);
  };
}

export default {
  'frame of 1,000 nodes of which 200 move': {
    aim: 1.15,
    async run() {
      await startBench();
      return compare(ourFrame(), bareFrame());
    },
  },
} satisfies Benchmarks;
