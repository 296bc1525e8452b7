import { artSet } from '../kit';
import { cinema, salon, showroom } from './indoors';
import { cheering, garden, invitation, mealtimes, parcel, stars } from './outdoors';
import { account, bonus, friends, giving, servers } from './peeking';

/** The illustrations of windows that have no atlas of their own. Each is a file, loaded with its window. */
export default artSet({
  files: 'png',
  pictures: {
    account,
    bonus,
    cheering,
    cinema,
    friends,
    garden,
    giving,
    invitation,
    mealtimes,
    parcel,
    salon,
    servers,
    showroom,
    stars,
  },
});
