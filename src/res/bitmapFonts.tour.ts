/*
 * Draws one sample label per bitmap font, in a single column. Fonts are registered one after
 * another, and each label is created only when its font's load has reported back.
 */
import { Label, registerBitmapFont, stage, startApp } from '#engine';
import type { TourStops } from '#tools/tour/stops';

const FONTS = {
  Font_gold_big: '+12,500',
  Font_gold_small: '+980',
  font_goldjc: '+25%',
  font_starup: '+12%',
  font_combo: 'COMBO x8',
  font_crown: '128',
  font_crown_2: '64',
  font_crown3: '32',
  font_gq1: '1/10',
  font_pet_1: 'aa5,000',
  font_pet_2: 'aaabaa7',
  font_touxiang: '38',
  font_loading: '76%',
};

/** Every bitmap font. */
async function show(): Promise<void> {
  await startApp({ background: 0x9fd8f0 });
  for (const [row, [name, text]] of Object.entries(FONTS).entries()) {
    // The loading font is the only one in a different folder.
    const folder = name === 'font_loading' ? 'wxlocal/login/bitmap' : 'game/bitmap_font';
    await new Promise<void>((done) => registerBitmapFont(name, `${folder}/${name}.fnt`, stage, () => done()));
    const label = new Label();
    // Rows are 78 apart, so the 13 labels start at 20, 98 and so on down to 956.
    Object.assign(label, {
      font: name,
      fontSize: 44,
      text,
      x: 20,
      y: 20 + row * 78,
    });
    stage.addChild(label);
  }
}

export default { 'res/fonts': show } satisfies TourStops;
