/*
 * Keeps a player's marbles in numbered cells and merges equal ones. `addMarble` puts a marble into
 * the lowest free cell, then merges for as long as the latest result completes another three. Each
 * marble id that is new to the handbook opens a further cell, up to the size of the grid.
 * `requireCell` changes nothing, so callers can use it to refuse a request before they take
 * payment.
 */
import { cellsWith, type MarbleRow, TOP_LEVEL, TRIPLE } from '#activity/marbles/rules';
import { type Arrival, BAG_FULL, type MarbleBag, type Merge } from '#activity/marbles/wire';
import type { Rows } from '#config/Tables';
import { MARBLES_FULL } from '#config/TextId';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';

declare module '#server/State' {
  interface PlayerState {
    /**
     * Marble ids by cell number. An empty cell has no entry.
     */
    marble_bag: Record<string, number>;
    /** Every marble that the player has ever had. */
    marble_handbook: number[];
  }
}

/** The cells that are open from the start. Each entry of the handbook opens one more. */
const OPEN_CELLS = 12;

export const handbookOf = (server: GameServer): Rows<MarbleRow> => server.table('marbles_handbook/handbook');

/**
 * The stars are summed over the handbook, not the bag, so marbles that were sold or merged still
 * count once per kind.
 */
export function bagRecord({ server, player }: Actor): MarbleBag {
  const handbook = handbookOf(server);
  const cells = Array.from({ length: bagSize(server) }, (_, i) => i);
  return {
    bag_items: { ...player.marble_bag },
    lock_indexs: cells.slice(OPEN_CELLS + player.marble_handbook.length),
    handbook_cnt: player.marble_handbook.length,
    star_cnt: player.marble_handbook.reduce((sum, id) => sum + handbook[id]!.iStar, 0),
  };
}

function bagSize(server: GameServer): number {
  const { MARBLES_BAG_COLUMN, MARBLES_BAG_ROW } = server.table('marbles_handbook/args');
  return MARBLES_BAG_COLUMN * MARBLES_BAG_ROW;
}

/** The lowest free cell. Refuses the request if there is none. */
export function requireCell({ server, player }: Actor): number {
  // With 3 handbook entries, cells 0 to 14 are open, unless the grid is smaller.
  const open = Math.min(bagSize(server), OPEN_CELLS + player.marble_handbook.length);
  const cell = Array.from({ length: open }, (_, i) => i).find((i) => !player.marble_bag[i]);
  if (cell === undefined) throw new Refused(textReason(MARBLES_FULL), { ret_code: BAG_FULL });
  return cell;
}

/** Puts a marble into the bag. Three equal ones become one of the next level, again and again. */
export function addMarble(actor: Actor, id: number): Pick<Arrival, 'cell' | 'merges' | 'new_marbles'> {
  const { marble_bag: bag, marble_handbook } = actor.player;
  // `put` only appends to the handbook, so whatever lies beyond this length afterwards is new,
  // including marbles made by merging.
  const known = marble_handbook.length;
  const cell = put(actor, id);
  const merges: Merge[] = [];
  // Each merge's result is checked next. With two marbles of level 1 and two of level 2 of the
  // same donut, a third of level 1 gives two merges and ends in one of level 3.
  for (let merge = mergeOf(actor, id); merge; merge = mergeOf(actor, merge.marble_id)) merges.push(merge);
  return { cell, merges, new_marbles: marble_handbook.slice(known) };

  function mergeOf({ server, player }: Actor, marble: number): Merge | undefined {
    const { cItem, iLevel } = handbookOf(server)[marble]!;
    const cells = cellsWith(bag, marble);
    const next = server.table('marbles_handbook/compound_info')[cItem]?.[iLevel + 1];
    if (cells.length < TRIPLE || iLevel >= TOP_LEVEL || !next) return undefined;
    // The merged cells are emptied before the result is put down, so it finds room even in a full
    // bag.
    for (const one of cells) delete bag[one];
    const { iMarbleID: marble_id } = next;
    const reward = handbookOf(server)[marble_id]!.iCompoundReward;
    return {
      cells,
      cell: put(actor, marble_id),
      marble_id,
      reward_list: reward ? give(server, player, reward) : [],
    };
  }
}

/**
 * A new handbook entry is added after the cell is chosen, so the cell it opens helps only the next
 * marble.
 */
function put(actor: Actor, id: number): number {
  const { marble_bag, marble_handbook } = actor.player;
  const cell = requireCell(actor);
  marble_bag[cell] = id;
  if (!marble_handbook.includes(id)) marble_handbook.push(id);
  return cell;
}
