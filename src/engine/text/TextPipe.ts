import {
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  SpritePipe,
  type WebGLRenderer,
} from 'pixi.js';
import { repaintTexts, type TextSprite } from './TextSprite';

/** Draws texts as sprites, each painted just before it is drawn for the first time. */
class TextPipe extends SpritePipe {
  static override readonly extension = { type: [ExtensionType.WebGLPipes], name: 'gameText' } as never;

  constructor(private readonly gl: Renderer) {
    super(gl);
    gl.runners.contextChange?.add(this);
  }

  /** Painted textures are lost with the WebGL context. */
  contextChange(): void {
    repaintTexts();
  }

  override addRenderable(sprite: TextSprite, instructions: InstructionSet): void {
    sprite.prepare(this.gl as WebGLRenderer);
    if (sprite.isEmpty) return;
    super.addRenderable(sprite, instructions);
    // Its scale may have changed in the same frame as the scene's structure.
    sprite.keepCrisp();
  }

  override updateRenderable(sprite: TextSprite): void {
    if (sprite.isEmpty) return;
    super.updateRenderable(sprite);
    sprite.keepCrisp();
  }

  /** Returns true when the scene's render instructions must be rebuilt. */
  override validateRenderable(sprite: TextSprite): boolean {
    if (!sprite.isOnScreen) return false;
    const { isEmpty: wasEmpty, texture } = sprite;
    sprite.prepare(this.gl as WebGLRenderer);
    if (wasEmpty || sprite.isEmpty) return wasEmpty !== sprite.isEmpty;
    // Even if the batch has the new texture, it must let go of the old one, which the cache may destroy at any time.
    return sprite.texture !== texture || super.validateRenderable(sprite);
  }
}

extensions.add(TextPipe);
