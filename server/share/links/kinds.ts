/*
 * Holds the rule for each kind of share link: what following it gives the sharer and the follower,
 * or the text that refuses it. The two tables at the end sort the rules by how repeats are
 * stopped, and the code that follows a link looks a kind up in the first, then in the second. A
 * rule that leaves out `toFollower` lets the follower have the table's coins instead.
 */
import type { CA } from '#config/ConstVal';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { SHARE_TYPE, type ShareType } from '#platform/share/enums';
import { addHint } from '#server/activity/walkingPuzzle/index';
import { helpWithRedBag } from '#server/board/events/redBag';
import { helpWithOrder } from '#server/board/orders/index';
import { constant } from '#server/constant';
import { giveFriendlyFood } from '#server/dogs/kennel/friendlyFood';
import { give } from '#server/player/inventory';
import { openGroupRedBag } from '../groupRedBag';
import { type HelpRule, REFUSAL } from './help';
import { isNewcomer, newcomer } from './newcomer';

/**
 * Picks the matching names out of CA, such as STRENGTH_REWARD_NEW_PLAYER, so a misspelt constant
 * fails to compile.
 */
type Amount = Extract<CA, `${string}_REWARD_${'NEW' | 'OLD'}_PLAYER`>;

const fruit: HelpRule = ({ player }, sharer, { order_id, order_index }) => {
  const toSharer = helpWithOrder(sharer, player.user_id, Number(order_id), Number(order_index));
  return toSharer ? { toSharer } : REFUSAL.notNeeded;
};

const superRedBag: HelpRule = (follower, { player }, { share_box_id }) => {
  // Both sides get the same list. As `toFollower` is set, no coins are added for the follower.
  const reward = helpWithRedBag(follower, player, Number(share_box_id));
  return reward ? { toSharer: reward, toFollower: reward } : REFUSAL.empty;
};

const dogFood: HelpRule = (_, sharer) => {
  // No food given counts as a refusal, so the follower's try for today isn't used up.
  const toSharer = giveFriendlyFood(sharer, sharer.server.table('share/args').DOG_FOOD);
  return toSharer.length > 0 ? { toSharer } : REFUSAL.notNeeded;
};

/** An invitation brings more from a follower who began to play within the last day. */
const invitation =
  (type: T, fromNew: Amount, fromOld: Amount): HelpRule =>
  ({ player: follower }, { server, player }) => {
    // The count belongs to the sharer and is shared by strength and skill point links. With a
    // limit of 5, three of one kind leave two of the other.
    if (player.share_day.invitations >= server.table('share/args').INVITATIONS) return REFUSAL.notNeeded;
    player.share_day.invitations++;
    const amount = constant(server, isNewcomer(server, follower) ? fromNew : fromOld, 0);
    return { toSharer: give(server, player, [{ type, amount }]) };
  };

/** The links that count once per share, which their own rule checks. */
export const ONCE_PER_SHARE: Partial<Record<ShareType, HelpRule>> = {
  [SHARE_TYPE.SHARE_HELP_ORDER]: fruit,
  [SHARE_TYPE.SHARE_SUPER_REDBAG]: superRedBag,
  [SHARE_TYPE.SHARE_GROUP_SHARE]: openGroupRedBag,
};

/** The links that count once a day for each pair of players. Kinds in neither list give the sharer nothing. */
export const ONCE_A_DAY: Partial<Record<ShareType, HelpRule>> = {
  [SHARE_TYPE.SHARE_HELP_DOG_FOOD]: dogFood,
  [SHARE_TYPE.SHARE_HELP_STRENGTH]: invitation(
    T.STRENGTH,
    'STRENGTH_REWARD_NEW_PLAYER',
    'STRENGTH_REWARD_OLD_PLAYER',
  ),
  [SHARE_TYPE.SHARE_HELP_SKILL_POINT]: invitation(
    T.SKILL_POINT,
    'SKILL_POINT_REWARD_NEW_PLAYER',
    'SKILL_POINT_REWARD_OLD_PLAYER',
  ),
  // The empty list reports success without items: the sharer is still notified, and the follower
  // can still earn coins.
  [SHARE_TYPE.SHARE_HELP_WALK_DOG]: (_, sharer) => (addHint(sharer) ? { toSharer: [] } : REFUSAL.notNeeded),
  [SHARE_TYPE.SHARE_INVITE]: newcomer,
  [SHARE_TYPE.SHARE_EXCHANGE_CAT]: newcomer,
  // The sharer's own client ends the rescue.
  [SHARE_TYPE.SHARE_HELP_SAVE_PET]: () => ({ toSharer: [] }),
};
