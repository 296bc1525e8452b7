import {
  type BatcherOptions,
  BatcherPipe,
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  type DefaultBatchElements,
  DefaultBatcher,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js';
import { invalidateInstructions } from './instructions';

// Greyscale is a per-vertex flag read by the batch shader. A grey list row is therefore free, whereas a filter would
// draw it twice and break the batch.

/** The flag's bit. It shares an attribute with PixiJS's round-pixels flag, which is 1. */
const GRAY = 2;

const grayed = new WeakSet<Container>();
let grayCount = 0;

/** Turns greyscale on or off for a container and its descendants. */
export function setGray(container: Container, gray: boolean): void {
  if (grayed.has(container) === gray) return;
  if (gray) grayed.add(container);
  else grayed.delete(container);
  grayCount += gray ? 1 : -1;
  invalidateInstructions(container);
}

export function isGray(container: Container): boolean {
  return grayed.has(container);
}

/** Whether a container or one of its ancestors is grey. */
function drawnGray(view: Container): boolean {
  for (let at: Container | null = view; at; at = at.parent) if (grayed.has(at)) return true;
  return false;
}

const grayBitGl = {
  name: 'gray-bit',
  vertex: {
    header: 'out float vGray;',
    main: 'vGray = step(1.5, aTextureIdAndRound.x);',
    end: 'if (aTextureIdAndRound.x == 3.) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);',
  },
  fragment: {
    header: 'in float vGray;',
    end: 'finalColor.rgb = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(0.3, 0.59, 0.11))), vGray);',
  },
};

/**
 * Draws an image with mipmaps from the next larger one. So it is smooth when much smaller than its file, and as sharp as
 * without mipmaps down to half its size.
 */
function textureBitGl(maxTextures: number): ReturnType<typeof generateTextureBatchBitGl> {
  const bit = generateTextureBatchBitGl(maxTextures);
  const main = bit.fragment!.main!.replaceAll('vUV)', 'vUV, -1.0)');
  return { ...bit, fragment: { ...bit.fragment, main } };
}

const shaders = new Map<number, Shader>();

function shaderFor(maxTextures: number): Shader {
  let shader = shaders.get(maxTextures);
  if (!shader) {
    shader = new Shader({
      glProgram: compileHighShaderGlProgram({
        name: 'batch',
        bits: [colorBitGl, textureBitGl(maxTextures), roundPixelsBitGl, grayBitGl],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
    shaders.set(maxTextures, shader);
  }
  return shader;
}

const BATCHER = 'gray' as 'default';

class GrayBatcher extends DefaultBatcher {
  static override readonly extension = { type: [ExtensionType.Batcher], name: BATCHER } as const;

  constructor(options: BatcherOptions) {
    super(options);
    this.name = BATCHER;
    this.shader = shaderFor(options.maxTextures);
  }
}

interface BatchElement extends DefaultBatchElements {
  batcherName: string;
  renderable?: Container;
}

class GrayBatcherPipe extends BatcherPipe {
  static override readonly extension = { type: [ExtensionType.WebGLPipes], name: 'batch' } as never;

  override addToBatch(element: Parameters<BatcherPipe['addToBatch']>[0], instructions: InstructionSet): void {
    const view = element as unknown as BatchElement;
    if (view.batcherName === 'default') view.batcherName = BATCHER;
    const gray = grayCount > 0 && view.renderable && drawnGray(view.renderable) ? GRAY : 0;
    view.roundPixels = ((view.roundPixels & 1) | gray) as 0 | 1;
    super.addToBatch(element, instructions);
  }
}

extensions.remove(BatcherPipe);
extensions.add(GrayBatcher, GrayBatcherPipe);
