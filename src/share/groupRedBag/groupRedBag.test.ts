/*
 * Plays the life of a group red bag in a test game with its own server and a clock that the tests
 * move forward. `shareBag` brings a bag as far as a finished share, with the host's part replaced,
 * so that a test can choose the duration and the group scene. The tests then check the hint on the
 * page, what followers and owner are paid, and how the page opens and ends.
 */
import { expect, test, vi } from 'vitest';
import { presentReward } from '#board/rewards/presentReward';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getquery } from '#platform/share/query';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { HOUR } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { GroupShareRewardView, openGroupRedBag } from './GroupShareRewardView';

/**
 * The `!` is for the type checker only. The result is null when the page isn't open, and the last
 * test expects just that.
 */
const page = () => findView(GroupShareRewardView)!;

/** Wins a bag and shares it; the host reports the share after `ms`. */
async function shareBag(ms: number, groupScene?: number) {
  const game = await testGame({ coin: 0 });
  vi.spyOn(sdkPlatform()!, 'getGroupScene').mockReturnValue(groupScene);
  // The replaced host call does nothing, so the share stays pending until `shared` is called
  // below.
  const share = vi.spyOn(sdkPlatform()!, 'do_channel_share').mockImplementation(() => {});
  game.player.bag[T.GROUP_RED_BAG] = 1;
  presentReward({ type: T.GROUP_RED_BAG, amount: 1 });
  game.advance(1000);
  tap(page().btnShare);
  const [, , query, , shared] = share.mock.calls[0]!;
  game.advance(ms);
  shared!();
  // The page waits 1000 ms after the report before it shows a hint.
  game.advance(1100);
  return { game, query: getquery(query) };
}

// The page takes the time when its delay of 1000 ms is over, and compares it with 4000. So 2500 +
// 1000 = 3500 is too short, and 3200 + 1000 = 4200 is enough. The last case passes without a look
// at the time.
test.each([
  { ms: 2500, groupScene: 1044, isSent: false },
  { ms: 3200, groupScene: 1044, isSent: true },
  // Without group chats, copying the link is all there is to do.
  { ms: 0, groupScene: undefined, isSent: true },
])('a share that took $ms ms with group scene $groupScene counts as sent: $isSent', async (share) => {
  const { isSent } = share;
  const { game } = await shareBag(share.ms, share.groupScene);
  expect([page().boxTips01.visible, page().boxTips02.visible]).toEqual([isSent, !isSent]);
  const ended = recordNotifications('EVENT_USE_ITEM_END');
  tap(page().btnNo);
  game.advance(500);
  expect(ended).toHaveLength(1);
});

test('a bag whose reply comes after the player has left the board opens in the home', async () => {
  const game = await testGame({ star: 60 });
  game.player.bag[T.GROUP_RED_BAG] = 1;
  // The reply is held back for 1500 ms, which leaves time to go home before it arrives.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1500 });
  presentReward({ type: T.GROUP_RED_BAG, amount: 1 });
  notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
  game.until(() => getRunningScene()?.sceneType === SceneEnum.HOME_SCENE && page()?.visible);
  // The bag that is shown has also been used up.
  expect(game.player.bag[T.GROUP_RED_BAG] ?? 0).toBe(0);
});

test('each follower gets one share and the owner one, until the bag expires by the server’s clock', async () => {
  const { game, query } = await shareBag(0);
  const open = (who: string) => {
    const friend = game.as(who, { coin: 0 });
    const args = { share_type: 'do_group_share', player_id: game.userId, query };
    friend.request('social/follow_share_link', args);
    friend.request('social/follow_share_link', args);
    return friend.player.coin;
  };
  // Each friend follows the link twice and is still paid once. The owner's coins are read last,
  // after two friends have opened the bag, and hold one share, not two.
  expect([open('bob'), open('eve'), game.player.coin]).toEqual([10_000, 10_000, 10_000]);
  game.skip(25 * HOUR);
  expect(open('late')).toBe(0);
});

test('an own link pays from the group chat, and reopens the page from anywhere else', async () => {
  const { game, query } = await shareBag(0);
  // The page is still open from sharing, and `openGroupRedBag` does nothing while it is. It has to
  // go before the link can open a new one.
  page().destroy();
  vi.spyOn(sdkPlatform()!, 'getGroupScene').mockReturnValue(1044);
  const enterFrom = (scene: number) => {
    notify('SHARE_LOGIC', { shareType: 'do_group_share', playerId: game.userId, query, scene });
    game.advance(500);
    return game.player.coin;
  };
  // The entries are evaluated in order, so the hint is read between the two visits. Scene 1007
  // isn't the group scene: no coins, but the page with the hint about groups. Scene 1044 is, and
  // pays.
  expect([enterFrom(1007), page().boxTips02.visible, enterFrom(1044)]).toEqual([0, true, 10_000]);
});

test('an opened bag is collected with a tap', async () => {
  const game = await testGame();
  const awards = intercept('COMMON_GET_AWARD');
  const reward_list = [{ type: T.COIN, amount: 5 }];
  openGroupRedBag({ reward_list });
  game.advance(500);
  tap(page().imgOpen);
  game.advance(500);
  // One tap hands over the list unchanged and closes the page, hence the null.
  expect([awards, page()]).toEqual([[['COMMON_GET_AWARD', { data: reward_list }]], null]);
});
