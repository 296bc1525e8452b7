/**
 * Gender as a number from 0 to 2; reordering changes the values.
 */
export enum GENDER {
  UNKNOWN,
  MAN,
  WOMAN,
}
