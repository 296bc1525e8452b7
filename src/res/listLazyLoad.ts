import { clock, type List } from '#engine';
import { GameLogger } from '#log/GameLogger';

type AddItems<T> = (list: List<T>, items: readonly T[]) => void;

/** Fills a long list in batches, two at once and then one per period, so that no frame has to draw all of its rows. */
export function listLazyLoad<T>(
  list: List<T>,
  content: readonly T[],
  batchSize: number,
  period: number,
  add: AddItems<T> = listAddMethod,
): void {
  clock.clear(list, lazyLoadCheck);
  if (content.length > batchSize) {
    list.array = content.slice(0, batchSize);
    lazyLoadCheck(list, content, batchSize, period, add);
  } else list.array = content;
}

/** Adds the next batch. Runs as a timer on the list while batches remain; callers can clear that timer. */
export function lazyLoadCheck<T>(
  list: List<T>,
  content: readonly T[],
  batchSize: number,
  period: number,
  add: AddItems<T>,
): void {
  const held = list.array.length;
  GameLogger.Log(`lazyloadProcess:${held}`);
  if (held >= content.length) return;
  add(list, content.slice(held, held + batchSize));
  clock.once(period, list, lazyLoadCheck<T>, list, content, batchSize, period, add);
}

export function listAddMethod<T>(list: List<T>, items: readonly T[]): void {
  for (const item of items) list.addItem(item);
}
