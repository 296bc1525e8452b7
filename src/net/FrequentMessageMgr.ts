import { onPlayerChange } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { isNearTime } from '#util/isNearTime';

/** The kinds of requests that are throttled whatever their arguments. */
const KINDS = [
  'GET_STAR_TOURNAMENT_DIGEST_TIME',
  'GET_FAMILY_TOURNAMENT_DIGEST_TIME',
  'GET_WALKING_DOG_HINT_TIME',
  'REGISTER_WORLD_CHANNEL_TIME',
  'GET_NOVICE_TASK_TIME',
  'GET_DAILY_LOGIN_REWARD_TIME',
  'UPDATE_FAMILY_READ_INDEX_TIME',
] as const;

export type FrequentKind = (typeof KINDS)[number];
export type FrequentArgsKind = 'SYNC_PROP_ARGS' | 'SYNC_BASIC_ARGS';

const BLOCK_TIME = 1000;

/** Throttles requests that many callers can trigger. Stores when each was last sent, in server time; -1 is never. */
export const FrequentMessageMgr = {
  ...(Object.fromEntries(KINDS.map((kind) => [kind, -1])) as Record<FrequentKind, number>),
  frequent_args_map: new Map<FrequentArgsKind, Map<string, number>>(),
};

onPlayerChange(() => {
  for (const kind of KINDS) FrequentMessageMgr[kind] = -1;
  FrequentMessageMgr.frequent_args_map.clear();
});

/** Whether a request of this kind may be sent. A blocked attempt doesn't extend the block. */
export function frequent_request_precheck(kind: FrequentKind, block_time = BLOCK_TIME): boolean {
  const now = Now();
  if (isNearTime(now, FrequentMessageMgr[kind], block_time)) return false;
  FrequentMessageMgr[kind] = now;
  return true;
}

/** Like `frequent_request_precheck`, but per set of arguments. */
export function frequent_request_args_precheck(
  kind: FrequentArgsKind,
  args: unknown,
  block_time = BLOCK_TIME,
): boolean {
  const text = serialised(args);
  if (text === undefined) return true;
  const now = Now();
  const times = FrequentMessageMgr.frequent_args_map.get(kind) ?? new Map<string, number>();
  if (isNearTime(now, times.get(text) ?? -1, block_time)) return false;
  FrequentMessageMgr.frequent_args_map.set(kind, times.set(text, now));
  return true;
}

function serialised(args: unknown): string | undefined {
  try {
    return JSON.stringify(args);
  } catch {
    return undefined;
  }
}
