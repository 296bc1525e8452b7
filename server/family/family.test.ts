/*
 * Plays the family features through the requests that clients send, and checks the answers, the
 * pushes and the server's state. Each test starts from a new game, founds its family with
 * foundFamily where it needs one, and moves time on with game.skip instead of waiting. Tests with
 * neighbours start a second game of their own, as the default one is started without that option.
 */
import { beforeEach, expect, test } from 'vitest';
import { FamilyPost, FamilyRet, WelfareStatus } from '#family/enums';
import type { FamilyApplicantInfo, FamilyDraft, FamilyInvitation, FamilyWelfare } from '#family/wire';
import { SocialMessageType as Type } from '#social/model/enums';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testConnection } from '#testing/testConnection';
import { neighboursOf } from '../neighbours';
import { addPoints } from '../neighbours/rivals';
import { memoryStorage, type Stored } from '../storage';
import { DAY, HOUR, MINUTE, WEEK } from '../time/days';
import { familiesOf, familyNamed } from './families';

let game: TestGame;
const OPEN = { star: 0, filter: 0 };
const CHARTER = { name: 'Kennel', announcement: 'Hi', join_condition: OPEN, contact_statement: '' };

// A new game for each test keeps families, coins and the clock of one test out of the next.
beforeEach(async () => {
  game = await testConnection({ star: 60, coin: 1_000_000 });
});

/**
 * Asking for the same name again gives the same player, which some tests rely on.
 */
const guest = (name: string, star = 60) => game.as(name, { star });

/** Founds a family led by Ann, which the named players join. */
function foundFamily(...names: string[]): { ann: TestPlayer; id: string; members: TestPlayer[] } {
  // Ann gets enough coins to pay for founding. The others become members at once, because CHARTER
  // has a filter of 0; a test that needs applications changes the filter afterwards.
  const ann = game.as('ann', { star: 60, coin: 1_000_000 });
  ann.request('family/create_family', CHARTER);
  const id = ann.player.family_id;
  const members = names.map((name) => guest(name));
  for (const member of members) member.request('family/join_family', { family_id: id });
  return { ann, id, members };
}

/**
 * Maps each member's id to their post. A family that everybody has left gives an empty object, as
 * familyNamed doesn't return it.
 */
const membersOf = (id: string) =>
  Object.fromEntries(
    familyNamed(game.server!, id)?.members.map(({ user_id, post }) => [user_id, post]) ?? [],
  );

test('an application tells how the applicant did in last week’s peak battle', () => {
  const { ann } = foundFamily('bob');
  // From here on joining only files an application, so Cleo and Dan become candidates, while Bob
  // is already a member.
  ann.request('family/change_family', { join_condition: { star: 0, filter: 1 } });
  const { server } = game;
  for (const [name, points] of [
    ['ann', 9],
    ['bob', 3],
    ['cleo', 5],
  ] as const)
    addPoints(server!, guest(name).player, 'peak_family_battle', points);
  for (const name of ['cleo', 'dan'])
    guest(name).request('family/join_family', { family_id: ann.player.family_id });
  const { candidates } = ann.request('family/get_candidates', {}) as { candidates: FamilyApplicantInfo[] };
  // With 9, 5 and 3 points, Cleo comes second of three, which gives 2 / 3. Dan has no points and
  // so no rank.
  expect(candidates.map((one) => one.last_week_user_family_rank)).toEqual([2 / 3, undefined]);
});

test.each(['lost with a damaged save', 'removed from the save by hand'])(
  'a family goes on without a leader who was %s',
  async (how) => {
    const stored: Stored = { journal: [] };
    const storage = memoryStorage(stored);
    game = await testConnection({}, { storage });
    // Ann leaves traces before she disappears: a chat message and a gift. Both still name her when
    // Bob asks for them later.
    const { ann, id } = foundFamily('bob');
    ann.request('family/send_family_msg', { msg_type: Type.TEXT, msg_meta: { text: 'Hi' } });
    ann.player.diamond_cnt = 100;
    ann.request('family/buy_gifts', { count: 1 });
    game.stopServer();
    // The save is changed while the server is stopped, so that the next start has to cope with it.
    // One way adds a coin value that isn't a number to the journal, the other cuts Ann out of the
    // snapshot.
    if (how.startsWith('lost'))
      storage.append(JSON.stringify({ changes: [{ userId: 'ann', field: 'coin', value: 'damaged' }] }));
    else {
      const save = JSON.parse(stored.snapshot!);
      delete save.players.ann;
      stored.snapshot = JSON.stringify(save);
    }
    game.startServer();
    // Bob is the only one left and must have moved up to leader, and the requests below must work
    // although Ann's record is gone.
    expect(membersOf(id)).toEqual({ bob: FamilyPost.LEADER });
    const bob = game.as('bob');
    for (const name of ['family/player_family', 'family/gift_data'] as const)
      expect(bob.request(name, {})).not.toHaveProperty('reason');
    expect(bob.request('family/get_family_msg', { index: -1, len: 50 })).not.toHaveProperty('reason');
  },
);

test('the neighbours’ families are founded once, also in a world saved before', async () => {
  game = await testConnection({}, { neighbours: true });
  const check = () => {
    const server = game.server!;
    const families = familiesOf(server);
    // The sizes are fixed, so a second founding would show up as a longer list.
    expect(families.map(({ members }) => members.length)).toEqual([8, 6, 5, 5, 5, 4, 3]);
    for (const { id, members } of families) {
      expect(members.map(({ post }) => post).filter((post) => post === FamilyPost.LEADER)).toHaveLength(1);
      for (const { user_id } of members) expect(server.state.player(user_id)!.family_id).toBe(id);
    }
    // Some neighbours with enough stars must stay without a family, so that they can join those of
    // players.
    const free = neighboursOf(server).filter(({ star, family_id }) => star >= 42 && !family_id);
    expect(free).toHaveLength(7);
  };
  check();
  // Puts the world back to a state before the families were founded: no families or chats, no
  // finished step of that name, and no neighbour who belongs to one.
  const { world } = game.server!.state;
  Object.assign(world, { families: {}, last_family_id: 1000, family_chats: {} });
  world.neighbour_steps = world.neighbour_steps.filter((step) => step !== 'families');
  for (const one of neighboursOf(game.server!)) one.family_id = '';
  // The first restart has to found the families, and the second must leave them as they are.
  for (let restarts = 0; restarts < 2; restarts++) {
    game.stopServer();
    game.startServer();
    check();
  }
});

test('founding takes the coins once, and only from a player without a family who can afford it', () => {
  const { player } = game;
  // Founding costs 200,000 here, as 250,000 coins become 50,000. That pays for one family but not
  // for a second.
  player.coin = 250_000;
  const create = (changes: object = {}) => game.ask('family/create_family', { ...CHARTER, ...changes });
  // Both bad charters must cost nothing: a name of ten characters is refused with a reason, and
  // negative stars end in a lost answer.
  expect(create({ name: '九个字的名字太长了啊' })).toHaveProperty('reason');
  expect(create({ join_condition: { star: -1, filter: 0 } })).toHaveProperty('lost');
  // The score is 10 for each of the founder's 60 stars.
  expect(create()).toMatchObject({ family_data: { curfamily: { name: 'Kennel', score: 600 } } });
  expect(create()).toMatchObject({ ret_code: FamilyRet.SELF_HAVE_FAMILY });
  expect(player.coin).toBe(50_000);
  game.ask('family/leave_family', {});
  // Now the player has no family again, so it is the 50,000 coins that stand in the way.
  expect(create()).toHaveProperty('reason');
  expect({ coin: player.coin, family: player.family_id }).toEqual({ coin: 50_000, family: '' });
});

test('joining meets the family’s conditions, and a full family takes nobody, not even an applicant', () => {
  const { ann, id } = foundFamily();
  const join = (player: TestPlayer) => player.request('family/join_family', { family_id: id });
  // 41 stars are too few although this family asks for 0, so there is a minimum apart from the
  // family's own condition.
  expect(join(guest('new', 41))).toMatchObject({ ret_code: FamilyRet.FAMILY_STAR_LOW });
  ann.request('family/change_family', { join_condition: { star: 100, filter: 1 } });
  expect(join(guest('low', 99))).toMatchObject({ ret_code: FamilyRet.FAMILY_STAR_LOW });

  const applicants = Array.from({ length: 9 }, (_, i) => guest(`p${i}`, 100));
  expect(applicants.map((one) => join(one))).toEqual(applicants.map(() => ({ join_type: 1 })));
  expect(join(applicants[0]!)).toMatchObject({ ret_code: FamilyRet.FAMILY_ALREADY_APPLY });
  const permit = (player_id: string) => ann.request('family/permit_join', { player_id });
  // With Ann, seven accepted applicants make eight members, which fills the family.
  for (const { player } of applicants.slice(0, 7)) permit(player.user_id);
  // The family is full for all three, yet p0 and low get reasons of their own: p0 is a member
  // already, and low was turned away at 99 stars and never became an applicant.
  expect([permit('p7'), permit('p0'), permit('low')]).toMatchObject([
    { ret_code: FamilyRet.FAMILY_MAX_NUM },
    { ret_code: FamilyRet.FAMILY_ALREADY_MEMBER },
    { ret_code: FamilyRet.FAMILY_APPLY_TIMEOUT },
  ]);
  expect(Object.keys(membersOf(id))).toHaveLength(8);
  // The first to be accepted hears of their own joining and of the six after it.
  expect(applicants[0]!.pushes('family/sync_family')).toHaveLength(7);

  applicants[8]!.player.coin = 1_000_000;
  applicants[8]!.request('family/create_family', CHARTER);
  // Belonging to another family is reported even though this one is full.
  expect(permit('p8')).toMatchObject({ ret_code: FamilyRet.FAMILY_APPLY_HAS_FAMILY });
});

test('a post decides what a member may do, and there is always one leader', () => {
  const { ann, id, members } = foundFamily('bob', 'cat', 'dan');
  const [bob, cat] = members as [TestPlayer, TestPlayer, TestPlayer];
  const post = (by: TestPlayer, player_id: string, post: FamilyPost) =>
    by.request('family/post_member', { player_id, post });
  post(ann, 'bob', FamilyPost.VICE_LEADER);
  // Each row tries the same three things, and true means refused. Ann comes last, because her
  // attempt removes Dan and would leave the others nobody to try it on.
  const rights = [cat, bob, ann].map((one) => [
    'reason' in one.request('family/get_candidates', {}),
    'reason' in one.request('family/change_family', { announcement: 'Hello' }),
    'reason' in post(one, 'dan', FamilyPost.REMOVE),
  ]);
  expect(rights).toEqual([
    [true, true, true],
    [false, true, true],
    [false, false, false],
  ]);
  expect(game.as('dan').player.family_id).toBe('');
  expect(post(ann, 'ann', FamilyPost.MEMBER)).toMatchObject({ ret_code: FamilyRet.FAMILY_POST_SELF });

  post(ann, 'cat', FamilyPost.LEADER);
  // Posts are numbered 0 for the leader, 1 for the vice leader and 2 for members. Handing over the
  // lead turns Ann into a plain member.
  expect(membersOf(id)).toEqual({ ann: 2, bob: 1, cat: 0 });
  cat.request('family/leave_family', {});
  // The vice leader follows, not Ann, who has been in the family for longer.
  expect(membersOf(id)).toEqual({ ann: 2, bob: 0 });
  bob.request('family/leave_family', {});
  ann.request('family/leave_family', {});
  // The empty family keeps its record until the week is over, for competitions that still refer to
  // it.
  expect([membersOf(id), id in game.server!.state.world.families]).toEqual([{}, true]);
  game.skip(WEEK);
  expect(id in game.server!.state.world.families).toBe(false);
});

test('the chat takes only what members may write, and counts what they haven’t read', () => {
  const { ann, members } = foundFamily('bob');
  const [bob] = members as [TestPlayer];
  const say = (one: TestPlayer, text: string, msg_type: Type.TEXT | Type.FAMILY_SYS = Type.TEXT) =>
    one.request('family/send_family_msg', { msg_type, msg_meta: { text } } as FamilyDraft);
  expect(say(guest('eve'), 'Hi')).toMatchObject({ ret_code: FamilyRet.SELF_NO_FAMILY });
  expect(say(bob, '{"text_id":100031,"meta":{}}')).toHaveProperty('reason');
  expect(say(bob, 'Bob left', Type.FAMILY_SYS)).not.toHaveProperty('msg');
  // The notice that Bob joined has index 1, so his first message gets 2. The refused attempts
  // before it took no index and didn't start the interval.
  expect(say(bob, 'Hi')).toMatchObject({ msg: { msg_index: 2, talker_info: { name: 'bob', post: 2 } } });
  expect(say(bob, 'Again')).toMatchObject({ ret_code: FamilyRet.FAMILY_MSG_FREQUENT });
  expect(ann.pushes('family/new_msg').at(-1)).toMatchObject({ new_msg: [{ msg_meta: { text: 'Hi' } }] });

  // The notice that Bob has joined doesn't count.
  expect(ann.request('family/unread_info', {})).toEqual({ count: 1 });
  ann.request('family/update_family_read_index', { read_index: 2 });
  expect(ann.request('family/unread_info', {})).toEqual({ count: 0 });
  expect(ann.request('family/get_family_msg', { index: -1, len: 1 })).toMatchObject({
    min_index: 2,
    max_index: 2,
  });
});

test('greetings keep their interval and their daily number', () => {
  const { ann } = foundFamily();
  const greet = () => ann.request('family/sign_in', {});
  // The second greeting comes too soon and leaves the count at 1.
  expect([greet(), greet()]).toMatchObject([
    { signin_cnt: 1 },
    { signin_cnt: 1, reason: expect.any(String) },
  ]);
  game.skip(HOUR);
  greet();
  game.skip(HOUR);
  greet();
  game.skip(50 * MINUTE);
  // After three greetings on this day the count stays at 3, and it starts again from 1 on the
  // next.
  expect(greet()).toMatchObject({ signin_cnt: 3, reason: expect.any(String) });
  game.skip(DAY);
  expect(greet()).toMatchObject({ signin_cnt: 1 });
});

test('earned coins unlock the day’s welfare for each member once', () => {
  const { ann, members } = foundFamily('bob');
  const [bob] = members as [TestPlayer];
  const server = game.server!;
  // Goes through Bob's offline profit, because only coins that are earned count for the family's
  // day, not a changed balance.
  const earn = (coin: number) => {
    server.state.player('bob')!.offline_coin = coin;
    bob.request('user/claim_offline_profit', { video: 0 });
  };
  earn(60_000);
  ann.player.coin = 0;
  const { day_money, list } = ann.request('family/welfare_info', {}) as FamilyWelfare;
  const { CLAIMABLE, LOCKED } = WelfareStatus;
  expect([day_money, list[0]!.status, list[1]!.status]).toEqual([60_000, CLAIMABLE, LOCKED]);
  const claim = (index: number) => ann.request('family/claim_welfare', { index });
  // The first claim pays. Repeating it fails, and so does the second reward, which is still
  // locked.
  expect([claim(0), claim(0), claim(1)]).toMatchObject([{ ret_code: 0 }, { ret_code: 2 }, { ret_code: 2 }]);
  game.skip(DAY);
  earn(60_000);
  // Bob has earned enough again, but Ann hasn't asked for the new day's list, so her claim is
  // answered with a refresh and no reward. Her 1000 coins are those of the first day's claim.
  expect(claim(0)).toMatchObject({ ret_code: FamilyRet.FAMILY_WELFARE_REFRESH, reward_list: [] });
  expect(ann.player.coin).toBe(1000);
});

test('neighbours accept an application after a while, and join the families of players, up to four', async () => {
  game = await testConnection({ star: 60 }, { neighbours: true });
  // Needs a family with a filter, since the others would let the player in without an application.
  const strict = familiesOf(game.server!).find(({ join_condition }) => join_condition.filter)!;
  expect(game.ask('family/join_family', { family_id: strict.id })).toEqual({ join_type: 1 });
  // Nine minutes are too short and the tenth brings the answer, so both sides of the delay are
  // checked.
  game.skip(9 * MINUTE);
  expect(game.player.family_id).toBe('');
  game.skip(MINUTE);
  expect(game.player.family_id).toBe(strict.id);

  const { ann, id } = foundFamily();
  const sizes = Array.from({ length: 6 }, () => {
    game.skip(DAY);
    ann.request('session/keep_alive', {});
    return Object.keys(membersOf(id)).length;
  });
  // Ann starts alone and one neighbour joins each day. After four of them the family stays at
  // five, though it has room for eight.
  expect(sizes).toEqual([2, 3, 4, 5, 5, 5]);
});

test('neighbours don’t come back to a family that has expelled them, and others follow when applications expire', async () => {
  game = await testConnection({ star: 60 }, { neighbours: true });
  const { ann, id } = foundFamily();
  const nextDay = () => {
    game.skip(DAY);
    ann.request('session/keep_alive', {});
  };
  const expelled = Array.from({ length: 4 }, () => {
    nextDay();
    // Ann comes first, so the second key is the neighbour who has joined since the day before.
    const [, member] = Object.keys(membersOf(id));
    ann.request('family/post_member', { player_id: member!, post: FamilyPost.REMOVE });
    return member;
  });
  // Four different ids show that none of the expelled came back.
  expect(new Set(expelled).size).toBe(4);

  ann.request('family/change_family', { join_condition: { star: 0, filter: 1 } });
  const applicants = () =>
    (ann.request('family/get_candidates', {}) as { candidates: FamilyApplicantInfo[] }).candidates.length;
  // Applications are valid for a week, so within twelve days the first ones expire. A count that
  // never falls to 0 shows that new applicants have come.
  const counts = Array.from({ length: 12 }, () => {
    nextDay();
    return applicants();
  });
  expect(counts).not.toContain(0);
});

test('only leaders recruit, and the world sees the family’s card', () => {
  const { ann, members } = foundFamily('bob');
  const [bob] = members as [TestPlayer];
  const recruit = (one: TestPlayer) =>
    one.request('msg/send_world_msg', { msg_type: Type.FAMILY_RECRUIT, msg_meta: { text: '' } });
  expect(recruit(bob)).toMatchObject({ ret_code: FamilyRet.NO_AUTHORITY });
  // Ann sends only a text, and the server adds the family's card to it.
  expect(recruit(ann)).toMatchObject({ msg: { msg_meta: { family_info: { name: 'Kennel' } } } });
  const auto = () => ann.request('family/auto_recruit', { player_id: 'ann' });
  // The automatic call works right after Ann's own message, so that one doesn't hold it back. Only
  // the second automatic call is too early.
  expect([auto(), auto()]).toMatchObject([
    { can_recruit: true },
    { ret_code: FamilyRet.FAMILY_MSG_FREQUENT },
  ]);
});

test('a player who stays without a family is invited by three, days apart, once they have played for a while', async () => {
  game = await testConnection({}, { neighbours: true, asShipped: true });
  const free = game.as('free', { star: 60 });
  // Gives the families of all invitations so far, not just the new ones, after a request that lets
  // the server send one.
  const inviters = () => {
    free.request('session/keep_alive', {});
    return (free.pushes('family/invite') as FamilyInvitation[]).map(
      ({ family_data }) => family_data.family_id,
    );
  };
  expect(inviters()).toEqual([]);
  game.skip(6 * MINUTE);
  // Asking twice in a row brings no second invitation.
  expect([inviters().length, inviters().length]).toEqual([1, 1]);
  const counts = Array.from({ length: 10 }, () => {
    game.skip(DAY);
    return inviters().length;
  });
  // The numbers are running totals: the second invitation comes three days after the first and the
  // third after three more, and then there are no others.
  expect(counts).toEqual([1, 1, 2, 2, 2, 3, 3, 3, 3, 3]);
  expect(new Set(inviters()).size).toBe(3);
  free.request('family/join_family', { family_id: inviters()[2]! });
  expect(free.player.family_id).toBe(inviters()[2]);
});
