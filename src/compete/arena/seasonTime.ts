import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { getShortDayHourMinCNBySecond } from '#config/time/durationTexts';
import type { Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';

/** Counts down to the end of a season or a stage, given in server seconds. `format` writes the time that is left. */
export function countDown(
  label: Label,
  end: number,
  caption: TextId,
  refresh: () => void,
  format: (seconds: number) => string = getShortDayHourMinCNBySecond,
): void {
  const write = (_: unknown, left: number) => {
    const time = format(Math.floor(left / 1000));
    label.text = GameLanguage.getFormatTextByTextID(caption, { time });
  };
  countdownOf(label).refreshAt(end * 1000, refresh, write);
}

const countdowns = new WeakMap<Label, CountdownRenderer<Label>>();

function countdownOf(label: Label): CountdownRenderer<Label> {
  const countdown = countdowns.get(label) ?? new CountdownRenderer(label);
  countdowns.set(label, countdown);
  return countdown;
}
