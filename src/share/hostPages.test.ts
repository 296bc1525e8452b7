/*
 * Plays through the share pop-ups, the rating prompt, the desktop guide, the friend ranking and
 * the record button as a player would, in a test game with a simulated server. Views are opened by
 * a notification, a platform call or a scene event, then tapped or dragged, and `game.advance`
 * moves the game's time on so that openings, closings and replies can finish. The outcome is read
 * from the views, the share's callbacks, the server's state or a stubbed host object. The chosen
 * platform and the host are set inside each test that depends on them, before the action that
 * reads them.
 */
import { expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { stage, useHost } from '#engine';
import { drag, tap } from '#engine/input/testing';
import { ScreenRecorder } from '#platform/channels/byteDance/ScreenRecorder';
import type { PlatformBridge } from '#platform/native/PlatformBridge';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import { findView, openView } from '#scene/view/openView';
import { conversationOf } from '#server/social/chats/conversations';
import { FollowListView } from '#social/follows/FollowListView';
import { HOST_GLOBALS } from '#testing/hosts/globals';
import { StandIn } from '#testing/hosts/StandIn';
import { type TestGame, testGame } from '#testing/testGame';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { FriendRankMediator } from './friendRank/FriendRankMediator';
import { FriendRankView, isOpenContntChannels } from './friendRank/FriendRankView';
import { InnerShareView } from './inner/InnerShareView';
import { CommentView } from './prompts/CommentView';
import { DesktopGuideView } from './prompts/DesktopGuideView';
import { RecordVideioView } from './record/RecordVideioView';
import { ServiceView } from './support/faq/ServiceView';

/** Shares on a page whose clipboard refuses. `ran` collects the share's callbacks. */
function openPicker(game: TestGame) {
  useHost({
    page: { query: () => ({}), forget() {}, linkTo: () => '' },
    // Answering false makes the share fall back on the in-game picker, which is what these tests
    // want to reach.
    writeClipboard: (_, done) => done?.(false),
  });
  const ran: string[] = [];
  sdkPlatform()!.share(
    { shareId: '1', title: 'Look', imagePath: '', query: 'share_type=donut&user_id=eve' },
    () => ran.push('success'),
    () => ran.push('fail'),
  );
  // The picker must have opened by now, since the lookup below takes it for granted.
  game.advance(300);
  return { picker: findView(InnerShareView)!, ran };
}

test('without the clipboard a share goes to the world chat, and succeeds only if that takes it', async () => {
  const game = await testGame({ star: 60 });
  // Collects whether the picker has gone, followed by the callbacks that ran, so an extra or
  // missing callback fails the comparison too.
  const share = () => {
    const { picker, ran } = openPicker(game);
    tap(picker.btn_word);
    game.advance(500);
    return [picker.destroyed, ...ran];
  };
  // Refuses only the chat message itself; opening the world chat still gets normal answers.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'send_world_msg' ? { kind: 'refuse' } : undefined);
  expect(share()).toEqual([true, 'fail']);
  game.server!.misbehave = () => undefined;
  // Lets the pause between two chat messages run out, so that the second share can't fail for
  // being too soon.
  game.advance(6000);
  expect(share()).toEqual([true, 'success']);
  // The next message comes too soon.
  expect(share()).toEqual([true, 'fail']);
  // The share was given `user_id=eve`, but the message carries the player's own id: a link names
  // the player who shared it, whatever the query said.
  expect(JSON.stringify(game.server!.state.world)).toContain(`share_type=donut&user_id=${game.userId}`);
});

test('the picker shares with a followed player, also before any conversation, and fails if it is dismissed', async () => {
  const game = await testGame({ follows: ['bob'] });
  const bob = game.as('bob');
  const dismissed = openPicker(game);
  dismissed.picker.closeView();
  game.advance(500);
  expect(dismissed.ran).toEqual(['fail']);

  // Opens a page beneath the picker, so that the check of `zOrder` below has something the list
  // must cover.
  notify('SHOW_FAQ_VIEW');
  game.advance(500);
  const { picker, ran } = openPicker(game);
  tap(picker.btn_atten);
  game.advance(1000);
  // The picker is gone, yet neither callback has run: the list of followed players now decides the
  // outcome, and closing the picker must not count as a failure.
  expect([picker.destroyed, ran]).toEqual([true, []]);
  const list = findView(FollowListView)!;
  expect(list.zOrder).toBeGreaterThan(findView(ServiceView)!.zOrder);
  tap(list.players.getCell(0)!);
  game.advance(500);
  // Lengths count in this comparison, so `success` ran once and the new conversation holds exactly
  // one message.
  expect([ran, conversationOf(game.player, bob.player)]).toMatchObject([['success'], [{ content: 'Look' }]]);
});

test.each([
  ['btnAccept', 1],
  ['btnNo', 0],
  ['btnClose', 0],
] as const)('the rating prompt is answered permanently by %s', async (button, calls) => {
  const game = await testGame();
  const call = vi.fn();
  gameConfig.channel_settings.store_id = '1234567890';
  notify('SHOW_COMMENT_VIEW');
  game.advance(500);
  // Switched only once the prompt is open, so just the answer runs as the iOS app.
  set_cur_sdk(SDK_TYPE.SDK_APP_IOS);
  vi.spyOn(sdkPlatform()!, 'getBridgeWrapper').mockReturnValue({ call } as unknown as PlatformBridge);
  tap(findView(CommentView)![button]);
  const request = ['tsExtendFunc', '{"methodId":"AppStoreComment","appId":"1234567890"}'];
  // Each of the three buttons stores '1', so refusing or closing also settles the question. Only
  // `btnAccept` sends the bridge a request, with the store id set above.
  expect([LocalStorageMgr.getItem('IOSAskForEvalute'), call.mock.calls]).toEqual([
    '1',
    calls ? [request] : [],
  ]);
});

test('the rating prompt waits until the player is free', async () => {
  const game = await testGame({ star: 20 });
  notify('SHOW_DESKTOP_GUIDE');
  game.advance(500);
  notify('SHOW_COMMENT_VIEW');
  game.advance(1000);
  // A full second has passed, so the prompt is really being held back by the open guide and isn't
  // merely slow.
  expect(findView(CommentView)).toBeNull();
  tap(findView(DesktopGuideView)!.btnDone);
  game.advance(1500);
  expect(findView(CommentView)).not.toBeNull();
});

test('closing the desktop guide clears its flag', async () => {
  const game = await testGame({ star: 20 });
  const isOffered = () => PlayerProxy.getCurPlayerProxy().views.viewShouldShow('desktop_guide');
  expect(isOffered()).toBe(true);
  notify('SHOW_DESKTOP_GUIDE');
  game.advance(500);
  tap(findView(DesktopGuideView)!.btnDone);
  game.advance(500);
  expect(isOffered()).toBe(false);
});

test('the friend ranking sends its tabs and drags to the host, on the hosts that have one', async () => {
  const game = await testGame({ star: 7 });
  const open = (kind: SDK_TYPE) => {
    set_cur_sdk(kind);
    notify('SHOW_FRIEND_RANK_VIEW');
    game.advance(500);
    // The notification alone leaves the ranking closed on all three platforms tried here, so the
    // view is opened directly where the channel check allows it.
    expect(getMediator('FriendRankMediator')).toBeNull();
    if (isOpenContntChannels()) openView(FriendRankView);
    game.advance(500);
    return getMediator<FriendRankMediator>('FriendRankMediator');
  };
  // The canvas starts at 1 × 1, so the 590 × 780 expected below can only come from the view
  // resizing it.
  const [posted, canvas] = [[] as object[], { width: 1, height: 1 }];
  vi.stubGlobal('wx', {
    getOpenDataContext: () => ({ canvas, postMessage: (message: object) => posted.push(message) }),
  });
  expect([open(SDK_TYPE.SDK_WXIN), open(SDK_TYPE.SDK_QQMINI)]).toEqual([null, null]);
  const { view, openRank } = open(SDK_TYPE.SDK_CORRIB)!;
  tap(view.friend_petprice);
  // Dragging up by 20 is reported as `deltaY: 20`: the host gets the scroll distance, with the
  // sign opposite to the finger's movement.
  drag(openRank, 0, -20, 1);
  // Removed before the comparison, so that a mismatch there can't leave the fake `wx` to later
  // tests.
  vi.unstubAllGlobals();
  expect([canvas, posted]).toMatchObject([
    { width: 590, height: 780 },
    [
      { cmd: 'InitOpenRank', data: { type: 'star', mydata: { cloudScore: 7 } } },
      { cmd: 'InitOpenRank', data: { type: 'price', mydata: { cloudScore: 0 } } },
      { cmd: 'ScrollRank', data: { deltaY: 20 } },
    ],
  ]);
});

test('the record button drives the host’s recorder across scenes, and a drag is no tap', async () => {
  const game = await testGame();
  expect(findView(RecordVideioView)).toBeNull();
  const host = new StandIn();
  const recorder = new ScreenRecorder(HOST_GLOBALS.bytedance(host).wx.getGameRecorderManager!());
  const shareVideo = vi.spyOn(recorder, 'shareVideo');
  sdkPlatform()!.screenRecorder = recorder;
  // Imitates a change of scene: the old button is destroyed and the event sent by hand, so a new
  // view has to pick up the state of the same recorder.
  const enterScene = () => {
    findView(RecordVideioView)?.destroy();
    stage.event('SCENE_ENTERED', getRunningScene()!);
    game.advance(100);
    return findView(RecordVideioView)!;
  };

  const { main } = enterScene();
  drag(main, 0, -100);
  // Far more than the screen's width, so the button must stop at the right edge, half its own
  // width from it. Neither drag may start a recording.
  drag(main, 2000, 0);
  expect([main.parent!.localToGlobal(main).x, recorder.recording]).toEqual([
    stage.width - main.width / 2,
    false,
  ]);
  game.advance(300);
  tap(main);
  // With the 100 ms in `enterScene` the recording is about 12.6 s old when the new view is read,
  // which shows as 00:12: seconds are rounded down.
  game.advance(12_500);
  const view = enterScene();
  expect(view.labTime.text).toBe('00:12');

  tap(view.main);
  game.advance(500);
  const offer = getRunningScene()!.getChildByName('__msg_box_to_share_record')!;
  // The box holds several forms, so the tap goes to the one that is visible and has a confirm
  // button.
  tap(
    getChildEx(offer.children.find((form) => form.visible && getChildEx(form, 'btnConfirm'))!, 'btnConfirm')!,
  );
  game.advance(500);
  expect([view.labTime.visible, shareVideo.mock.calls.length]).toEqual([false, 1]);
});
