/*
 * Plays family battles through client requests against a test server whose clock is moved by hand.
 * Before each test, a new player with six dogs founds a family among neighbours, and the helpers
 * ask on that player's behalf. A battle is brought up to date when a request looks at it, so
 * several tests send a request just to have the rival's house built before they go on. Some tests
 * fight blow by blow; others set the dogs' hp to 0 in the world's state and let a later request
 * find the house beaten.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type {
  FamilyPkChoice,
  FamilyPkFamilyData,
  FamilyPkFightPet,
  FamilyPkMemberInfo,
  S2CFamilyBattleProgress,
  S2CFamilyPkAttack,
  S2CFamilyPkPreFight,
} from '#family/battle/wire';
import { FamilyPost, FamilyPkStatus as Status } from '#family/enums';
import { DAY, HOUR, SECOND } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { type TestGame, testConnection } from '#testing/testConnection';

// Tests begin on a Monday at 20:00, when rivals are chosen.
const TUESDAY = 5 * HOUR;
const CHARTER = {
  name: 'Kennel',
  announcement: '',
  join_condition: { star: 0, filter: 0 },
  contact_statement: '',
};
/**
 * Two dogs of each type: i = 0 and 3 give 1001, 1 and 4 give 1002, 2 and 5 give 1003.
 */
const TEAM = Array.from({ length: 6 }, (_, i) => ({ type: `100${1 + (i % 3)}`, evaluate: 9 }));

let game: TestGame;

beforeEach(async () => {
  game = await testConnection({ star: 120, coin: 1_000_000 }, { neighbours: true });
  giveDogs(game, ...TEAM);
  game.ask('family/create_family', CHARTER);
});

/**
 * Some tests drop the answer and ask only to bring the battle up to date.
 */
const status = () => (game.ask('family_pk/pk_status', {}) as { pk_status: Status }).pk_status;
const choices = () => (game.ask('family_pk/choose_list', {}) as FamilyPkChoice).choose_list;
const house = () =>
  (game.ask('family_pk/pk_member_list', {}) as { member_list: FamilyPkMemberInfo[] }).member_list;
/**
 * Flattens the house into its unbeaten packs, each with its owner's id. The order of the house is
 * kept, so the last entry is the lowest pack that still stands and can be fought next.
 */
const standing = () =>
  house().flatMap(({ player, pet_list }) =>
    Object.values(pet_list).flatMap((pet) => (pet.is_died ? [] : { player_id: player.player_id, ...pet })),
  );
const preFight = (player_id: string, type: string) =>
  game.ask('family_pk/pk_pre_fight', { player_id, type }) as S2CFamilyPkPreFight;
/**
 * The first dog with enough hp, or undefined. The player's own dogs need 20 by default; for the
 * other side storm passes 1, so that a dog counts until it is beaten.
 */
const rested = (dogs: FamilyPkFightPet[], least = 20) => dogs.find(({ hp }) => hp >= least);
const coins = () => game.player.coin;

/** Fights a kind of dogs until they or the player's own are beaten. Returns the last blow. */
function storm(player_id: string, type: string): S2CFamilyPkAttack | undefined {
  // A refused request brings no lists of dogs, so storm then throws instead of returning.
  let { self_pets, other_pets } = preFight(player_id, type);
  let blow: S2CFamilyPkAttack | undefined;
  for (;;) {
    const [own, other] = [rested(self_pets), rested(other_pets, 1)];
    // The result is undefined if one side had no fit dog from the start.
    if (!own || !other) return blow;
    blow = game.ask('family_pk/pk_attack', {
      user_pet_index: own.pet_index,
      player_id,
      player_pet_index: other.pet_index,
      pet_type: type,
    }) as S2CFamilyPkAttack;
    const { self_pet, other_pet } = blow;
    // Both dogs are replaced by their state after the blow. With the old hp, the loop would pick
    // the same pair again and not end.
    self_pets = self_pets.map((dog) => (dog.pet_index === self_pet.pet_index ? self_pet : dog));
    other_pets = other_pets.map((dog) => (dog.pet_index === other_pet.pet_index ? other_pet : dog));
  }
}

test('a week’s battles take their turns, whatever the clock skips', () => {
  // Hours since Monday at 20:00: 4 is Tuesday at 0:00, 26 is Tuesday at 22:00, 134 is Sunday at
  // 10:00, and 172 is the next Tuesday at 0:00.
  const hours = [0, 4, 26, 28, 52, 74, 76, 98, 100, 122, 124, 134, 146, 148, 172];
  let passed = 0;
  const seen = hours.map((hour) => {
    // The clock takes a distance, not a point in time: from 4 to 26 it skips 22 hours.
    game.skip((hour - passed) * HOUR);
    passed = hour;
    return Status[status()];
  });
  expect(seen).toEqual([
    'PREPARE',
    'BATTLE_FIGHTING_JOINED',
    'BATTLE_FIGHTING_JOINED_END',
    'PREPARE',
    'BATTLE_FIGHTING_JOINED',
    'BATTLE_FIGHTING_JOINED_END',
    'PREPARE',
    'PREPARE',
    'BATTLE_FIGHTING_JOINED',
    'BATTLE_FIGHTING_JOINED_END',
    'PEAK_PREPARE',
    'PEAK_BATTLE_FIGHTING',
    'PEAK_BATTLE_FIGHTING_END',
    'PREPARE',
    'BATTLE_FIGHTING_JOINED',
  ]);
});

test('only leaders choose a rival: one of those offered, once, and before the fighting', () => {
  const offered = choices();
  expect(offered).toHaveLength(3);
  // The last of the three. Without a choice the family would get the middle one, at index 3 >> 1 =
  // 1, so finding this one on Tuesday proves that the choice was kept.
  const wanted = offered[2]!.family_data.family_id;
  const bob = game.as('bob', { star: 60 });
  bob.request('family/join_family', { family_id: game.player.family_id });
  const choose = (family_id: string) => game.ask('family_pk/choose_family', { family_id });
  expect(bob.request('family_pk/choose_family', { family_id: wanted })).toHaveProperty('reason');
  // The own family exists but is not among the candidates; 999 stands for a family that was not
  // offered either.
  expect([choose(game.player.family_id), choose('999')]).toMatchObject([{ reason: /./ }, { reason: /./ }]);
  expect(choose(wanted)).toMatchObject({ choose_list: [{ status: 1, family_data: { family_id: wanted } }] });
  expect(choose(offered[0]!.family_data.family_id)).toHaveProperty('reason');
  game.skip(TUESDAY);
  expect(game.ask('family_pk/pk_rival_base', {})).toMatchObject({ family_data: { family_id: wanted } });
});

test('a rival that everybody leaves can be replaced before the fighting, and is still shown during it', () => {
  const founders = ['ann', 'bob'].map((name) => game.as(name, { star: 120, coin: 1_000_000 }));
  const ids = founders.map((founder) => {
    founder.request('family/create_family', { ...CHARTER, name: founder.player.user_id });
    return founder.player.family_id;
  });
  const choose = (family_id: string) => game.ask('family_pk/choose_family', { family_id });
  const dissolve = (i: number) => {
    const { user_id } = founders[i]!.player;
    founders[i]!.request('session/keep_alive', {});
    // The founder has to be the last member, so that leaving dissolves the family.
    for (const member of game.server!.state.world.families[Number(ids[i])]!.members)
      if (member.user_id !== user_id)
        founders[i]!.request('family/post_member', { player_id: member.user_id, post: FamilyPost.REMOVE });
    founders[i]!.request('family/leave_family', {});
  };
  const difficulties = () => choices().map(({ difficulty }) => difficulty);
  const hardest = Math.max(...difficulties());
  choose(ids[0]!);
  // Once a rival is chosen, the list holds that one alone. The hardest difficulty shows up again
  // when the full offer is back.
  expect(difficulties()).not.toContain(hardest);
  dissolve(0);
  expect(difficulties()).toContain(hardest);
  expect(choose(ids[1]!)).not.toHaveProperty('reason');
  game.skip(TUESDAY);
  // This request also builds the rival's house. A battle that has its floors outlives the rival's
  // family; without them, battleOf would drop the choice and begin against another family.
  expect(status()).toBe(Status.BATTLE_FIGHTING_JOINED);
  dissolve(1);
  expect(game.ask('family_pk/pk_rival_base', {})).toMatchObject({
    family_data: { family_id: ids[1], name: 'bob' },
  });
});

test('a family founded during the fighting waits for the next battle', () => {
  game.skip(TUESDAY);
  const ann = game.as('ann', { star: 60, coin: 1_000_000 });
  ann.request('family/create_family', CHARTER);
  expect(ann.request('family_pk/pk_status', {})).toEqual({ pk_status: Status.BATTLE_FIGHTING_NO_JOIN });
  // A family that doesn't take part has no battle, so the page of the house is refused.
  expect(ann.request('family_pk/pk_member_list', {})).toHaveProperty('reason');
});

test('whoever joins neighbours after their battle waits for the next one', () => {
  const [, , , family] = Object.values(game.server!.state.world.families);
  const state = () => {
    const base = game.ask('family_pk/family_base', {}) as { family_data: FamilyPkFamilyData };
    const { pk_status, pk_time } = base.family_data;
    // The product brings pk_time, which is in seconds, to the unit of the server's clock.
    return { status: Status[pk_status], isAhead: pk_time * SECOND > game.server!.time.now() };
  };
  // Tuesday at 23:00, an hour after the fighting ended.
  game.skip(TUESDAY + 22 * HOUR);
  game.ask('family/leave_family', {});
  game.ask('family/join_family', { family_id: family!.id });
  expect(state()).toEqual({ status: 'BATTLE_FIGHTING_NO_JOIN_END', isAhead: false });
  game.ask('family/leave_family', {});
  // Sunday at 23:00, when the peak battle is over too and the time shown belongs to something
  // still to come.
  game.skip(5 * DAY);
  game.ask('family/join_family', { family_id: family!.id });
  expect(state()).toEqual({ status: 'PEAK_BATTLE_NO_JOINING', isAhead: true });
});

test('a fight takes one ticket, pays for each dog and once for the last, and tires the player’s dogs', () => {
  game.skip(TUESDAY);
  // The house is listed from the top down, and the upper floor is refused while the ground floor
  // stands.
  const [upstairs, ground] = [house()[0]!, house().at(-1)!];
  const [type] = Object.keys(ground.pet_list);
  const player_id = ground.player.player_id;
  expect(preFight(upstairs.player.player_id, Object.keys(upstairs.pet_list)[0]!)).toHaveProperty('reason');
  const before = coins();
  const blow = storm(player_id, type!)!;
  expect(blow).toMatchObject({ success: true, conquer_type_num: 1 });
  expect(blow.big_reward_list).toHaveLength(1);
  // However many blows storm needs, the fight costs one ticket.
  expect({ tickets: game.player.bag[T.FAMILY_PK_TICKET], richer: coins() > before }).toEqual({
    tickets: 4,
    richer: true,
  });
  expect(preFight(player_id, type!)).toHaveProperty('reason');
  const { win_cnt, lose_cnt } = (
    game.ask('family_pk/pk_fight_result', { player_id, type: type! }) as {
      history: { win_cnt: number; lose_cnt: number };
    }
  ).history;
  expect(win_cnt + lose_cnt).toBeGreaterThan(0);

  const next = standing().at(-1)!;
  const refusal = () => 'reason' in preFight(next.player_id, next.type);
  const { dogs, bag } = game.player;
  // The fight is possible at first, so each refusal below comes from the one thing that was taken
  // away. That is why the dogs return before the tickets go.
  expect(refusal()).toBe(false);
  game.player.dogs = [];
  expect(refusal()).toBe(true);
  game.player.dogs = dogs;
  bag[T.FAMILY_PK_TICKET] = 0;
  expect(refusal()).toBe(true);
});

test('whoever wears a dog down shares in beating it, also without the last blow', () => {
  game.skip(TUESDAY);
  const { player_id, type } = standing().at(-1)!;
  const blows = ['ann', 'bob'].map((name) => {
    const friend = game.as(name, { star: 60 });
    friend.request('family/join_family', { family_id: game.player.family_id });
    giveDogs({ server: game.server, player: friend.player }, { type: '1001', evaluate: 9 });
    const fight = friend.request('family_pk/pk_pre_fight', { player_id, type }) as S2CFamilyPkPreFight;
    // Sets the outcome of each blow: ann's fails and merely wears the dog down, bob's then beats
    // the same dog.
    game.server!.random.chance = () => name === 'bob';
    return friend.request('family_pk/pk_attack', {
      user_pet_index: fight.self_pets[0]!.pet_index,
      player_id,
      player_pet_index: 0,
      pet_type: type,
    }) as S2CFamilyPkAttack;
  });
  expect(blows.map(({ success }) => success)).toEqual([false, true]);
  const coins = blows.map(({ reward_list }) => reward_list[0]!.amount);
  // Together the shares make up the dog's whole price. With an evaluate of 5, ann and bob would
  // split 300 coins.
  expect(coins[0]! + coins[1]!).toBe(60 * blows[0]!.other_pet.evaluate);
  expect(Math.min(...coins, ...blows.map(({ contribution }) => contribution))).toBeGreaterThan(0);
});

test('neighbours of the family beat half of the house during the day, without anybody else’s help', () => {
  game.ask('family/leave_family', {});
  const family = Object.values(game.server!.state.world.families)[1]!;
  game.ask('family/join_family', { family_id: family.id });
  game.skip(TUESDAY);
  const count = () => {
    const { max_num, cur_num } = game.ask('family_pk/query_pk_progress', {}) as never as Record<
      string,
      number
    >;
    return cur_num! / max_num!;
  };
  // Looks at 2:00, 11:00 and 20:00 on Tuesday. The neighbours aim at half of the house in 22
  // hours, so the share may grow but has to stay well below the whole.
  const shares = [1, 9, 9].map((hours) => {
    game.skip(hours * HOUR);
    return count();
  });
  expect(shares[0]).toBeLessThan(0.2);
  expect(shares[1]).toBeGreaterThan(shares[0]!);
  expect(shares[2]).toBeGreaterThanOrEqual(shares[1]!);
  expect(shares[2]).toBeLessThan(0.8);
});

test('a step of the progress is paid once: at once, or else with the letter after the battle', () => {
  game.skip(TUESDAY);
  // Has the battle stored and its floors built, which the next line reads directly.
  house();
  const { floors } = game.server!.state.world.family_battles[Number(game.player.family_id)]!;
  const beat = (share: number) =>
    game.server!.state.transact(() => {
      // Rounds up to whole packs: half of 5 packs are 3.
      const packs = floors.flatMap((floor) => floor.packs);
      for (const { dogs } of packs.slice(0, Math.ceil(packs.length * share)))
        for (const dog of dogs) dog.hp = 0;
    });
  beat(0.5);
  const before = coins();
  const claim = (reward_id: number) => game.ask('family_pk/get_pk_progress_reward', { reward_id });
  // Step 0 is reached and pays once. Asking again, or for step 3, which half a house doesn't
  // reach, brings no reward.
  expect([claim(0), claim(0), claim(3)]).toMatchObject([
    { reward_list: [{ amount: 500 }] },
    expect.not.objectContaining({ reward_list: expect.anything() }),
    expect.not.objectContaining({ reward_list: expect.anything() }),
  ]);
  expect(coins() - before).toBe(500);

  game.skip(22 * HOUR);
  const { result } = game.ask('family_pk/battle_result', {}) as {
    result: { reward_list: { amount: number }[] };
  };
  const { amount } = result.reward_list[0]!;
  expect(amount).toBeGreaterThan(1000);
  const { reward_progress } = game.ask('family_pk/query_pk_progress', {}) as S2CFamilyBattleProgress;
  // Step 0 was paid on request and step 1 with the letter, and both now count as paid. The last
  // two were not reached.
  expect(reward_progress.map(({ status }) => status)).toEqual([2, 2, 0, 0]);
  const coinsBefore = coins();
  const final = () => game.ask('family_pk/get_final_reward', { is_peak: 0 });
  // The second request finds the letter claimed and pays nothing.
  expect([final(), final()]).toMatchObject([{ reward_list: [{ amount }] }, { reward_list: [] }]);
  expect(coins() - coinsBefore).toBe(amount);
  expect(game.ask('family_pk/battle_result', {})).toEqual({});
});

test('of two families that storm each other, the one that beats more wins', () => {
  const bob = game.as('bob', { star: 120, coin: 1_000_000 });
  giveDogs({ server: game.server, player: bob.player }, ...TEAM);
  bob.request('family/create_family', { ...CHARTER, name: 'Rivals' });
  const [own, bobs] = [game.player.family_id, bob.player.family_id];
  game.ask('family_pk/choose_family', { family_id: bobs });
  bob.request('family_pk/choose_family', { family_id: own });
  game.skip(TUESDAY);
  // A battle is stored under the family that attacks, so this beats the house of its rival. With
  // left = 1, the first dog survives and one pack still stands.
  const beatAll = (family_id: string, left: number) => {
    const { floors } = game.server!.state.world.family_battles[Number(family_id)]!;
    const dogs = floors.flatMap(({ packs }) => packs.flatMap((pack) => pack.dogs));
    for (const [i, dog] of dogs.entries()) dog.hp = i === 0 ? left : 0;
  };
  // Both houses have to be built before their dogs can be beaten.
  house();
  bob.request('family_pk/pk_member_list', {});
  game.server!.state.transact(() => {
    beatAll(own, 1);
    beatAll(bobs, 0);
  });
  game.skip(22 * HOUR);
  expect([game.ask('family_pk/battle_result', {}), bob.request('family_pk/battle_result', {})]).toMatchObject(
    [{ result: { is_win: 0 } }, { result: { is_win: 1 } }],
  );
});

test('whoever is expelled in the last minutes gets their share, and nobody gets more for it', () => {
  const world = () => game.server!.state.world;
  const friends = ['ann', 'bob'].map((name) => game.as(name, { star: 120 }));
  const family = () => world().families[Number(game.player.family_id)]!;
  const join = () => {
    for (const friend of friends) friend.request('family/join_family', { family_id: game.player.family_id });
  };
  /** Everybody helps to beat the rivals. Then the leader expels the others. Returns how many members there were. */
  const beatAndExpel = () => {
    house();
    game.server!.state.transact(() => {
      const { floors } = world().family_battles[Number(game.player.family_id)]!;
      for (const { dogs } of floors.flatMap((floor) => floor.packs)) for (const dog of dogs) dog.hp = 0;
    });
    for (const friend of friends) {
      // Lets the player's record move to the current season before the contribution is set.
      // fighterOf starts a new record when the season differs and would drop the 9.
      friend.request('family_pk/query_pk_progress', {});
      friend.player.family_pk.contribution = 9;
    }
    const { members } = family();
    // The leader is in this list too, but stays: one member is expected to be left.
    for (const { user_id } of members)
      game.ask('family/post_member', { player_id: user_id, post: FamilyPost.REMOVE });
    expect(family().members).toHaveLength(1);
    return members.length;
  };
  const won = (name: string) =>
    [game, ...friends].map(({ player }) => player.season_results[name]?.reward_list[0]?.amount);

  join();
  const [{ family_data, reward_list }] = choices() as [FamilyPkChoice['choose_list'][0]];
  game.ask('family_pk/choose_family', { family_id: family_data.family_id });
  // Tuesday at 21:00, an hour before the end.
  game.skip(TUESDAY + 20 * HOUR);
  beatAndExpel();
  game.skip(HOUR);
  const steps = 5500;
  const [leader, ...others] = won('family_battle');
  // The friends have a contribution and get the full reward; the leader has none and gets half.
  // The steps come on top for everybody: a reward of 2000 would make 6500 for the leader and 7500
  // for each friend.
  expect({ leader, others }).toEqual({
    leader: reward_list[0]!.amount / 2 + steps,
    others: friends.map(() => reward_list[0]!.amount + steps),
  });

  // Sunday at 21:00, an hour before the peak battle ends. The friends were expelled on Tuesday and
  // have to join again.
  game.skip(4 * DAY + 23 * HOUR);
  join();
  const count = beatAndExpel();
  game.skip(HOUR);
  const { beaten } = world().family_battles[Number(game.player.family_id)]!;
  const [least, pool] = [200, 12_000 * beaten.length];
  // The pool is divided by the members before the expulsion, and contribution plays no part. Two
  // beaten rivals and five members would give 24,000 / 5 + 200 = 5000 each.
  expect(won('peak_family_battle')).toEqual(Array(3).fill(Math.floor(pool / count) + least));
});

test('a family doesn’t earn anything for a player who stays away', () => {
  const bob = game.as('bob', { star: 260 });
  bob.request('family/join_family', { family_id: Object.values(game.server!.state.world.families)[3]!.id });
  bob.leave();
  const won = () => {
    const { mails, season_results } = bob.player;
    // The number of mails and the season of each result, so that a new letter or a newer result
    // would show.
    return [mails.length, ...Object.entries(season_results).map(([name, { season }]) => [name, season])];
  };
  const pass = (days: number) => {
    for (let day = 0; day < days; day++) game.skip(DAY);
    return won();
  };
  const before = pass(7);
  // The first week did bring something; otherwise the comparison after two more weeks would prove
  // nothing.
  expect(before).not.toEqual([0]);
  expect(pass(14)).toEqual(before);
});

test('a result that nobody looks at goes out by mail', () => {
  const claimed = () => game.player.season_results.family_battle?.claimed;
  game.skip(2 * DAY);
  // Outside a family, the player gets no later battle whose result could take the place of
  // Tuesday's.
  game.ask('family/leave_family', {});
  expect(claimed()).toBe(0);
  game.skip(4 * DAY);
  expect(claimed()).toBe(1);
});

test('a peak battle leads from rival to rival, fills the pool, and ends when none is left', () => {
  game.skip(5 * DAY);
  // Looks at Saturday's battle while it runs, so that it has a result to report later.
  status();
  game.skip(15 * HOUR);
  expect(status()).toBe(Status.PEAK_BATTLE_FIGHTING);
  const rivals = () =>
    game.ask('family_peak_pk/rival_list', {}) as never as Record<string, { family_id: string }[]>;
  const first = rivals();
  // Six rivals to come and the current one make seven.
  expect([first.before_family_data!.length, first.after_family_data!.length]).toEqual([0, 6]);
  const beat = () =>
    game.server!.state.transact(() => {
      const { floors } = game.server!.state.world.family_battles[Number(game.player.family_id)]!;
      for (const { dogs } of floors.flatMap((floor) => floor.packs)) for (const dog of dogs) dog.hp = 0;
    });
  beat();
  const second = rivals();
  expect(second.before_family_data).toMatchObject([{ family_id: first.cur_family_data![0]!.family_id }]);
  expect(game.ask('family_peak_pk/reward_pool', {})).toMatchObject({ reward_list: [{ amount: 12_000 }, {}] });
  // Each request moves the battle on to the next house. Without it, the next round would beat the
  // same house again.
  for (let i = 0; i < 6; i++) {
    beat();
    status();
  }
  // It is still Sunday at 11:00: the battle ends early because no rival is left.
  expect(status()).toBe(Status.PEAK_BATTLE_FIGHTING_END);
  game.skip(12 * HOUR);
  // Saturday's letter comes first.
  expect(game.ask('family_pk/battle_result', {})).toMatchObject({ result: { is_peak: 0 } });
  // The letter of the peak battle shows up only after this one is claimed.
  game.ask('family_pk/get_final_reward', { is_peak: 0 });
  expect(game.ask('family_pk/battle_result', {})).toMatchObject({ result: { is_peak: 1, is_win: 1 } });
});

test.each(['nobody looks', 'a player fights once and loses'])(
  'in a peak battle, neighbours storm house after house by themselves, also if %s',
  (what) => {
    game.ask('family/leave_family', {});
    game.ask('family/join_family', { family_id: Object.values(game.server!.state.world.families)[1]!.id });
    game.skip(5 * DAY + 5 * HOUR);
    game.ask('family_pk/pk_mode', {});
    game.skip(10 * HOUR);
    if (what !== 'nobody looks') {
      // Makes the player's blow fail, so that the fight doesn't help the neighbours.
      game.server!.random.chance = () => false;
      const { player_id, type } = standing().at(-1)!;
      const args = { user_pet_index: preFight(player_id, type).self_pets[0]!.pet_index, player_pet_index: 0 };
      expect(game.ask('family_pk/pk_attack', { ...args, player_id, pet_type: type })).toMatchObject({
        success: false,
      });
    }
    game.skip(11 * HOUR);
    const { result } = game.ask('family_pk/battle_result', {}) as { result: { rival_name: string } };
    // The same rival is expected in both cases, so neither the missing requests nor the lost fight
    // may hold the neighbours up.
    expect(result).toMatchObject({ is_peak: 1, rival_name: '3' });
  },
);

test('families rank by area, each once, and a member sees their own', () => {
  const { list, me } = game.ask('rank/get_rank', {
    type: 'world_family_area_rank',
    begin: 0,
    end: 100,
  }) as never as { list: { id: string; area: number }[]; me: { id: string; rank: number } };
  // The player's family and its seven neighbours.
  expect(list).toHaveLength(8);
  // The second map makes a new array, so sorting it in place leaves the received order untouched.
  expect(list.map(({ area }) => area)).toEqual(list.map(({ area }) => area).sort((a, b) => b - a));
  // Ranks count from 0, so the rank is also the index in a list that begins at 0.
  expect(list[me.rank]!.id).toBe(me.id);
});
