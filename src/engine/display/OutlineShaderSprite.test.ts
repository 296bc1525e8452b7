/*
 * Checks the sprite's vertices, uniforms and clean-up without a real renderer. Apart from the last
 * test, these cases set no renderer, so `init` computes the numbers but skips the mesh. The
 * renderer and the clock are shared between tests, so the renderer is reset after each one and
 * times are measured from the sprite's creation.
 */
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '../kernel/Clock';
import { claimCount } from '../kernel/ownership';
import { drawing } from './drawing';
import { OutlineShaderSprite } from './OutlineShaderSprite';

vi.mock('./OutlineShader', () => ({ outlineProgram: () => ({}) }));

afterEach(() => {
  drawing.renderer = null;
  vi.restoreAllMocks();
});

/**
 * The frame covers 50 to 150 of 200 and 30 to 90 of 120, so its UVs run from 0.25 to 0.75 on both
 * axes.
 */
const furniture = new Texture({
  source: new TextureSource({ width: 200, height: 120 }),
  frame: { x: 50, y: 30, width: 100, height: 60 } as never,
});

it('builds a mesh with room for the outline around the image', () => {
  const sprite = new OutlineShaderSprite();
  expect(sprite.iNum).toBe(0);
  sprite.init(furniture);
  const corner = (index: number) => [...sprite.vertices.subarray(index * 4, index * 4 + 4)];
  // 100 + 2 * 20 by 60 + 2 * 20; ten triangles make 30 indices, and 12 vertices of four numbers
  // make 48.
  expect([sprite.width, sprite.height, sprite.iNum, sprite.vertices.length]).toEqual([140, 100, 30, 48]);
  expect([corner(0), corner(2), corner(8)]).toEqual([
    [20, 20, 0.25, 0.25],
    [120, 80, 0.75, 0.75],
    [140, 100, 0, 0],
  ]);
  expect(sprite.shaderValue).toMatchObject({
    border: 20,
    resolution: [100, 60],
    uvOffset: [0.25, 0.25, 0.5, 0.5],
  });
});

it('accepts colours as a string or as channels, and rejects invalid ones', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const sprite = new OutlineShaderSprite();
  sprite.lightColor = '#22ff00';
  sprite.lightColor = '#22FF00';
  expect(log).toHaveBeenCalledWith('invalid color string #22FF00');
  expect(sprite.shaderValue.lightColor).toEqual([0x22 / 255, 1, 0]);
  sprite.setLightColor(1, 0, 1);
  expect(sprite.shaderValue.lightColor).toEqual([1, 0, 1]);
  // One channel above 1 puts all three on the 255 scale, so the 1 becomes 1 / 255.
  sprite.setLightColor(2, 0, 1);
  expect(sprite.shaderValue.lightColor).toEqual([2 / 255, 0, 1 / 255]);
});

it('pulses with the clock, and resumes after a pause', () => {
  const sprite = new OutlineShaderSprite();
  sprite.init(furniture);
  clock.advance(1000, 100);
  expect(sprite.shaderValue.time).toBeCloseTo(1);
  sprite.enableGlow = false;
  clock.advance(1000, 100);
  expect(sprite.shaderValue.time).toBeCloseTo(1);
  sprite.enableGlow = true;
  clock.advance(100, 100);
  // The start time doesn't shift during the pause, so time jumps from 1 to 2.1 instead of
  // continuing at 1.1.
  expect(sprite.shaderValue.time).toBeCloseTo(2.1);
  sprite.destroy();
  expect(claimCount(sprite)).toBe(0);
});

it('lets go of the image when it is drawn again or destroyed', () => {
  // `init` only tests that a renderer is present, so an empty object is enough to get a mesh.
  drawing.renderer = {} as never;
  const holders = () => furniture.source.listenerCount('change');
  const before = holders();
  const sprite = new OutlineShaderSprite();
  sprite.init(furniture);
  sprite.init(furniture);
  // The second `init` frees the first mesh and its shader, so one listener is added, not two.
  expect(holders()).toBe(before + 1);
  sprite.destroy();
  expect(holders()).toBe(before);
});
