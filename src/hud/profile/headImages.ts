import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { ResManager } from '#res/ResManager';

declare module '#config/Tables' {
  interface Tables {
    /** The pictures that players may choose for their heads, by number. */
    'channel/head_icon': Rows<{ isOpen: number; cRes: string }>;
  }
}

/** The pictures on offer in the order of their numbers, as the server knows them. */
export function headImages(): string[] {
  // Numbers come first and in order, as they do in every object.
  const rows = Object.values(getGeneralConfig('channel/head_icon') ?? {});
  return rows.flatMap((row) => (row?.isOpen === 1 ? ResManager.getResDir(row.cRes) : []));
}
