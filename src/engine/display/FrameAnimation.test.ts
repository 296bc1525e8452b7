/*
 * Plays atlases, timeline files and skeletons from data put into the loader's maps beforehand,
 * with clock.advance driving the time. The last two tests cover loads still under way when the
 * animation is destroyed or asked for another file. The tests share the clock and the maps, so
 * each file has its own name, and pass times are measured from a start taken in the test.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { clock } from '../kernel/Clock';
import type { Layout } from '../layout/Layout';
import { formatUrl } from '../load/formatUrl';
import { atlasMap, loadedMap } from '../load/resources';
import { FrameAnimation } from './FrameAnimation';
import type { Image } from './Image';

/**
 * Registers an atlas as already loaded: each texture under its own URL, the URLs in playing order
 * in atlasMap, and an empty object as the atlas's data, because null would count as a failure.
 */
function putAtlas(path: string, count: number): Texture[] {
  const textures = Array.from(
    { length: count },
    () => new Texture({ source: new TextureSource({ width: 8, height: 9 }) }),
  );
  const urls = textures.map((_, i) => formatUrl(`${path}/${i}`));
  for (const [i, url] of urls.entries()) loadedMap.set(url, textures[i]);
  atlasMap.set(formatUrl(path), urls);
  loadedMap.set(formatUrl(path), {});
  return textures;
}

it('plays the frames of an atlas from any start frame, once or looped', () => {
  const textures = putAtlas('gold.atlas', 4);
  const coin = new FrameAnimation();
  const passes: number[] = [];
  coin.on('complete', coin, () => passes.push(Math.round(clock.now)));
  // The arguments wait until the atlas is shown.
  coin.play(1, true);
  coin.load('gold.atlas');
  const start = clock.now;
  const shown = () => textures.indexOf(coin.display.texture);
  expect([shown(), coin.width, coin.height, coin.frames]).toEqual([1, 8, 9, 4]);
  clock.advance(60, 10);
  expect(shown()).toBe(2);
  clock.advance(300, 10);
  // At 50 ms a frame, the first pass runs from frame 1 to the end in 3 * 50 = 150 ms; the next
  // shows all four and takes 200 ms more.
  expect(passes.map((time) => time - start)).toEqual([150, 350]);
  // At double speed four frames take 100 ms. The position then ends at 4, which is capped to the
  // last texture, 3.
  coin.rate = 2;
  coin.play(0);
  clock.advance(110, 10);
  expect([coin.isPlaying, shown()]).toEqual([false, 3]);
});

it('plays the named timelines of an animation file', () => {
  const document: Layout = {
    type: 'Sprite',
    child: [{ type: 'Sprite', compId: 2, props: { name: 'tip' } }],
    animations: [
      {
        name: 'rise',
        frameRate: 10,
        nodes: [
          {
            target: 2,
            keyframes: {
              y: [
                { index: 0, value: 0 },
                { index: 5, value: 50 },
              ],
            },
          },
        ],
      },
      {
        name: 'fade',
        frameRate: 10,
        nodes: [{ target: 2, keyframes: { alpha: [{ index: 2, value: 0.5 }] } }],
      },
    ],
  };
  loadedMap.set(formatUrl('tips.ani'), document);
  const animation = new FrameAnimation();
  const received: boolean[] = [];
  animation.load('tips.ani', animation, (ok) => received.push(ok));
  animation.play(0, false, 'rise');
  clock.advance(260, 10);
  const tip = animation.children[0]!.getChildByName<Image>('tip')!;
  // Frame 5 comes at 500 ms, so after 260 ms y is 50 * 260 / 500 = 26.
  expect([received, Math.round(tip.y)]).toEqual([[true], 26]);
  // Switching stops the rise midway, so y stays at 26 while alpha reaches 0.5 at frame 2, after
  // 200 ms.
  animation.play(0, false, 'fade');
  clock.advance(300, 10);
  expect([tip.alpha, Math.round(tip.y), animation.isPlaying]).toEqual([0.5, 26, false]);
  animation.destroy();
  expect(clock.timerCount).toBe(0);
});

it('moves the bones of a skeleton and the nodes attached to them', () => {
  const turn = (target: number, value: number) => ({
    target,
    keyframes: { rotation: [{ index: 1, value }] },
  });
  const skeleton: Layout = {
    type: 'Sprite',
    child: [
      {
        type: 'Sprite',
        compId: 1,
        props: { name: 'body', x: 100 },
        child: [
          {
            type: 'Sprite',
            compId: 2,
            props: { name: 'head', x: 50 },
            child: [{ type: 'Sprite', props: { x: 10 } }],
          },
        ],
      },
    ],
    animations: [
      { name: 'idle', frameRate: 30, nodes: [turn(1, 0)] },
      { name: 'nod', frameRate: 30, nodes: [turn(1, 90), turn(2, -90)] },
    ],
  };
  loadedMap.set(formatUrl('dog.sk'), skeleton);
  const dog = new FrameAnimation();
  dog.load('dog.sk');
  // No timeline is named 1, so this picks the second by index, nod.
  dog.play(0, false, 1);
  clock.advance(50, 10);
  const nose = dog.children[0]!.getChildAt(0)!.getChildAt(0)!.getChildAt(0)!;
  const point = nose.localToGlobal({ x: 0, y: 0 });
  // Turning the body by 90 degrees puts the head at 100, 50; the head's opposite turn leaves the
  // nose 10 to the right of it.
  expect([Math.round(point.x), Math.round(point.y)]).toEqual([110, 50]);
});

it('does nothing when it is destroyed while loading', () => {
  const animation = new FrameAnimation();
  const received: boolean[] = [];
  // The callback's owner is a plain array that isn't destroyed, so it is the end of the animation
  // that must silence the callback.
  animation.load('late.ani', received, (ok) => received.push(ok));
  animation.play();
  animation.destroy();
  clock.advance(5000);
  expect(received).toEqual([]);
});

it('shows the file requested last, even when an earlier atlas arrives late', () => {
  const page = (childName: string): Layout => ({
    type: 'Sprite',
    child: [{ type: 'Sprite', props: { name: childName } }],
  });
  for (const name of ['first', 'second']) loadedMap.set(formatUrl(`${name}.ani`), page(name));
  const animation = new FrameAnimation();
  // This file waits for its atlas. When that is done, load compares the path with the latest
  // request and drops it.
  animation.load('first.ani', undefined, undefined, 'late.atlas');
  animation.load('second.ani');
  clock.advance(5000);
  expect(animation.children[0]!.getChildByName('second')).not.toBe(null);
});
