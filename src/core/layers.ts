/** Z-order levels of a scene's views; pages order themselves by offsets to a level (-4 to +1000). */
export const UI_ZORDER_BASE = 0;
export const UI_ZORDER_NORMAL = 10000;
export const UI_ZORDER_POPUP = 20000;
export const UI_ZORDER_TIPS = 30000;
export const UI_ZORDER_TOP = 40000;
export const UI_ZORDER_GUIDE = 50000;
export const UI_ZORDER_LOADING = 60000;
/** Tips and the waiting indicator, above all levels. */
export const WAITING_ORDER = 10_000_001;
/** Prompts, which must stay usable above the waiting indicator. */
export const QUESTION_ORDER = WAITING_ORDER + 1;
