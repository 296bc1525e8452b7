import {
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  SpritePipe,
  type WebGLRenderer,
} from 'pixi.js';
import { repaintTexts, type TextPicture } from './TextPicture';

/** Draws texts as sprites, each painted just before it is drawn for the first time. */
class TextPipe extends SpritePipe {
  static override readonly extension = { type: [ExtensionType.WebGLPipes], name: 'gameText' } as never;

  constructor(private readonly gl: Renderer) {
    super(gl);
    gl.runners.contextChange?.add(this);
  }

  /** What was painted is lost with the graphics context. */
  contextChange(): void {
    repaintTexts();
  }

  override addRenderable(picture: TextPicture, instructions: InstructionSet): void {
    picture.prepare(this.gl as WebGLRenderer);
    if (!picture.isEmpty) super.addRenderable(picture, instructions);
  }

  override updateRenderable(picture: TextPicture): void {
    if (picture.isEmpty) return;
    super.updateRenderable(picture);
    picture.keepCrisp();
  }

  /** True has the scene's instructions built anew. */
  override validateRenderable(picture: TextPicture): boolean {
    if (!picture.isOnScreen) return false;
    const wasEmpty = picture.isEmpty;
    picture.prepare(this.gl as WebGLRenderer);
    if (wasEmpty || picture.isEmpty) return wasEmpty !== picture.isEmpty;
    return super.validateRenderable(picture);
  }
}

extensions.add(TextPipe);
