/** The battle tab inside the family's house. */
export const ROOM = { width: 624, height: 820 };
/** The height of the headers above a rival's house. */
export const HEADER = 214;

export const centred = { left: 0, right: 0, align: 'center' } as const;
