import { registerBitmapFont } from '#engine';
import { ResManager } from './ResManager';

/** Loads a bitmap font, which labels can then use by name. `done` runs once it is ready. */
export function RegisterGameBitmapFont(fontName: string, done: () => void = () => {}): void {
  const file = ResManager.getResDir(`bitmap_font/${fontName}.fnt`);
  registerBitmapFont(fontName, file, RegisterGameBitmapFont, (ok) => {
    if (ok) done();
  });
}
