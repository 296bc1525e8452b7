import { looks } from '../dogs/looks';
import { bone, food, starIcon, strength } from '../icons/wealth';
import { artSet, P } from '../kit';
import { gear } from '../travel/gear';
import { invitation } from './invitation';

/** Images for the host's share sheet. */
export default [
  artSet({ files: 'png', scale: 1, pictures: { '00005': () => invitation(looks.pug, P.orange, food()) } }),
  artSet({
    files: 'jpg',
    scale: 1,
    pictures: {
      '00001': () => invitation(looks.corgi, P.sky, starIcon(P.gold)),
      '00003': () => invitation(looks.shiba, P.pink, gear.camera()),
      '00004': () => invitation(looks.corgi, P.green, bone()),
      '00006': () => invitation(looks.shiba, P.green, starIcon(P.blue)),
      '00007': () => invitation(looks.corgi, P.blue, strength()),
    },
  }),
];
