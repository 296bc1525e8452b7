/*
 * Gathers the login art into an array of art sets, because format and scale apply to a whole set.
 * That is why two sets are called `login`: the background is a JPEG with a scale of its own, while
 * the controls leave both options unset. Drawings that need a tone or size are wrapped in arrow
 * functions. `waiting` can stand below the export because function declarations are hoisted.
 */
import { button, check, closeButton, roundButton } from '../common/buttons';
import { bar, fill, input } from '../common/slots';
import { ownRow, panel, plain, ribbon, row, window } from '../common/windows';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { friends, mail } from '../icons/places';
import { bell, gear } from '../icons/signs';
import { artSet, centred, down, ellipse, line, P, type Picture, put, solid } from '../kit';
import { cast } from './cast';
import { cover, driftingCloud } from './cover';
import { emblem } from './emblem';

/** The figure that runs along the loading bar. */
const runner = (): Picture =>
  centred(76, 76, put(0, 8, head(figure(looks.shiba, { mood: 'laughing', line: 16 })), { scale: 0.25 }));

/** The indicator of a server's load. */
const light = (fillColour: string, rim: string): Picture =>
  centred(28, 28, solid(ellipse(0, 0, 10), down(fillColour, rim), { line: 4, depth: 3 }));

/**
 * The band is one path stroked twice: 13 wide, then 5 wide in white, which leaves a rim of 4 on
 * each side, as wide as the ear cups' outline. The cups come last and cover the sides of the band.
 */
const headset = (): string =>
  line('M-24 4V-2Q-24 -26 0 -26Q24 -26 24 -2V4Q24 24 6 26', 13) +
  line('M-24 4V-2Q-24 -26 0 -26Q24 -26 24 -2V4Q24 24 6 26', 5, '#ffffff') +
  solid(ellipse(-24, 6, 9, 12), P.red.base, { line: 4, depth: 3 }) +
  solid(ellipse(24, 6, 9, 12), P.red.base, { line: 4, depth: 3 });

const customerService = (): Picture => {
  const key = button(P.blue, 170, 78);
  // Keeps whatever else `button` returned and replaces only the drawing. The headset is appended
  // so that it lies on top, at x = 85, half of the button's 170.
  return { ...key, svg: key.svg + put(85, 34, headset(), { scale: 0.85 }) };
};

/** Everything shown before the first download. Keep it small. */
export default [
  artSet({ name: 'login', packed: true, files: 'jpg', scale: 1.25, pictures: { img_login_bg: cover } }),
  artSet({ name: 'loginScene', packed: true, scale: 1.25, pictures: { ...cast, cloud: driftingCloud } }),
  artSet({
    name: 'login',
    packed: true,
    pictures: {
      img_login_title: emblem,
      progress_back: bar,
      progress_empty: () => fill(P.gold),
      runner,
      server_row: row,
      server_row_on: ownRow,
      // Both colours go into the light's gradient, the first at the top and the second at the
      // foot; the outline gets no colour from here.
      server_quiet: () => light(P.green.light, P.green.dark),
      server_busy: () => light(P.gold.light, P.orange.base),
      server_full: () => light(P.red.light, P.red.dark),
      server_closed: () => light(P.grey.base, P.grey.deep),
      window: () => window(P.orange),
      panel: () => panel('#f9e2bc', P.wood.dark),
      ribbon: () => ribbon(P.red),
      input,
      btn_yellow: () => button(P.gold, 240, 96),
      btn_blue_s: () => button(P.blue, 120, 58),
      btn_green_s: () => button(P.green, 120, 58),
      cream: () => plain(P.cream),
      btn_round: () => roundButton(P.sand, 84),
      btn_close: closeButton,
      check_on: () => check(true),
      check_off: () => check(false),
      // `centred` already has its origin in the middle of the box, so `put` at 0, 0 serves only to
      // shrink the icon.
      notice: () => centred(64, 64, put(0, 0, bell(), { scale: 0.66 })),
      account: () => centred(64, 64, put(0, 0, friends(), { scale: 0.66 })),
      settings: () => centred(64, 64, put(0, 0, gear(), { scale: 0.66 })),
      mail: () => centred(64, 64, put(0, 0, mail(), { scale: 0.66 })),
    },
  }),
  artSet({
    name: 'messageBox',
    packed: true,
    pictures: {
      // Sets have their own names, so `window`, `ribbon` and `btn_close` can appear here as well
      // as in `login`.
      window: () => window(P.orange),
      ribbon: () => ribbon(P.red),
      btn_green: () => button(P.green, 200, 84),
      btn_blue: () => button(P.blue, 200, 84),
      btn_close: closeButton,
      img_black: () => plain('#1e0f0a'),
      ...Object.fromEntries([1, 2, 3].map((step) => [`img_loading0${step}`, () => waiting(step)])),
    },
  }),
  artSet({
    name: '',
    packed: true,
    files: 'png',
    pictures: {
      // This, `login_btn` and `wx_login_btn` come from equal calls; to keep them alike, change all
      // three together.
      btn_login: () => button(P.green, 320, 110),
      btn_center: () => button(P.blue, 240, 90),
      login_btn: () => button(P.green, 320, 110),
      wx_login_btn: () => button(P.green, 320, 110),
      wx_login_btn02: () => button(P.blue, 320, 110),
      btn_kefu: customerService,
    },
  }),
];

/** The loading indicator's puppy, which looks around. */
function waiting(step: number): Picture {
  // Steps count from 1: step 1 looks straight ahead, step 2 turns by -9 degrees and step 3 by 9. A
  // fourth step would need another entry here, as `!` only silences the type check.
  const turn = [0, -9, 9][step - 1]!;
  // Dots sit at x = -24, 0 and 24. The one whose index is `step - 1` is larger and gold, so step 2
  // marks the middle one.
  const dots = [0, 1, 2].map((i) =>
    solid(ellipse(-24 + i * 24, 64, i === step - 1 ? 9 : 6.5), i === step - 1 ? P.gold.base : '#ffffff', {
      line: 4,
      depth: 2,
    }),
  );
  return centred(
    150,
    160,
    put(0, 0, head(figure(looks.shiba, { line: 11 })), { scale: 0.44, turn }) + dots.join(''),
  );
}
