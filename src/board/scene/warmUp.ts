import { clock, Image, Label, Node } from '#engine';
import { WORD_FONTS } from '../hud/words/fonts';

/** The images that the first hits need. */
const IMAGES = ['game/gold/coin_1.png', 'game/board/impact.png', 'game/hud/flash_gold.png'];
const LASTS_MS = 1000;

/** Draws images and glyphs once, invisibly, so that the first hit doesn't stall on GPU uploads. */
export function warmUp(scene: Node): void {
  const unseen = scene.addChild(new Node());
  unseen.pos(-500, 500).scale(0.1);
  for (const skin of IMAGES) unseen.addChild(new Image(skin));
  for (const font of WORD_FONTS) unseen.addChild(new Label('+0')).font = font;
  clock.once(LASTS_MS, unseen, unseen.destroy);
}
