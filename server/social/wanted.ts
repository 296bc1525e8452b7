import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FRAGMENT_WANTED } from '#config/TextId';
import { whole } from '#server/check';
import { textReason } from '#server/refusals';
import type { SysTextMsgType } from '#social/model/enums';

const CLAWS_WANTED = { [T.CAT_CLAW]: 62100022, [T.DOG_CLAW]: 62100023, [T.PIG_CLAW]: 62100024 } as const;

/** What a player writes to a chat who asks for an item. It stays a text id, so that each reader sees their own language. */
export function wantedText(type: SysTextMsgType, item_id: unknown): string {
  if (type === 'lucky_bag')
    return textReason(CLAWS_WANTED[whole(item_id, T.CAT_CLAW, T.PIG_CLAW) as keyof typeof CLAWS_WANTED]);
  return textReason(FRAGMENT_WANTED, { val0: whole(item_id, T.PUZZLE_FRAG_1, T.PUZZLE_FRAG_9) % 10 });
}
