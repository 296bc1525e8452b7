import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    /** Names by the codes that hosts report. */
    'place/province': Rows<string>;
    'place/city': Rows<string>;
  }
}

/** A code that isn't in the table is shown as it is. */
const nameOf = (table: 'place/province' | 'place/city', code: string): string => {
  const names = getGeneralConfig(table) ?? {};
  return Object.hasOwn(names, code) ? names[code]! : code;
};

export const getProvinceNameCH = (code: string): string => nameOf('place/province', code);
export const getCityNameCH = (code: string): string => nameOf('place/city', code);

/** Where a player lives, in the current language. */
export function getPlaceName({ province, city }: { province: string; city: string }): string {
  return `${getProvinceNameCH(province)} ${getCityNameCH(city)}`;
}
