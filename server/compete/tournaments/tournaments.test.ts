/*
 * Plays the star and family tournaments on a game clock that the tests move, sending requests as
 * players and comparing replies, coins, mails and stored state. Each test gets a new game, one
 * hour into a week, with bob as its first player. Most then act while a tournament runs, jump past
 * its end with skipTo, and send a request to see what was paid. Times within a test have to rise,
 * because a jump is the difference from the current time.
 */
import { beforeEach, expect, test } from 'vitest';
import { LeaderHint, FamilyTournamentStatus as Status } from '#compete/tournaments/enums';
import type {
  FamilyDigest,
  FamilyTargetGift,
  StarCompetitorList,
  TaskDoneReply,
} from '#compete/tournaments/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DAY, HOUR, startOfWeek, WEEK, weekOf } from '#server/time/days';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testConnection } from '#testing/testConnection';
import { familiesOf } from '../../family/families';

/**
 * Offsets from the start of Monday, so THURSDAY - HOUR still lies on Wednesday.
 */
const [THURSDAY, SUNDAY] = [3 * DAY, 6 * DAY];

let game: TestGame;
let bob: TestPlayer;
let monday: number;

beforeEach(async () => {
  game = await testConnection({}, { neighbours: true, seed: 1 });
  // The next week's Monday lies ahead of whatever moment the game starts at, so the first jump
  // goes forward and the week is played from its beginning.
  monday = startOfWeek(weekOf(game.server!.time.now())) + WEEK;
  // skipTo is a constant declared further down, which works because this hook runs only after the
  // module has loaded.
  skipTo(HOUR);
  bob = game.as('bob', { star: 200, diamond_cnt: 25, coin: 1000 });
});

/** Moves to a time after the Monday on which the first star tournament begins. */
const skipTo = (time: number) => game.skip(monday + time - game.server!.time.now());

/**
 * Names the tournaments whose digest isn't refused at the moment. It sends real requests as bob,
 * so calling it also sets off whatever his requests do.
 */
const open = () =>
  (['star_tournament/get_competitor_digest', 'family_tournament/get_digest'] as const)
    .filter((name) => !('reason' in bob.request(name, {})))
    .map((name) => name.split('/')[0]);

/** Gives bob stars, which the end of his next request finds. */
function gain(stars: number): void {
  bob.player.star += stars;
}

const starList = () => bob.request('star_tournament/get_competitor_list', {}) as StarCompetitorList;
const digest = () => bob.request('family_tournament/get_digest', {}) as FamilyDigest;

test('new stars count in the star tournament, and its rewards are paid once', () => {
  // The places show what they bring before anybody has a star.
  const [first] = starList().competitor_list;
  expect([first!.rank_data.number, first!.reward_id > 0]).toEqual([0, true]);
  gain(35);
  // The end of this request finds the 35 stars, so the list fetched next already counts them.
  bob.request('star_tournament/get_competitor_digest', {});
  const { cur_num, max_num, target_reward_state, tournament_reward_state, competitor_list } = starList();
  const place = competitor_list.findIndex(({ meta_data }) => meta_data.player_id === 'bob');
  expect({ cur_num, max_num, target_reward_state, tournament_reward_state, place }).toEqual({
    cur_num: 35,
    max_num: 30,
    target_reward_state: CLAIM_STATE.READY,
    tournament_reward_state: CLAIM_STATE.NOT_REACHED,
    place: 0,
  });
  const before = bob.player.coin;
  // The second claim must add nothing, or the difference would exceed 8000.
  for (const _ of [1, 2]) bob.request('star_tournament/get_target_reward', {});
  expect(bob.player.coin - before).toBe(8000);
  expect(bob.request('star_tournament/get_final_reward', {})).toHaveProperty('reason');

  // Two hours before Thursday the star tournament is over and the pause has begun, so the final
  // reward that was refused above can now be claimed.
  skipTo(THURSDAY - 2 * HOUR);
  expect(starList()).toMatchObject({ count_down: 0, tournament_reward_state: CLAIM_STATE.READY });
  for (const _ of [1, 2]) bob.request('star_tournament/get_final_reward', {});
  // The balance in before was read ahead of the target reward, which explains 8000 of the
  // difference; only a surplus shows that the final reward was paid.
  expect(bob.player.coin - before).toBeGreaterThan(8000);
  const paid = bob.player.coin;
  skipTo(SUNDAY);
  // With the result claimed, the family tournament has its turn, and no mail pays the same reward
  // again.
  expect({ state: open(), coins: bob.player.coin - paid, mails: bob.player.mails }).toEqual({
    state: ['family_tournament'],
    coins: 0,
    mails: [],
  });
});

test('the tournaments take turns, and an unclaimed result keeps its own for a day more', () => {
  gain(5);
  bob.request('star_tournament/get_competitor_digest', {});
  // The star result stays unclaimed, so it waits from Thursday - 2 hours through the pause of 2
  // hours and one more day, until Friday begins. Hence 23 hours into Thursday still shows the star
  // tournament, and 25 hours the family one.
  const shown = [
    HOUR,
    THURSDAY - HOUR,
    THURSDAY + HOUR,
    THURSDAY + 23 * HOUR,
    THURSDAY + 25 * HOUR,
    WEEK,
  ].map((time) => {
    skipTo(time);
    return open();
  });
  const [star, family] = [['star_tournament'], ['family_tournament']];
  expect(shown).toEqual([star, star, star, star, family, star]);
  // The unclaimed result brings one mail, although requests keep coming after its time has run
  // out.
  expect(bob.player.mails).toHaveLength(1);
});

test('a task counts what requests bring, and pays once; instant finishes cost what was shown', () => {
  skipTo(THURSDAY + HOUR);
  expect(digest().status).toBe(Status.NO_FAMILY);
  const { id } = familiesOf(game.server!)[3]!;
  bob.request('family/join_family', { family_id: id });
  expect(digest()).toMatchObject({ status: Status.TAKES_PART, hint_status: LeaderHint.DIVISION });
  // Fetching the competitors clears the hint, which is DIVISION before and NONE after.
  bob.request('family_tournament/get_competitor_list', {});
  const [task] = digest().task_info_list;
  expect(digest().hint_status).toBe(LeaderHint.NONE);

  const finish = (task_id: number) => bob.request('family_tournament/done_task', { task_id });
  expect(finish(task!.task_id)).toHaveProperty('reason');
  // Threshold and score are read from the task's own row, so the test holds whichever task was
  // handed out.
  const row = game.server!.table('tournament/family_tournament_task')[task!.task_id]!;
  bob.player.family_task.progress = row.iThreshold;
  const done = finish(task!.task_id) as TaskDoneReply;
  expect(done).toMatchObject({ day_finish_cnt: 1, finish_cnt: 1, give_up_cnt: 0 });
  expect(finish(task!.task_id)).toHaveProperty('reason');
  expect(bob.player.season_points.family_tournament?.points).toBe(row.iTaskScore);

  const instant = (give_up_cnt: number) => {
    // Read anew for each call, because a finish can put another task in place of the last one.
    const task_id = bob.player.family_task.id;
    return bob.request('family_tournament/immediate_do_task', { task_id, give_up_cnt });
  };
  // The count passed must match the instant finishes so far. The first 0 is free, and the second
  // is refused because the count has moved on. Counts 1 and 2 cost 10 diamonds each, from 25 to 15
  // to 5, and the last is refused with 5 left.
  const results = [0, 0, 1, 2, 3].map((count) =>
    'reason' in instant(count) ? 'refused' : bob.player.diamond_cnt,
  );
  expect(results).toEqual([25, 'refused', 15, 5, 'refused']);
});

test('the end of a family tournament changes prosperity and pays everybody who has contributed, once', () => {
  skipTo(THURSDAY + HOUR);
  // Bob joins a different family below, so the change in this one's prosperity doesn't hang on his
  // own contribution.
  const family = familiesOf(game.server!)[0]!;
  bob.player.star = 300;
  bob.request('family/join_family', { family_id: familiesOf(game.server!)[4]!.id });
  digest();
  bob.request('family_tournament/immediate_do_task', { task_id: bob.player.family_task.id, give_up_cnt: 0 });
  // Copied before the end, since the family object itself is updated.
  const { prosperity } = family;
  skipTo(SUNDAY + 22 * HOUR);
  expect(digest()).toMatchObject({ status: Status.TOOK_PART, end_time: -1, task_info_list: [] });
  expect(family.prosperity).not.toBe(prosperity);
  const { result } = bob.request('family_tournament/get_result', {}) as { result?: object };
  expect(result).toMatchObject({ member_info_list: { length: 3 } });
  const coins = bob.player.coin;
  // Only the first claim carries a reward_list; after it the result is gone too, as the empty
  // reply at the end shows.
  const claims = [1, 2].map(() => 'reward_list' in bob.request('family_tournament/get_reward', {}));
  expect(claims).toEqual([true, false]);
  expect(bob.player.coin).toBeGreaterThan(coins);
  expect(bob.request('family_tournament/get_result', {})).toEqual({});
});

test('whoever leaves after a task is rewarded by that family, or by the one that they have joined since', () => {
  skipTo(THURSDAY + HOUR);
  const [first, second] = familiesOf(game.server!).slice(4);
  const ann = game.as('ann', { star: 200, diamond_cnt: 25 });
  for (const player of [bob, ann]) {
    player.request('family/join_family', { family_id: first!.id });
    player.request('family_tournament/get_digest', {});
    const task_id = player.player.family_task.id;
    player.request('family_tournament/immediate_do_task', { task_id, give_up_cnt: 0 });
    player.request('family/leave_family', {});
  }
  ann.request('family/join_family', { family_id: second!.id });
  skipTo(SUNDAY + 22 * HOUR);
  // Only bob sends a request after the end, yet ann's letter is expected as well.
  bob.request('family_tournament/get_digest', {});
  const { list } = game.server!.state.world.family_tournament_final;
  // Positions count from 0, and a letter's tournament_rank is compared with them directly.
  const placeOf = (id: string) => list.findIndex(({ meta_data }) => meta_data.id === id);
  const places = [bob, ann].map(({ player }) => player.family_letter?.tournament_rank);
  expect(places).toEqual([placeOf(first!.id), placeOf(second!.id)]);
  // toMatchObject also compares the length of arrays, so this asks for exactly two rewards,
  // whatever they hold.
  expect(bob.request('family_tournament/get_reward', {})).toMatchObject({ reward_list: [{}, {}] });
  // A mail lists each item once, also for several gifts.
  const gifts = bob.player.mails.map(({ reward_list = [] }) => reward_list.map(({ type }) => type));
  expect(gifts).toContainEqual([T.COIN, T.DOG_FOOD]);
});

test('whoever joins before the end gets a family’s gifts once they have finished a task, claimed or not', () => {
  // Half an hour before the family tournament ends.
  skipTo(SUNDAY + 21.5 * HOUR);
  const [ann, eve] = [game.as('ann', { star: 200 }), game.as('eve', { star: 200 })];
  const family_id = familiesOf(game.server!)[3]!.id;
  for (const player of [bob, ann, eve]) {
    player.request('family/join_family', { family_id });
    player.request('family_tournament/get_digest', {});
    const gift = player.request('family_tournament/get_target_progress', {}) as FamilyTargetGift;
    // The family's total has reached the mark, but the gift stays NOT_REACHED for members who
    // haven't finished a task of their own.
    expect([gift.cur_num >= gift.max_num, gift.target_reward_state]).toEqual([true, CLAIM_STATE.NOT_REACHED]);
    expect(player.request('family_tournament/get_target_reward', {})).toHaveProperty('reason');
  }
  // Bob and eve now have a finished task that is unclaimed, while ann has none.
  for (const { player } of [bob, eve]) player.family_task.progress = 1_000_000;
  // Who leaves can no longer claim a task, so it doesn't count.
  eve.request('family/leave_family', {});
  skipTo(SUNDAY + 22 * HOUR);
  const rewards = [bob, ann, eve].map((player) => {
    player.request('family_tournament/get_digest', {});
    return { letter: player.player.family_letter !== null, mails: player.player.mails.length > 0 };
  });
  expect(rewards).toEqual([
    { letter: true, mails: true },
    { letter: false, mails: false },
    { letter: false, mails: false },
  ]);
});

test('whoever joins the best family after the end gets none of its gifts', () => {
  skipTo(THURSDAY + HOUR);
  bob.request('family_tournament/get_digest', {});
  skipTo(SUNDAY + 22.5 * HOUR);
  bob.request('family_tournament/get_digest', {});
  const [best] = game.server!.state.world.family_tournament_final.list;
  bob.request('family/join_family', { family_id: best!.meta_data.id });
  // Makes sure that he really joined, so that the refusal below can't come from having no family.
  expect(bob.player.family_id).toBe(best!.meta_data.id);
  expect(bob.request('family_tournament/get_target_progress', {})).toMatchObject({
    target_reward_state: CLAIM_STATE.NOT_REACHED,
  });
  expect(bob.request('family_tournament/get_target_reward', {})).toHaveProperty('reason');
});

test('a family that is founded on the last day waits for the next tournament', () => {
  skipTo(SUNDAY + HOUR);
  bob.player.coin = 200_000;
  const join_condition = { star: 0, filter: 0 };
  bob.request('family/create_family', {
    name: 'Late',
    announcement: '',
    join_condition,
    contact_statement: '',
  });
  // The new family is left out while the tournament runs and after its end, and takes part from
  // the following Thursday on.
  const states = [SUNDAY + 2 * HOUR, SUNDAY + 22 * HOUR, THURSDAY + WEEK].map((time) => {
    skipTo(time);
    return digest().status;
  });
  expect(states).toEqual([Status.NOT_JOINED, Status.MISSED, Status.TAKES_PART]);
});
