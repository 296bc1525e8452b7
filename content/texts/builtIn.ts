import { builtInTexts } from '#config/builtInTexts';
import type { Texts } from '../Words';

/** The built-in texts, which later runs read from the table. */
export default Object.fromEntries(
  Object.entries(builtInTexts).map(([id, [cn, en, tra]]) => [id, { cn, en, tra }]),
) satisfies Texts;
