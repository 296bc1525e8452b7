/*
 * Keeps the treasure boxes that searches turn up and handles opening them. A new box goes to the
 * kept list while that has room, and to the left list otherwise. A kept box can be given a time at
 * which it opens, one box at a time, or be opened at once for the price that openingPrice asks.
 * Left boxes are opened or discarded all together.
 */
import type { BoxType } from '#activity/dogAdventure/enums';
import { BOXES, isOpening, openingMinutes, openingPrice } from '#activity/dogAdventure/rules';
import type { TreasureBox } from '#activity/dogAdventure/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { BOX_BUSY, BOX_GONE } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give, pay, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    treasure_boxes: {
      kept: TreasureBox[];
      /** Those that found no place. */
      left: TreasureBox[];
      last_id: number;
    };
  }
}

export const noBoxes = () => ({ kept: [], left: [], last_id: 0 });

const argsOf = ({ server }: Actor) => server.table('dog_adventure/args');
const nowOf = ({ server }: Actor) => toSeconds(server.time.now());

export function findBox({ player: { treasure_boxes: boxes } }: Actor, box_type: BoxType): void {
  // The counter goes up first, so ids start at 1, and both lists share it, so an id is not used
  // twice for a player. An expire_timestamp of 0 means that opening has not begun.
  const box = { box_id: ++boxes.last_id, box_type, expire_timestamp: 0 };
  (boxes.kept.length < BOXES ? boxes.kept : boxes.left).push(box);
}

function boxOf({ player }: Actor, box_id: unknown): TreasureBox {
  const box = player.treasure_boxes.kept.find((one) => one.box_id === whole(box_id));
  if (!box) throw new Refused(textReason(BOX_GONE));
  return box;
}

function contentsOf(actor: Actor, boxes: readonly TreasureBox[]): ItemAmount[] {
  // Box types count from 1 and the reward list from 0, so type 1 takes the first entry.
  const rewards = argsOf(actor).DOG_ADVENTURE_GIFT_REWARDS;
  return boxes.flatMap(({ box_type }) => rewardItems(actor.server, rewards[box_type - 1]!));
}

function payFor(actor: Actor, boxes: readonly TreasureBox[]): void {
  // A total of 0 skips the payment altogether.
  const amount = boxes.reduce((sum, box) => sum + openingPrice(argsOf(actor), box, nowOf(actor)), 0);
  if (amount > 0) pay(actor.server, actor.player, [{ type: T.DIAMOND_ITEM_TYPE, amount }]);
}

export const boxHandlers: Feature['handlers'] = {
  'dog_adventure/select_treasure_box': ({ box_id }, session) => {
    const box = boxOf(session, box_id);
    const now = nowOf(session);
    if (box.expire_timestamp > 0 || session.player.treasure_boxes.kept.some((one) => isOpening(one, now)))
      throw new Refused(textReason(BOX_BUSY));
    // Timestamps are in seconds: 30 minutes give now + 1800.
    box.expire_timestamp = now + 60 * openingMinutes(argsOf(session), box.box_type);
    return { box_id: box.box_id, expire_timestamp: box.expire_timestamp };
  },

  'dog_adventure/open_treasure_box': ({ box_id }, session) => {
    const box = boxOf(session, box_id);
    const { server, player } = session;
    // Payment comes before the box is removed, so if pay throws, the player still has the box.
    payFor(session, [box]);
    player.treasure_boxes.kept = player.treasure_boxes.kept.filter((one) => one !== box);
    return { box_id: box.box_id, reward_list: give(server, player, contentsOf(session, [box])) };
  },

  'dog_adventure/open_abandon_treasure_box': (_, session) => {
    const { server, player } = session;
    const { left } = player.treasure_boxes;
    if (left.length === 0) throw new Refused(textReason(BOX_GONE));
    payFor(session, left);
    // This assigns a new array and does not empty the old one, because the local left is still
    // needed for the contents on the next line.
    player.treasure_boxes.left = [];
    return { reward_list: give(server, player, contentsOf(session, left)) };
  },

  'dog_adventure/discard_abandon_treasure_box': (_, { player }) => {
    player.treasure_boxes.left = [];
    return {};
  },
};
