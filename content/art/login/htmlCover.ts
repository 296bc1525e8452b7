import { type Picture, picture, put } from '../kit';
import { partsOf } from './cast';

/** The cover of `index.html`. The head stands where the login page's opening cover has it, so that it doesn't jump. */
export function htmlCover(): Picture {
  const { w, svg } = partsOf('shiba').shiba_head!();
  return picture(720, 1280, put((720 - w) / 2, 350, svg));
}
