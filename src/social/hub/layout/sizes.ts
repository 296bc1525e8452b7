/** The window, and the sheet inside its rim. */
export const WINDOW = { width: 692, height: 1170 };
export const SHEET = { x: 28, width: 636 };
/** The area below the tabs. */
export const CONTENT = { x: SHEET.x, y: 312, width: SHEET.width, height: 816 };

/** A world-chat cell, and its parts. */
export const CELL_WIDTH = 616;
export const HEAD_SIZE = 76;
export const HEADOHTER_X = 10;
export const HEADME_X = CELL_WIDTH - HEAD_SIZE - HEADOHTER_X;
export const BUBBLE_Y = 42;
