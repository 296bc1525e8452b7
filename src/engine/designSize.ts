/** The size that pages are drawn for. */
export const DESIGN_WIDTH = 720;
export const DESIGN_HEIGHT = 1280;
