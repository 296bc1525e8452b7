import { Texture } from 'pixi.js';
import { isEnded } from '../kernel/ownership';
import { fillPage } from '../layout/build';
import { registerKind } from '../layout/kinds';
import type { Layout } from '../layout/Layout';
import { timelinesOf } from '../layout/PageTimeline';
import { extensionOf } from '../load/fileTypes';
import { loadUntilDone } from '../load/load';
import { atlasTextures } from '../load/textures';
import { Timeline } from '../motion/Timeline';
import { Node } from './Node';
import { StretchSprite } from './StretchSprite';

declare module '../layout/kinds' {
  interface Components {
    Animation: FrameAnimation;
  }
}

const isAtlas = (path: string): boolean => extensionOf(path) === 'atlas';

/** Shows the texture at `position`, which a timeline moves from 0 to the number of textures. */
class Flipbook {
  private at = 0;

  constructor(
    private readonly display: StretchSprite,
    private readonly textures: readonly Texture[],
  ) {}

  get position(): number {
    return this.at;
  }
  set position(value: number) {
    this.at = value;
    const index = Math.min(Math.floor(value), this.textures.length - 1);
    this.display.texture = this.textures[index] ?? Texture.EMPTY;
  }
}

/**
 * Plays an animation file and emits 'complete' after every pass. The file is a small layout with named timelines
 * (`.ani`), a skeleton whose nodes are bones with images attached (`.sk`), or an atlas whose frames are shown in
 * order (`.atlas`).
 */
export class FrameAnimation extends Node {
  declare readonly display: StretchSprite;
  private readonly timelines = new Map<string, Timeline>();
  private playing: Timeline | null = null;
  /** The most recently requested file. */
  private file = '';
  /** The arguments of `play`, applied once the file has loaded. */
  private pendingPlay: [start: number, loop: boolean, name: string | number] | null = null;
  private textures: readonly Texture[] = [];
  private page: Node | null = null;
  private speed = 1;
  private frameMs = 50;

  constructor() {
    super(new StretchSprite());
  }

  /** Loads a file and, before it, the atlas that holds its images. `done` gets whether that succeeded. */
  load<O extends object>(
    path: string,
    owner?: O,
    done?: (this: O, ok: boolean) => void,
    atlas?: string,
  ): void {
    this.file = path;
    if (atlas) {
      loadUntilDone(atlas, this, () => {
        if (path === this.file) this.load(path, owner, done);
      });
    } else {
      loadUntilDone(
        path,
        this,
        (data) => {
          if (path !== this.file) return;
          if (data) this.show(data as Layout, path);
          if (owner && !isEnded(owner)) done?.call(owner, data !== null);
        },
        { type: isAtlas(path) ? 'atlas' : 'json' },
      );
    }
  }

  /** Milliseconds per atlas frame. */
  get interval(): number {
    return this.frameMs;
  }
  set interval(ms: number) {
    if (ms === this.frameMs || !(ms > 0)) return;
    this.frameMs = ms;
    if (this.textures.length > 0) this.showTextures(this.textures);
  }

  /** Playback speed; 1 is normal. */
  get rate(): number {
    return this.speed;
  }
  set rate(value: number) {
    this.speed = value;
    for (const timeline of this.timelines.values()) timeline.rate = value;
  }

  get isLoaded(): boolean {
    return this.timelines.size > 0;
  }

  get isPlaying(): boolean {
    return this.playing?.isPlaying ?? false;
  }

  /** The number of frames in the atlas or in the current timeline. */
  get frames(): number {
    return this.textures.length || (this.playing?.frames ?? 0);
  }

  /** Plays a timeline, chosen by name or index, from a frame. If the file is still loading, it starts once loaded. */
  play(start = 0, loop = false, name: string | number = 0): void {
    this.pendingPlay = [start, loop, name];
    if (!this.isLoaded) return;
    const timeline = this.timelines.get(String(name)) ?? [...this.timelines.values()][Number(name)];
    if (this.playing !== timeline) this.playing?.stop();
    this.playing = timeline ?? null;
    timeline?.play(start, loop);
  }

  /** Stops at the current frame. */
  stop(): void {
    this.pendingPlay = null;
    this.playing?.stop();
  }

  protected override measureWidth(): number {
    return this.textures[0]?.orig.width ?? super.measureWidth();
  }

  protected override measureHeight(): number {
    return this.textures[0]?.orig.height ?? super.measureHeight();
  }

  protected override sizeChanged(): void {
    this.display.stretch(this.layoutWidth, this.layoutHeight);
    super.sizeChanged();
  }

  private show(file: Layout, path: string): void {
    if (isAtlas(path)) this.showTextures(atlasTextures(path, this));
    else this.build(file, path);
    if (this.pendingPlay && !this.isPlaying) this.play(...this.pendingPlay);
  }

  private build(layout: Layout, path: string): void {
    this.clear();
    const page = this.addChild(new Node());
    const nodes = fillPage(page, layout, path);
    for (const [name, timeline] of timelinesOf(page, layout, nodes)) this.add(name, timeline);
    this.page = page;
  }

  private showTextures(textures: readonly Texture[]): void {
    const resumed = this.isPlaying ? this.pendingPlay : null;
    this.clear();
    this.textures = textures;
    const book = new Flipbook(this.display, textures);
    const timeline = new Timeline(this, this.frameMs);
    this.add('', timeline.append(book, { position: textures.length }, textures.length * this.frameMs));
    book.position = 0;
    this.sizeChanged();
    if (resumed) this.play(...resumed);
  }

  private add(name: string, timeline: Timeline): void {
    timeline.rate = this.speed;
    timeline.on('complete', this, this.passed);
    this.timelines.set(name, timeline);
  }

  private passed(): void {
    this.event('complete');
  }

  private clear(): void {
    this.page?.destroy();
    this.page = null;
    for (const timeline of this.timelines.values()) timeline.destroy();
    this.timelines.clear();
    this.playing = null;
    this.textures = [];
    this.display.texture = Texture.EMPTY;
  }
}

registerKind('Animation', FrameAnimation);
