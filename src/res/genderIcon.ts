import { GENDER } from '#util/gender';
import { ResManager } from './ResManager';

/** The path of a gender's icon. */
export function getGenderIcon(code: number): string {
  const known = code in GENDER ? code : GENDER.UNKNOWN;
  return ResManager.getResDir(`commonColorful/icon_gender0${known}.png`);
}
