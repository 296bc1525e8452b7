import { artSet } from '../kit';
import { cinema, salon, showroom } from './indoors';
import { cheering, garden, stars } from './outdoors';
import { account, friends, giving, servers } from './peeking';

/** The illustrations of windows that have no atlas of their own. Each is a file, loaded with its window. */
export default artSet({
  files: 'png',
  pictures: { account, cheering, cinema, friends, garden, giving, salon, servers, showroom, stars },
});
