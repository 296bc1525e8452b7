import { getTimeLeftText } from '#config/time/durationTexts';
import type { Label } from '#engine';

/** Writes the time left into a countdown's label. */
export function showTimeLeft(label: Label | null, ms: number): void {
  if (label) label.text = getTimeLeftText(Math.ceil(ms / 1000));
}
