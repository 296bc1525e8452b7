import { artSet } from '../kit';
import { drifting, garden, roof, wall } from './house';
import { road, rug, stamp } from './rooms';

/** The family's own page: a house that its members share. */
export default [
  artSet({ files: 'jpg', scale: 1.25, pictures: { garden } }),
  artSet({ name: 'familyRoof', files: 'png', pictures: { roof } }),
  artSet({ name: 'familyRooms', pictures: { wall, cloud: drifting, road, rug, stamp } }),
];
