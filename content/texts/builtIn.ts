import { builtInTexts } from '#config/builtInTexts';
import type { Texts } from '../Words';

/** The built-in texts, which later runs read from the table; some lack an English wording. */
export default Object.fromEntries(
  Object.entries(builtInTexts).map(([id, [cn, en = 'Entering the world of homes...', tra]]) => [
    id,
    { cn, en, ...(tra && { tra }) },
  ]),
) satisfies Texts;
