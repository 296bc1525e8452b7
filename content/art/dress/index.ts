import { classic } from '../board/knives';
import { avatarFrame } from '../common/slots';
import { crown } from '../icons/gifts';
import { fight, heart } from '../icons/signs';
import { bone, paw, starIcon } from '../icons/wealth';
import { artSet, ellipse, P, put, slant, solid, type Tone } from '../kit';
import { bubble } from './bubbles';
import { title } from './titles';

const plainBone = bone();
/** A paw on a button of its own. */
const badge = (tone: Tone): string =>
  solid(ellipse(0, 0, 25), slant(tone.light, tone.base, tone.dark), { line: 5, depth: 6, light: 0.85 }) +
  put(0, 0, paw('#ffffff'));
const small = (svg: string, x = 0, y = 0, scale = 0.5, turn = 0): string => put(x, y, svg, { scale, turn });
const stars =
  small(starIcon(), 0, -2, 0.62) +
  small(starIcon(), -40, 14, 0.36, -22) +
  small(starIcon(), 40, 14, 0.36, 22);

/** What players put on: frames for their heads, titles for their names, bubbles for their words. */
export default artSet({
  pictures: {
    frame_paw: () => avatarFrame(P.green, '', badge(P.green)),
    frame_bone: () => avatarFrame(P.blue, '', small(plainBone, 0, -2, 0.66)),
    frame_star: () => avatarFrame(P.purple, '', stars),
    frame_heart: () => avatarFrame(P.pink, '', small(heart(), 0, 0, 0.58)),
    frame_crown: () => avatarFrame(P.gold, '', crown(0.9, P.red)),
    title_paw: () => title(P.green, put(0, 0, badge(P.teal), { scale: 1.3 })),
    title_bone: () => title(P.blue, plainBone),
    title_star: () => title(P.purple, starIcon()),
    title_knife: () => title(P.orange, fight(classic())),
    title_crown: () => title(P.red, crown()),
    bubble_paw: () => bubble(P.green, badge(P.green)),
    bubble_bone: () => bubble(P.sky, plainBone),
    bubble_heart: () => bubble(P.pink, heart()),
    bubble_star: () => bubble(P.purple, starIcon()),
    bubble_crown: () => bubble(P.gold, crown()),
  },
});
