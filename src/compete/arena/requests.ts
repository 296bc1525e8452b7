import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { showBuyDiamondTips, spendDiamonds } from '#market/orders/diamonds';
import { type AskOptions, GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal, ReplyOf } from '#net/Requests';
import { BattleMode } from '../battle/enums';
import type { Team } from '../team/wire';
import { arenaMgr } from './ArenaMgr';
import { type ChallengeList, type Ladder, NOT_ENOUGH } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The season, the player's place or the strength of their team may have changed. */
    UPDATE_ARENA_BASIC_INFO: void;
    /** Opens the ladder, or updates it. */
    SHOW_ARENA_MAIN_RANK: Ladder;
    /** Opens the list of opponents, or updates it. */
    SHOW_ARENA_SELECT_RANK: ChallengeList;
    HIDE_ARENA_SELECT_RANK: void;
    SHOW_ARENA_PK_SHOP: void;
    ARENA_PKSHOP_CLOSE_VIEW: void;
  }
}

export function queryArenaBasicInfo(): void {
  const store = (digest: ReplyOf<'pet_arena/get_digest'>) => {
    arenaMgr().arena_digest = digest;
    notify('UPDATE_ARENA_BASIC_INFO');
  };
  GameMessageMgr.ask('pet_arena/get_digest', {}, store, readQuietly);
}

export function queryMainRank(options?: AskOptions): void {
  const show = (ladder: Ladder) => {
    notify('SHOW_ARENA_MAIN_RANK', ladder);
    notify('PULL_RED_POINT_DATA', 'arena_day_reward');
  };
  GameMessageMgr.ask('pet_arena/query_user_rank_list', {}, show, { key: 'query_user_rank_list', ...options });
}

/** Claims the dog food that the player's place has earned. `emptied` runs once the player has seen it. */
export function claimDailyReward(emptied: Handler, hold: Hold): void {
  const claimed = ({ reward_list, reason }: ReplyOf<'pet_arena/get_arena_daily_reward'>) => {
    if (reward_list.length === 0) emptied.run();
    else notify('COMMON_GET_AWARD', { data: reward_list, callback: emptied });
    if (reason) showReason({ reason }, 'get_arena_daily_reward');
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal, 'get_arena_daily_reward');
    emptied.run();
  };
  GameMessageMgr.ask('pet_arena/get_arena_daily_reward', {}, claimed, { hold, onRefused, needReSend: true });
}

/** Asks for the opponents that the player can choose from; with `refresh`, for new ones. */
export function querySelectRank(refresh: boolean, options?: AskOptions): void {
  const show = (list: ChallengeList) => {
    const { free_cnt, pay_cnt } = list;
    arenaMgr().arena_challenge = { free_cnt, pay_cnt };
    notify('SHOW_ARENA_SELECT_RANK', list);
  };
  GameMessageMgr.ask('pet_arena/get_challenge_list', { refresh: refresh ? 1 : 0 }, show, {
    key: 'get_challenge_list',
    ...options,
  });
}

/** `pay_cnt` is the number of tickets bought before, on which the price depends. `done` runs before the tickets show. */
export function buyTickets(buy_cnt: number, pay_cnt: number, done: () => void): void {
  const arena = arenaMgr();
  const bought = ({ free_cnt, pay_cnt, reward_list }: ReplyOf<'pet_arena/buy_arena_ticket'>) => {
    arena.arena_challenge = { free_cnt, pay_cnt };
    done();
    const callback = Handler.once(arena, () => notify('ARENA_PKSHOP_CLOSE_VIEW'));
    notify('COMMON_GET_AWARD', { data: reward_list.slice(0, 1), callback });
  };
  const refused = (refusal: Refusal & { ret_code?: number }) => {
    showReason(refusal, 'buy_arena_ticket');
    if (refusal.ret_code === NOT_ENOUGH) showBuyDiamondTips();
  };
  spendDiamonds('pet_arena/buy_arena_ticket', { buy_cnt, pay_cnt }, bought, refused);
}

/** Opens the editor with the player's defence team, unless the page from which they asked for it has closed meanwhile. */
export function queryTeam(hold: Hold, page?: object): void {
  GameMessageMgr.ask(
    'pet_arena/query_team',
    {},
    ({ team_list, ...info }) =>
      notify('SHOW_SET_TEAM_VIEW', { ...info, defense_team_list: team_list, mode: BattleMode.NORMAL }),
    { hold, page },
  );
}

/** Saves the player's defence team. */
export function setTeam(team_list: Team[], saved: () => void, hold: Hold): void {
  const done = () => {
    queryArenaBasicInfo();
    saved();
  };
  GameMessageMgr.ask('pet_arena/set_team', { team_list }, done, { hold });
}

/** Asks for the player's strongest team, to attack or to defend. */
export function proposeTeam(use: (teams: Team[]) => void, options: AskOptions): void {
  GameMessageMgr.ask('pet_arena/auto_set_team', {}, ({ team_list }) => use(team_list), options);
}
