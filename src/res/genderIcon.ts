import { GENDER } from '#util/gender';
import { ResManager } from './ResManager';

/** The picture of a gender's badge. */
export function getGenderIcon(code: number): string {
  const known = code in GENDER ? code : GENDER.UNKNOWN;
  return ResManager.getResDir(`commonColorful/icon_gender0${known}.png`);
}
