/*
 * Types the two profile requests by merging their argument and reply shapes into the shared
 * `Requests` interface.
 */
import type { GENDER } from '#util/gender';

export interface BasicInfo {
  name: string;
  gender: GENDER;
  /** The path of the avatar image. */
  icon: string;
}

declare module '#net/Requests' {
  interface Requests {
    'user/edit_basic_info': { args: BasicInfo; reply: BasicInfo };
    'user/edit_gender': { args: { gender: GENDER }; reply: { gender: GENDER } };
  }
}
