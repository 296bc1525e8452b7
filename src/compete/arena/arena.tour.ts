/*
 * Brings the game to the arena's pages one by one, so that the tour can stop at each of them. The
 * helpers build on one another: `start` prepares a player with a history, `ladder` enters the
 * arena from there, and `opponents` goes one page further. Each stop begins with its own new game,
 * so none depends on another. Fights are settled by direct requests to the server, without opening
 * a page.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { ArenaMainRankView } from './ArenaMainRankView';
import { ArenaMenuView } from './ArenaMenuView';
import { ArenaPKShopView } from './ArenaPKShopView';
import { ArenaRankResultView } from './ArenaRankResultView';
import { ArenaRecordListView } from './ArenaRecordListView';
import { ArenaSeedPlayerView } from './ArenaSeedPlayerView';
import { ArenaSelectRankView } from './ArenaSelectRankView';
import type { ArenaFight } from './wire';

/**
 * `i >> 1` halves the index, so the dogs are rated in pairs: 9, 9, 8, 8, 7, 7.
 */
const TEAM = [1, 2, 3, 5, 7, 9].map((kind, i) => ({ type: `100${kind}`, evaluate: 9 - (i >> 1) }));

/** A player who has fought a few times, in the middle of a season. */
async function start(): Promise<TourGame> {
  const game = await tourGame({ star: 200, diamond_cnt: 500 });
  giveDogs(game, ...TEAM);
  game.ask('pet_arena/query_user_rank_list', {});
  game.skip(DAY);
  for (let i = 0; i < 4; i++) fight(game);
  // Lets the fights age by five hours before a page shows them.
  game.skip(5 * HOUR);
  return game;
}

function fight(game: TourGame) {
  // `refresh` asks for new opponents, so a repeated call doesn't depend on the list drawn before.
  const { list } = game.ask('pet_arena/get_challenge_list', { refresh: 1 }) as {
    list: { player_id: string }[];
  };
  const player_id = list[0]!.player_id;
  // The challenge below must send back the team, hash and round from this reply, so the two
  // requests can't change places. The cast to `never` lets the values fit those arguments without
  // a declared type.
  const { team_list, team_hash, round_id } = game.ask('pet_arena/query_pre_challenge', {
    player_id,
  }) as never;
  return game.ask('pet_arena/challenge', { team_list, player_id, rank: 0, team_hash, round_id });
}

async function ladder(): Promise<{ game: TourGame; view: ArenaMainRankView }> {
  const game = await start();
  notify('SHOW_ARENA_ENTRY');
  const menu = await game.opened(ArenaMenuView);
  tap(menu.boxJinjichang);
  return { game, view: await game.opened(ArenaMainRankView) };
}

async function opponents() {
  const { game, view } = await ladder();
  tap(view.btnDone);
  return { game, view: await game.opened(ArenaSelectRankView) };
}

export default {
  'compete/arena/menu': async () => {
    const game = await start();
    notify('SHOW_ARENA_ENTRY');
    await game.opened(ArenaMenuView);
  },
  'compete/arena/ladder': async () => void (await ladder()),
  'compete/arena/opponents': async () => void (await opponents()),
  'compete/arena/records': async () => {
    const { game, view } = await ladder();
    tap(view.btnDeploy);
    await game.opened(ArenaRecordListView);
  },
  'compete/arena/seeds': async () => {
    const { game, view } = await ladder();
    tap(view.btnPlayer);
    await game.opened(ArenaSeedPlayerView);
  },
  'compete/arena/seeds/rules': async () => {
    const { game, view } = await ladder();
    tap(view.btnPlayer);
    const seeds = await game.opened(ArenaSeedPlayerView);
    tap(seeds.btnRule);
    // The rules lie inside the popup that is already open, so there is no new view to wait for,
    // only time to let pass.
    await game.advance(300);
  },
  'compete/arena/tickets': async () => {
    const { game, view } = await opponents();
    tap(view.btn_Add);
    await game.opened(ArenaPKShopView);
  },
  'compete/arena/won': () => result(true),
  'compete/arena/lost': () => result(false),
} satisfies TourStops;

async function result(isWon: boolean): Promise<void> {
  const game = await start();
  // The fight is real, but who won it is not left to chance: the fields below overwrite its
  // outcome.
  const fought = fight(game) as never as ArenaFight;
  // Whoever loses keeps their place.
  const lost = { winner_player_id: fought.defense_player_info.player_id, post_rank: fought.prev_rank };
  const won = { winner_player_id: game.player.user_id };
  // The chosen outcome is spread last so that it replaces the fight's own fields.
  notify('SHOW_RANK_RESULT', { result: { ...fought, ...(isWon ? won : lost) } });
  await game.opened(ArenaRankResultView);
}
