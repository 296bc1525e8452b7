/** The size that pages are designed for. */
export const DESIGN_WIDTH = 720;
export const DESIGN_HEIGHT = 1280;
