/*
 * Plays visits to other players' homes in a simulated game, and checks the page, the server's
 * state and the home that is shown in the end. Each test starts at bob's home through `visitBob`,
 * then taps and lets simulated time pass.
 */
import { expect, it } from 'vitest';
import type { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import { SocialMgr } from '#social/SocialMgr';
import { intercept } from '#testing/notifications';
import { enterScene } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { homeData } from '../data/homeData';
import type { HomeVisitorViewMediator } from './HomeVisitorViewMediator';

/**
 * Looked up at each call, because another home comes with another view: `ownerId` is fixed for the
 * life of a view.
 */
const page = () => getMediator<HomeVisitorViewMediator>('HomeVisitorViewMediator')!.view;

/**
 * The 1500 ms include the delay of 400 ms before the owner's box is filled. Bob's name has eight
 * characters, one more than the page shows before the dots.
 */
async function visitBob(follows: string[] = []) {
  const game = await testHome(1020101, { follows });
  game.as('bob', { name: '一二三四五六七八', star: 1200 });
  game.as('eve');
  enterHome(game, 'bob');
  game.advance(1500);
  return game;
}

it('shows the owner, follows them, and goes on to another followed home', async () => {
  const game = await visitBob(['eve']);
  const owner = page().boxHouseOwnerInfo;
  expect([owner.getChildByName('name').text, owner.getChildByName('star_num').text]).toEqual([
    '一二三四五六七...',
    '1,200',
  ]);
  tap(owner.getChildByName('btnAttention'));
  game.advance(500);
  expect([game.player.follows, owner.getChildByName('btnAttention').visible]).toEqual([
    ['eve', 'bob'],
    false,
  ]);

  tap(page().btnAttention);
  game.advance(1000);
  // Finds the row by id, because the list now holds bob as well.
  tap(getChildEx<Node>(page().followed.getCell(page().followed.array.indexOf('eve'))!, 'btnDoTask')!);
  enterScene(game);
  expect([homeData().houseUserId, page().ownerId]).toEqual(['eve', 'eve']);
});

it('returns home with one request, also after one was refused', async () => {
  const game = await visitBob();
  const tips = intercept('SHOW_TIPS');
  let requests = 0;
  // The counter rises only for home requests, as `&&` stops at other commands, and only the first
  // one is refused.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_home_info' && ++requests === 1 ? { kind: 'refuse' } : undefined;
  tap(page().btnReturn);
  game.advance(500);
  // The first of these taps must send again after the refusal, and the second must add nothing,
  // which makes two requests in all.
  tap(page().btnReturn);
  tap(page().btnReturn);
  enterScene(game);
  expect([requests, tips.length, homeData().isOwnHouse]).toEqual([2, 1, true]);
});

it('goes on to a home that is not the one shown', async () => {
  const game = await visitBob();
  const { randomHouses } = SocialMgr.getInstance();
  randomHouses.add(['bob', 'bob', 'eve']);
  tap(page().btnNextHouse);
  enterScene(game);
  expect(homeData().houseUserId).toBe('eve');
});
