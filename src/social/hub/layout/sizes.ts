/** The window, and the sheet inside its rim. */
export const WINDOW = { width: 692, height: 1170 };
export const SHEET = { x: 28, width: 636 };
/** The area below the tabs. */
export const CONTENT = { x: SHEET.x, y: 312, width: SHEET.width, height: 816 };
