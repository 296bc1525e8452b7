/*
 * Draws one icon for each entry, named by its key in the set. The small helpers build emblems
 * around the origin from tones and simple shapes, and `entryIcon` puts each emblem on a plate of
 * the given tone. Emblems are plain strings, so an entry can combine drawings from other icon
 * modules with the ones made here. Within an emblem the later shapes cover the earlier ones.
 */
import { cats } from '../cats/looks';
import { figure, inked } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Face } from '../dogs/look';
import { looks } from '../dogs/looks';
import { entryIcon } from '../entries/plate';
import { crown, gift, memberCard } from '../icons/gifts';
import { calendar, friendAdd, friends, home, kennel, mail, rank, tasks } from '../icons/places';
import { heart, question, refresh, search } from '../icons/signs';
import { bone, coin, paw, starIcon } from '../icons/wealth';
import { artSet, box, line, P, put, slant, solid, type Tone } from '../kit';

const lit = ({ light, base, dark }: Tone): string => slant(light, base, dark);
/**
 * A rounded block in one tone, with the same outline and depth throughout, so that tools, sofa and
 * diary look alike.
 */
const part = (x: number, y: number, w: number, h: number, r: number, tone: Tone): string =>
  solid(box(x, y, w, h, r), lit(tone), { line: 5, depth: 4 });
/**
 * The outline is divided by the scale because `put` shrinks it along with the head: at 0.36 it is
 * set to about 13.9 and ends up 5 thick, like the blocks.
 */
const face = (look: Face, scale: number, y = 4): string =>
  put(0, y, head(inked(figure(look), 5 / scale)), { scale });
/**
 * Moves the main drawing slightly up and left to make room for a half-size mark at the lower
 * right, which is painted on top.
 */
const marked = (main: string, mark: string): string => put(-5, -3, main) + put(27, 24, mark, { scale: 0.5 });

const hammer = (): string => part(-7, -18, 14, 62, 6, P.wood) + part(-28, -40, 56, 28, 8, P.steel);
/**
 * The wire is drawn twice on the same path: 11 thick, then 4 in steel, which leaves a rim of 3.5
 * on each side as its outline.
 */
const roller = (): string =>
  line('M26 -28H36V-6H0V10', 11) +
  line('M26 -28H36V-6H0V10', 4, P.steel.base) +
  part(-7, 8, 14, 36, 6, P.red) +
  part(-28, -41, 56, 26, 10, P.pink);
/**
 * The hammer comes second, so it lies over the roller where they cross.
 */
const tools = (): string =>
  put(-9, 2, roller(), { turn: -30, scale: 0.92 }) + put(9, 4, hammer(), { turn: 32, scale: 0.92 });

/**
 * Painted from back to front: feet, back, seat, then the arms. The seat reaches down to 28 and
 * hides the tops of the feet, which start at 22.
 */
const sofa = (): string =>
  part(-30, 22, 10, 16, 3, P.wood) +
  part(20, 22, 10, 16, 3, P.wood) +
  part(-33, -28, 66, 46, 14, P.pink) +
  part(-32, 4, 64, 24, 7, P.pink) +
  part(-44, -6, 20, 34, 9, P.red) +
  part(24, -6, 20, 34, 9, P.red);

/**
 * The sand block is the same size as the cover but 6 further right and down, so only a strip of it
 * shows.
 */
const diary = (): string =>
  part(-28, -34, 62, 74, 8, P.sand) +
  part(-34, -40, 62, 74, 8, P.teal) +
  put(-2, -3, starIcon(), { scale: 0.48 });

/** The icons of the entries on the home's bar and on the visitor's page. */
export default artSet({
  scale: 1.75,
  pictures: {
    build: entryIcon(P.gold, tools(), 0.84),
    pets: entryIcon(P.teal, face(looks.shiba, 0.36)),
    cat: entryIcon(P.purple, face(cats.smoky, 0.36)),
    foster: entryIcon(P.pink, marked(face(looks.shiba, 0.32), heart())),
    visit: entryIcon(P.orange, marked(kennel(), search())),
    rank: entryIcon(P.blue, rank()),
    rank_hall: entryIcon(P.purple, marked(rank(), crown())),
    mail: entryIcon(P.sky, mail()),
    walk: entryIcon(P.green, marked(paw(P.choco.base, 1.7), question())),
    suite: entryIcon(P.purple, sofa()),
    invitation: entryIcon(P.purple, mail() + put(0, -30, crown(), { scale: 0.5 })),
    mansion: entryIcon(P.gold, marked(tasks(), crown())),
    team: entryIcon(P.orange, friendAdd()),
    friends: entryIcon(P.teal, friends()),
    monthly: entryIcon(P.blue, marked(memberCard(P.purple, put(0, 0, bone(), { scale: 0.4 })), gift())),
    diary: entryIcon(P.orange, diary()),
    seven_days: entryIcon(P.green, marked(calendar(), gift())),
    recharge: entryIcon(P.pink, marked(gift(P.blue), coin())),
    next_home: entryIcon(P.green, marked(home(), refresh())),
  },
});
