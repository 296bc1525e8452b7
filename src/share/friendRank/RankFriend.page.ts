/*
 * Builds the green friend ranking, which a mask tap closes.
 */
import { friendRankPage } from './layout';

export const path = 'game/RankFriend';
export const bundle = 'WXFriendRank';

export default friendRankPage('green', true);
