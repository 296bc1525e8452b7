/*
 * Plays the family requests and push handlers through a test connection, with a second player,
 * ann, as the other side. Before each test ann founds a family and five kinds of notification
 * start being collected. A test then acts as the player or as ann, advances the game's clock so
 * that replies and pushes get handled, and compares the collected notifications with the state in
 * the shared `FamilyProxy`.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { addPushHandlers } from '#net/pushes';
import { PlayerProxy } from '#player/PlayerProxy';
import { SocialMessageType as Type } from '#social/model/enums';
import { intercept } from '#testing/notifications';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testConnection } from '#testing/testConnection';
import { testScene } from '#testing/testScene';
import { FamilyPost, FamilyRet } from '../enums';
import type { FamilyDraft, FamilyMessage } from '../wire';
import { greetingsToday, sendReqFamilySignIn } from './daily';
import { FamilyMgr } from './FamilyMgr';
import { FamilyProxy } from './FamilyProxy';
import {
  sendReqCreateFamily,
  sendReqJoinFamily,
  sendReqPermitJoin,
  sendReqPlayerFamilyData,
} from './membership';
import { familyPushes } from './pushes';

let game: TestGame;
let ann: TestPlayer;
let notified: ReturnType<typeof intercept>;
/**
 * With filter 0 a player becomes a member at once, so `joinAnn` ends in membership unless a test
 * changes the condition first.
 */
const OPEN = { star: 0, filter: 0 };

beforeEach(async () => {
  game = await testConnection({ star: 60, coin: 200_000 });
  addPushHandlers(familyPushes);
  notify('REGISTER_STREAM');
  game.advance(1000);
  notified = intercept(
    'SHOW_FAMILY_MAIN_UI',
    'HIDE_FAMILY_MAIN_UI',
    'SHOW_FAMILY_JOIN_UI',
    'SHOW_TIPS',
    'PERMIT_APPLICATION_RET',
  );
  ann = game.as('ann', { star: 60, coin: 1_000_000 });
  const founded = { name: 'Kennel', announcement: '', join_condition: OPEN, contact_statement: '' };
  ann.request('family/create_family', founded);
});

/**
 * `splice(0)` empties the list as it reads it, so a call returns what was caught since the
 * previous one. A bare `names()` discards earlier notifications before an exact comparison.
 */
const names = () => notified.splice(0).map(([name]) => name);
const store = () => FamilyProxy.getInstance();
const joinAnn = () => {
  sendReqJoinFamily(ann.player.family_id);
  game.advance(1000);
};

test('the panel opens the families to join, or the player’s family, and learns of an expulsion', () => {
  testScene();
  const open = () => {
    FamilyMgr.getInstance().openFamilyPanel();
    game.advance(1000);
    return names();
  };
  expect(open()).toContain('SHOW_FAMILY_JOIN_UI');
  joinAnn();
  expect(names()).toContain('SHOW_FAMILY_MAIN_UI');
  expect([store().family?.name, store().playerMemberData?.post]).toEqual(['Kennel', FamilyPost.MEMBER]);
  ann.request('family/post_member', { player_id: game.userId, post: FamilyPost.REMOVE });
  game.advance(1000);
  // The order follows the push handler for a removal: the pages close first, then the tip takes
  // its turn.
  expect(names()).toEqual(['HIDE_FAMILY_MAIN_UI', 'SHOW_TIPS']);
  expect([store().family, PlayerProxy.getCurPlayerProxy().family_id]).toEqual([null, '']);

  // The client missed the push.
  joinAnn();
  names();
  // Only the server's record changes here, so the client still holds the family. The reply then
  // comes without `curfamily`, which closes the pages. As `show_ui` is false, the families to join
  // don't open.
  game.player.family_id = '';
  sendReqPlayerFamilyData();
  game.advance(1000);
  expect([names(), store().family]).toEqual([['HIDE_FAMILY_MAIN_UI'], null]);
});

test('an application is remembered, and its acceptance opens the family', () => {
  testScene();
  ann.request('family/change_family', { join_condition: { star: 0, filter: 1 } });
  joinAnn();
  // Applying twice must leave one entry: a `join_type` of 1 and a `FAMILY_ALREADY_APPLY` refusal
  // both pass the same id to `updateFamilyWanted`.
  joinAnn();
  expect(store().familyWanted).toEqual([ann.player.family_id]);
  names();
  ann.request('family/permit_join', { player_id: game.userId });
  game.advance(1000);
  // Acceptance arrives as a push: `enterFamily` clears the applications, then `welcomeToFamily`
  // opens the page before it shows its tip.
  expect([names(), store().familyWanted]).toEqual([['SHOW_FAMILY_MAIN_UI', 'SHOW_TIPS'], []]);
  expect(store().familyMessages?.msg_list).not.toHaveLength(0);
});

test('a founder accepts applicants, and a refusal reports why and reloads the family', () => {
  sendReqCreateFamily('Den', 'Hi', { star: 0, filter: 1 }, '', {});
  game.advance(1000);
  const { family_id } = PlayerProxy.getCurPlayerProxy();
  game.as('bob', { star: 60 }).request('family/join_family', { family_id });
  game.advance(1000);
  expect([store().candidatesChanged, store().getCandidates().length]).toEqual([true, 1]);
  const permit = () => {
    sendReqPermitJoin('bob');
    game.advance(1000);
    // This filter leaves the list intact, so the second call still finds the first report in it.
    // `at(-1)` picks the newest.
    return notified.filter(([name]) => name === 'PERMIT_APPLICATION_RET').at(-1)![1];
  };
  // The elements are evaluated from left to right: the first call accepts bob, the second meets
  // him as a member.
  expect([permit(), permit()]).toEqual([
    { player_id: 'bob', ret_code: FamilyRet.OK },
    { player_id: 'bob', ret_code: FamilyRet.FAMILY_ALREADY_MEMBER },
  ]);
  expect(store().family?.member_list).toHaveLength(2);
});

test('messages merge by their index, and only the newest 50 stay', () => {
  joinAnn();
  const message = (msg_index: number, text: string) =>
    ({ msg_index, msg_type: Type.TEXT, msg_meta: { text }, talker_info: {} }) as FamilyMessage;
  store().updateFamilyMsgs(Array.from({ length: 50 }, (_, i) => message(i + 10, 'old')));
  // The store holds 10 to 59. Index 60 is added and 20 is replaced, which makes 51 messages, so
  // the oldest, 10, drops out and `min_index` becomes 11.
  store().updateFamilyMsgs([message(60, 'new'), message(20, 'changed')]);
  const { msg_list, min_index, max_index } = store().familyMessages!;
  expect({ count: msg_list.length, min_index, max_index }).toEqual({
    count: 50,
    min_index: 11,
    max_index: 60,
  });
  expect(msg_list.find(({ msg_index }) => msg_index === 20)?.msg_meta).toEqual({ text: 'changed' });
});

test('a greeting counts for today and is written to the chat; messages keep the shared interval', () => {
  const draft: FamilyDraft = { msg_type: Type.TEXT, msg_meta: { text: 'Hi' } };
  expect(FamilyMgr.getInstance().onSendFamilyMessage(draft)).toBe(2);
  joinAnn();
  sendReqFamilySignIn();
  game.advance(1000);
  expect(greetingsToday().count).toBe(1);
  expect(store().familyMessages?.msg_list.at(-1)?.msg_meta).toEqual({ text: '[a001-001]' });
  // The greeting's own message skipped the interval but still started it, so a draft within the
  // next second is held back with 1. After 6 more seconds it goes out with 0.
  expect(FamilyMgr.getInstance().onSendFamilyMessage(draft)).toBe(1);
  game.advance(6000);
  expect(FamilyMgr.getInstance().onSendFamilyMessage(draft)).toBe(0);
  // One day in milliseconds. The stored count is still there, but its time now belongs to an
  // earlier server day.
  game.skip(86_400_000);
  expect(greetingsToday().count).toBe(0);
});
