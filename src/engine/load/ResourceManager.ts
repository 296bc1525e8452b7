import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import { stage } from '../Stage';
import { type ImageResource, RESIDENT } from './ImageResource';

declare module '../kernel/Events' {
  interface Events {
    /** A collection of unused images is starting. */
    DO_GC: [];
    /** A collection has freed at least one image. */
    DO_RES_GC: [];
  }
}

const MB = 1024 * 1024;
/** The pause before the next collection when everything left is on screen. */
const PAUSE_MS = 1000;

/** Tracks the GPU memory of images, and frees the least recently drawn ones when it exceeds a ceiling. */
export class ResourceManager {
  readonly name = 'System Resource Manager';
  /** The ceiling in bytes. */
  autoReleaseMaxSize = 512 * MB;
  /** The fraction of the ceiling that an automatic collection frees. */
  collectionRatio = 0.4;
  /** Decides which URLs are freed last. */
  isCommon: (url: string) => boolean = () => false;

  private resources: ImageResource[] = [];
  private automatic = false;
  private pausedUntil = 0;

  get autoRelease(): boolean {
    return this.automatic;
  }
  set autoRelease(value: boolean) {
    this.automatic = value;
    if (value) clock.frameLoop(1, this, this.checkCeiling);
    else clock.clear(this, this.checkCeiling);
  }

  add(resource: ImageResource): void {
    this.resources.push(resource);
  }

  remove(resource: ImageResource): void {
    this.resources = this.resources.filter((one) => one !== resource);
  }

  get count(): number {
    return this.resources.length;
  }

  /** Bytes of GPU memory in use. */
  get memorySize(): number {
    let sum = 0;
    for (const resource of this.resources) sum += resource.memorySize;
    return sum;
  }

  /** The bytes that an automatic collection leaves in use. */
  get reserve(): number {
    return this.autoReleaseMaxSize * (1 - this.collectionRatio);
  }

  /** Runs a collection if the memory in use exceeds the ceiling. */
  private checkCeiling(): void {
    if (this.memorySize <= this.autoReleaseMaxSize || clock.now < this.pausedUntil) return;
    this.garbageCollection(this.reserve);
    if (this.memorySize > this.autoReleaseMaxSize) this.pausedUntil = clock.now + PAUSE_MS;
  }

  /** Frees images, least recently used first, until fewer than `reserve` bytes are in use. */
  garbageCollection(reserve: number): void {
    console.error('do garbagecollection!');
    stage.event('DO_GC');
    if (this.free(this.byAge(), reserve)) stage.event('DO_RES_GC');
  }

  private free(oldestFirst: ImageResource[], reserve: number): boolean {
    let freed = false;
    for (const resource of oldestFirst) {
      if (resource.garbageMode === RESIDENT || resource.released) continue;
      // The remaining images are on screen too, or common.
      if (resource.isOnScreen) break;
      if (resource.releaseResource()) freed = true;
      if (this.memorySize < reserve) break;
    }
    return freed;
  }

  /** Least recently used first; common images last. */
  private byAge(): ImageResource[] {
    return [...this.resources].sort(
      (a, b) =>
        Number(this.isCommon(a.url)) - Number(this.isCommon(b.url)) || a.lastUseFrame - b.lastUseFrame,
    );
  }
}

export const resourceManager = new ResourceManager();

/** Whether a low-end device has run out of GPU memory for images. */
export function isMemeryNotEnough(): boolean {
  return device.isPerformanceLevelLow && resourceManager.memorySize >= resourceManager.autoReleaseMaxSize;
}
