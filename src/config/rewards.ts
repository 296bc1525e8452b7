import { GameLogger } from '#log/GameLogger';
import { getGeneralConfig } from './getGeneralConfig';
import { getItemConfig, getItemIcon } from './items';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'reward/reward': Rows<RewardRow>;
    'reward/content': Rows<readonly RewardContent[]>;
  }
}

export interface RewardRow {
  /** What the player sees: icons with amounts, `icon:amount,icon:amount`. */
  cShow: string;
  /** What the player gets: a key of the reward contents. */
  cReward: string;
}

export interface RewardContent {
  /** The item's name. */
  cItem: string;
  cNum: number;
  cAttr?: unknown;
}

export interface RewardItem {
  type: number;
  amount: number;
  icon: string;
  attr?: unknown;
}

/** The item type used for unknown items. */
const COIN = 10001;

export function getRewardConfig(): Rows<RewardRow> {
  return getGeneralConfig('reward/reward') ?? {};
}

export function getRewardById(id: string | number): RewardRow | undefined {
  return getRewardConfig()[id];
}

export function getRewardContentConfig(): Rows<readonly RewardContent[]> {
  return getGeneralConfig('reward/content') ?? {};
}

/** Returns the items in a reward. */
export function getRewardContentByRewardId(reward_id: string | number): RewardItem[] {
  return contentOf(reward_id).map(({ cItem, cNum, cAttr }) => {
    const type = typeOf(cItem);
    return { type, amount: cNum, icon: getItemIcon(type), ...(cAttr === undefined ? {} : { attr: cAttr }) };
  });
}

/** The type of a reward's n-th item, from 0; undefined when it has fewer. */
export function getRewardItemId(reward_id: string | number, n: number): number | undefined {
  const item = contentOf(reward_id)[n];
  return item && typeOf(item.cItem);
}

/** The icons and amounts that a reward shows; undefined when there is no such reward. */
export function getRewardShowById(iId: string | number): { icon: string; amount: string }[] | undefined {
  const row = getRewardById(iId);
  return row && showOf(row).map(([icon, amount]) => ({ icon, amount }));
}

export function getRewardShowByRewardId(reward_id: string | number): { skin: string; text: string }[] {
  const row = getRewardById(reward_id);
  return row ? showOf(row).map(([skin, text]) => ({ skin, text })) : [];
}

/** Icons and amounts of items; round thousands above ten are shortened. */
export function getRewardShowByItemList(
  reward_list: readonly { type: number; amount: number }[],
): { icon: string; amount: string }[] {
  return reward_list.map(({ type, amount }) => ({
    icon: getItemConfig()[type]?.cIcon ?? '',
    amount: amount > 10000 && amount % 1000 === 0 ? `${amount / 1000}K` : String(amount),
  }));
}

function contentOf(reward_id: string | number): readonly RewardContent[] {
  return getRewardContentConfig()[getRewardById(reward_id)?.cReward ?? ''] ?? [];
}

function typeOf(cItem: string): number {
  const type = getGeneralConfig('item/item_name')?.[cItem];
  if (type === undefined) GameLogger.LogError(`use invalid item name in reward config :${cItem}`);
  return type ?? COIN;
}

function showOf({ cShow }: RewardRow): [image: string, amount: string][] {
  if (!cShow) return [];
  return cShow.split(',').map((pair) => {
    const [image = '', amount = ''] = pair.split(':');
    return [image, amount];
  });
}
