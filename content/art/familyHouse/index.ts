/*
 * Gathers the garden, the roof and the smaller pieces of the house into three sets.
 */
import { artSet } from '../kit';
import { drifting, garden, wall } from './house';
import { balcony, friend, roof } from './roof';
import { road, rug, stamp } from './rooms';

/**
 * Each call returns a function that draws the picture, so nothing is drawn here yet.
 */
const friends = { friend1: friend(0), friend2: friend(1), friend3: friend(2) };

/** The family's own page: a house that its members share. */
export default [
  artSet({ files: 'jpg', scale: 1.25, pictures: { garden } }),
  artSet({ name: 'familyRoof', files: 'png', pictures: { roof } }),
  artSet({ name: 'familyRooms', pictures: { wall, cloud: drifting, road, rug, stamp, balcony, ...friends } }),
];
