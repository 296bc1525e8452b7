import { ResManager } from '#res/ResManager';

export enum GENDER {
  UNKNOWN,
  MAN,
  WOMAN,
}

/** The picture of a gender's badge. */
export function getGenderIcon(code: number): string {
  const known = code in GENDER ? code : GENDER.UNKNOWN;
  return ResManager.getResDir(`commonColorful/icon_gender0${known}.png`);
}
