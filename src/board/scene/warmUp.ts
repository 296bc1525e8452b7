import { clock, Image, Label, Node } from '#engine';
import { WORD_FONTS } from '../hud/words/fonts';

/** What the first hits show all at once. */
const PICTURES = ['game/gold/coin_1.png', 'game/board/impact.png', 'game/hud/flash_gold.png'];
const LASTS_MS = 1000;

/** Has pictures and letters drawn once where nobody sees them, so that the first hit doesn't wait for the graphics card. */
export function warmUp(scene: Node): void {
  const unseen = scene.addChild(new Node());
  unseen.pos(-500, 500).scale(0.1);
  for (const skin of PICTURES) unseen.addChild(new Image(skin));
  for (const font of WORD_FONTS) unseen.addChild(new Label('+0')).font = font;
  clock.once(LASTS_MS, unseen, unseen.destroy);
}
