import { listen } from '#core/listen';
import type { Label } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { diamondCount } from './mode';

/** Shows in a label how many diamonds the player has, also when that changes. */
export function showDiamonds(label: Label): void {
  const show = () => {
    label.text = makeSplitNumberText(diamondCount());
  };
  listen(label, { UPDATE_DIAMOND: show });
  show();
}
