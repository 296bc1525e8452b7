/*
 * Groups the pictures into three sets: the room as an enlarged jpg, the two wide scenes as png,
 * and the small pieces with no name or file type of their own.
 */
import { artSet, P } from '../kit';
import { battle, impact, peak, pick, versus } from './banners';
import { room, shutters, storey } from './room';

/** The battles between families. */
export default [
  artSet({ name: 'familyBattleScene', files: 'jpg', scale: 1.25, pictures: { room } }),
  artSet({
    name: 'bigColorful',
    files: 'png',
    pictures: { img_union_battle: battle, img_pic_dianfeng1: peak },
  }),
  artSet({
    pictures: {
      storey_1: () => storey(P.gold),
      storey_2: () => storey(P.teal),
      storey_3: () => storey(P.purple),
      shutters,
      versus,
      pick,
      impact,
    },
  }),
];
