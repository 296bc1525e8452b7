import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { ResManager } from '#res/ResManager';

declare module '#config/Tables' {
  interface Tables {
    /** The selectable avatar images, by number. */
    'channel/head_icon': Rows<{ isOpen: number; cRes: string }>;
  }
}

/** The selectable avatar images in numerical order, as the paths that the server stores. */
export function headImages(): string[] {
  // Objects iterate over integer keys in ascending order, so no sort is needed.
  const rows = Object.values(getGeneralConfig('channel/head_icon') ?? {});
  return rows.flatMap((row) => (row?.isOpen === 1 ? ResManager.getResDir(row.cRes) : []));
}
