import { registerBitmapFont } from '#engine';
import { ResManager } from './ResManager';

/** Loads a font whose letters are pictures; labels then name it like any other. `done` runs once it can be used. */
export function RegisterGameBitmapFont(fontName: string, done: () => void = () => {}): void {
  const file = ResManager.getResDir(`bitmap_font/${fontName}.fnt`);
  registerBitmapFont(fontName, file, RegisterGameBitmapFont, (ok) => {
    if (ok) done();
  });
}
