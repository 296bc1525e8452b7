/** The room inside the house, between its posts and below the tabs. */
export const ROOM = { x: 48, y: 424, width: 624, height: 820 };
