/** The cell of a message in the world and family chats, and its parts. */
export const CELL_WIDTH = 616;
export const HEAD_SIZE = 76;
export const HEADOHTER_X = 10;
export const HEADME_X = CELL_WIDTH - HEAD_SIZE - HEADOHTER_X;
export const BUBBLE_Y = 42;
