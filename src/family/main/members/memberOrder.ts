import { FamilyPost } from '../../enums';
import type { FamilyMemberInfo } from '../../wire';

/** The members as the list shows them: by post, the player before the other plain members, those by when they joined. */
export function memberOrder(members: readonly FamilyMemberInfo[], ownId: string): FamilyMemberInfo[] {
  const isOther = ({ post, player_id }: FamilyMemberInfo) => post >= FamilyPost.MEMBER && player_id !== ownId;
  return [...members].sort(
    (a, b) =>
      a.post - b.post ||
      Number(isOther(a)) - Number(isOther(b)) ||
      (isOther(a) && isOther(b) ? a.join_time - b.join_time : 0),
  );
}
