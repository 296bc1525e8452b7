/*
 * Checks which images a collection frees, in what order and where it stops, using a fresh manager
 * for each test. Images of known size get a backdated last use, so their ages decide the order.
 * The two stage events are logged in sequence, which shows whether a collection ran and whether it
 * freed anything. The low-memory test works on the shared instance, because that is the one
 * `isMemeryNotEnough` reads.
 */
import { ImageSource } from 'pixi.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import { release } from '../kernel/ownership';
import { stage } from '../Stage';
import { ImageResource, RESIDENT } from './ImageResource';
import { isMemeryNotEnough, ResourceManager, resourceManager } from './ResourceManager';

const SIZE = 10 * 10 * 4;
const owner = {};
let manager: ResourceManager;
let events: string[];

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  manager = new ResourceManager();
  manager.isCommon = (url) => url.startsWith('common');
  events = [];
  stage.on('DO_GC', owner, () => events.push('start'));
  stage.on('DO_RES_GC', owner, () => events.push('freed'));
});

afterEach(() => {
  release(owner);
  vi.restoreAllMocks();
});

/** Creates images of 400 bytes, each last drawn the given number of frames ago. */
function createImages(ages: Record<string, number>, props: Partial<ImageResource> = {}): ImageResource[] {
  clock.advance(2000);
  return Object.entries(ages).map(([url, age]) => {
    const image = new ImageResource(new ImageSource({ width: 10, height: 10 }), url);
    Object.assign(image, { referenceCount: 1, ...props });
    image.source._gcLastUsed = clock.frame - age;
    manager.add(image);
    return image;
  });
}

const freed = (images: ImageResource[]) => images.filter((image) => image.released).map(({ url }) => url);

it('frees the least recently drawn images until enough is free, common ones last', () => {
  const images = createImages({ new: 5, common: 90, old: 80, older: 85 });
  // Starts at 1600 bytes with a reserve of 1200. Freeing `older` leaves exactly 1200, which is not
  // below the reserve, so `old` goes too. `common` is the oldest but sorts last.
  manager.garbageCollection(3 * SIZE);
  expect([freed(images), manager.memorySize]).toEqual([['old', 'older'], 2 * SIZE]);
  manager.garbageCollection(0);
  expect([freed(images).length, events]).toEqual([4, ['start', 'freed', 'start', 'freed']]);
});

it('never frees what is on screen, resident or locked', () => {
  const images = [
    ...createImages({ shown: 1 }),
    ...createImages({ resident: 50 }, { garbageMode: RESIDENT }),
    ...createImages({ locked: 60 }, { lock: true, referenceCount: 0 }),
  ];
  // Drawing it now makes it count as on screen, where the loop over the images stops.
  images[0]!.use();
  manager.garbageCollection(0);
  expect([freed(images), events, manager.count]).toEqual([[], ['start'], 3]);
});

it('collects automatically above the ceiling, and counts an image again once it is drawn', () => {
  const images = createImages({ a: 5, b: 4, c: 3 });
  // The ceiling is 1000 bytes and 1200 are in use. The collection aims below 60% of the ceiling,
  // 600, so it frees `a` (800 left) and `b` (400 left).
  Object.assign(manager, { autoRelease: true, autoReleaseMaxSize: 2.5 * SIZE });
  clock.advance(1100);
  expect([freed(images), manager.memorySize]).toEqual([['a', 'b'], SIZE]);
  images[0]!.use();
  expect(manager.memorySize).toBe(2 * SIZE);
  // The check runs on the shared clock under the manager itself, so releasing `owner` wouldn't
  // stop it.
  manager.autoRelease = false;
});

it('reports low memory on low-end devices', () => {
  const ceiling = resourceManager.autoReleaseMaxSize;
  // With a ceiling of 0 the memory condition holds even without images, which leaves the device
  // flag to decide.
  resourceManager.autoReleaseMaxSize = 0;
  expect(isMemeryNotEnough()).toBe(false);
  device.isPerformanceLevelLow = true;
  expect(isMemeryNotEnough()).toBe(true);
  device.isPerformanceLevelLow = false;
  resourceManager.autoReleaseMaxSize = ceiling;
});
