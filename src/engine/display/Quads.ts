import {
  type Batch,
  type Batcher,
  type DefaultBatchableMeshElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Matrix,
  type Renderer,
  type RenderPipe,
  type Texture,
  type ViewContainer,
} from 'pixi.js';

/** Pieces of one texture: the parts of a nine-slice, the sectors of a disc, or the glyphs of a bitmap font. */
export class Quads {
  /** Corners clockwise from the top left, x and y each. Typed arrays would take far longer to allocate. */
  readonly positions: number[] = [];
  /** The texture coordinates of the same corners, 0 to 1. */
  readonly uvs: number[] = [];

  get count(): number {
    return this.positions.length / 8;
  }

  /** Adds the part of a texture between two points, in the texture's own units. */
  add(
    texture: Texture,
    from: { x0: number; y0: number; x1: number; y1: number },
    to: { x0: number; y0: number; x1: number; y1: number },
  ): void {
    if (to.x1 <= to.x0 || to.y1 <= to.y0) return;
    const { frame, source } = texture;
    const left = (frame.x + from.x0) / source.width;
    const right = (frame.x + from.x1) / source.width;
    const top = (frame.y + from.y0) / source.height;
    const bottom = (frame.y + from.y1) / source.height;
    this.positions.push(to.x0, to.y0, to.x1, to.y0, to.x1, to.y1, to.x0, to.y1);
    this.uvs.push(left, top, right, top, right, bottom, left, bottom);
  }
}

/** A view that is drawn as quads while its render pipe is 'quads'. */
export interface QuadsView extends ViewContainer {
  readonly texture: Texture;
  readonly quads: Quads;
}

/** Switches a view's render pipe: 'sprite' for a whole texture, 'quads' for parts of one. */
export function drawWith(view: ViewContainer & { renderPipeId: string }, pipe: string): void {
  if (view.renderPipeId === pipe) return;
  view.renderPipeId = pipe;
  view.unload();
  const group = view.renderGroup ?? view.parentRenderGroup;
  if (group) group.structureDidChange = true;
}

let indices = new Uint32Array(0);

/** The index buffer, two triangles per quad, shared by all views. */
function quadIndices(count: number): Uint32Array {
  if (indices.length < count * 6) {
    indices = new Uint32Array(Math.max(count, 64) * 6);
    for (let quad = 0; quad * 6 < indices.length; quad++) {
      const first = quad * 4;
      indices.set([first, first + 1, first + 2, first, first + 2, first + 3], quad * 6);
    }
  }
  return indices;
}

/** The batch element of one view. */
class QuadsElement implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly transform: Matrix;
  roundPixels: 0 | 1;
  texture: Texture;
  drawnCount: number;
  declare _textureId: number;
  declare _attributeStart: number;
  declare _indexStart: number;
  declare _batcher: Batcher;
  declare _batch: Batch;

  constructor(readonly renderable: QuadsView) {
    this.transform = renderable.groupTransform;
    this.roundPixels = renderable._roundPixels;
    this.texture = renderable.texture;
    this.drawnCount = renderable.quads.count;
  }

  get blendMode() {
    return this.renderable.groupBlendMode;
  }
  get color() {
    return this.renderable.groupColorAlpha;
  }
  get positions() {
    return this.renderable.quads.positions;
  }
  get uvs() {
    return this.renderable.quads.uvs;
  }
  get indices() {
    return quadIndices(this.drawnCount);
  }
  get indexSize() {
    return this.drawnCount * 6;
  }
  get attributeSize() {
    return this.drawnCount * 4;
  }

  destroy(): void {}
}

class QuadsPipe implements RenderPipe<QuadsView> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'quads' };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(view: QuadsView, instructions: InstructionSet): void {
    const element = this.elementOf(view);
    element.texture = view.texture;
    element.drawnCount = view.quads.count;
    if (element.drawnCount > 0) this.renderer.renderPipes.batch.addToBatch(element, instructions);
  }

  updateRenderable(view: QuadsView): void {
    const element = this.elementOf(view);
    if (element.drawnCount > 0) element._batcher.updateElement(element);
  }

  /** Returns true when the scene's render instructions must be rebuilt. */
  validateRenderable(view: QuadsView): boolean {
    const element = this.elementOf(view);
    if (element.drawnCount !== view.quads.count) return true;
    return element.drawnCount > 0 && !element._batcher.checkAndUpdateTexture(element, view.texture);
  }

  destroy(): void {}

  private elementOf(view: QuadsView): QuadsElement {
    const known = view._gpuData[this.renderer.uid] as QuadsElement | undefined;
    if (known) return known;
    const element = new QuadsElement(view);
    view._gpuData[this.renderer.uid] = element;
    return element;
  }
}

extensions.add(QuadsPipe);
