import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { getShortDayHourMinCNBySecond } from '#config/time/durationTexts';
import type { Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';

/**
 * Shows the time left until the end of a season or a stage, given in server seconds. The page loads what comes next: see
 * `refreshAt`.
 */
export function countDown(
  label: Label,
  end: number,
  caption: TextId,
  format: (seconds: number) => string = getShortDayHourMinCNBySecond,
): void {
  const write = (_: unknown, left: number) => {
    const time = format(Math.floor(left / 1000));
    label.text = GameLanguage.getFormatTextByTextID(caption, { time });
  };
  countdownOf(label).resetAndStart(end * 1000, write);
}

const countdowns = new WeakMap<Label, CountdownRenderer<Label>>();

function countdownOf(label: Label): CountdownRenderer<Label> {
  const countdown = countdowns.get(label) ?? new CountdownRenderer(label);
  countdowns.set(label, countdown);
  return countdown;
}
