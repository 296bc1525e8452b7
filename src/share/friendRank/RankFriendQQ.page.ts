/*
 * Builds the blue friend ranking, which a mask tap doesn't close.
 */
import { friendRankPage } from './layout';

export const path = 'game/RankFriendQQ';
export const bundle = 'QQFriendRank';

export default friendRankPage('blue', false);
