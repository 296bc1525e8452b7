/*
 * Tests the banner from the outside: notifications and taps go in, and the view's parts and the
 * intercepted notifications are checked. Time passes only through `clock.advance`, so each step
 * depends on the sum of the advances before it. Every test gets a new scene and player, with the
 * hook registered before `MSG_TIP_COME` is sent.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { GameFacade, notify } from '#core/GameFacade';
import { clock, type Image, type Label, type Node } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import type { UIScene } from '#scene/UIScene';
import { findView } from '#scene/view/openView';
import { ViewCommand } from '#scene/view/ViewCommand';
import { intercept } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { messageTips } from './feature';
import { MessageTipsView } from './MessageTipsView';

/**
 * The slide ends at frame 65, at 15 frames a second: about 4333 ms, plus 100 to be past the end.
 */
const BANNER_MS = 65 * (1000 / 15) + 100;

let scene: UIScene;

beforeEach(() => {
  GameLanguage.init();
  scene = testScene();
  ViewCommand.register();
  messageTips.registerHooks!();
  GameFacade.getInstance().registerProxy(new PlayerProxy());
});
afterEach(() => scene.destroy());

const message = (type: string, name: string, more: Partial<ChannelMessage> = {}): ChannelMessage => ({
  ...{
    type,
    name,
    index: 4,
    msg: `${name} was here`,
    player_id: `id of ${name}`,
    icon: 'game/icons/bone.png',
  },
  gender: 1,
  star: 120,
  month_card_lv: 0,
  ...more,
});

/**
 * Opens the banner view if there is none and gives it time to appear, since its mediator is what
 * hears `SHOW_TIP_MSG`.
 */
function receive(...msg_list: ChannelMessage[]): void {
  notify('MSG_TIP_COME');
  if (!findView(MessageTipsView)) clock.advance(100);
  notify('SHOW_TIP_MSG', { msg_list });
}

const view = () => findView(MessageTipsView);
const part = <T extends Node>(name: string) => view()!.msgListBox.getChildAt(0)!.getChildByName<T>(name)!;
const shownName = () => (view()?.visible ? part<Label>('playerName').text : '');

it('shows messages one at a time, oldest first, and closes after the last', () => {
  receive(message('damage_money', 'Ann'), message('damage_money', 'never shown'));
  clock.advance(100);
  receive(message('bottle_msg', '狗狗狗狗狗狗'));
  // Now 250 ms have passed since Ann's message, yet nothing shows: the second message restarted
  // the 200 ms wait, which ends at 300.
  clock.advance(150);
  expect(shownName()).toBe('');
  clock.advance(100);
  expect([shownName(), part('replyImage').visible, part<Image>('msgBg').skin]).toEqual([
    'Ann',
    false,
    'game/tips/img_info.png',
  ]);
  clock.advance(BANNER_MS);
  expect([shownName(), part('replyImage').visible, part('msgType').visible]).toEqual([
    '狗狗狗狗狗...',
    true,
    false,
  ]);
  clock.advance(BANNER_MS);
  expect([view(), scene.views]).toEqual([null, []]);
});

it('waits while another view covers the screen', () => {
  receive(message('damage_money', 'Ann'));
  notify('SHOW_WARMHOLE_MSG', { msg: message('home_task_chat', 'Bob') });
  clock.advance(300);
  notify('STOP_TIPS_MESSAGE');
  expect(shownName()).toBe('Ann');
  // The pause doesn't cut Ann's banner short. It ends as usual, and the view stays open but hidden
  // because Bob is still queued.
  clock.advance(BANNER_MS);
  expect(shownName()).toBe('');
  notify('START_TIPS_MESSAGE');
  expect(shownName()).toBe('Bob');
});

it('a tap replies to the sender, or claims the paw and shows its reward', () => {
  const heard = intercept('TRIGGER_BOTTLE', 'REQ_GET_CHANNEL_REWARD', 'COMMON_GET_AWARD');
  const paw = [{ type: 10001, amount: 3 }];
  const stroke = message('touched_by_other', 'Bob', { reward: paw });
  receive(message('bottle_msg', 'Ann'));
  notify('SHOW_WARMHOLE_MSG', { msg: stroke });
  clock.advance(900);
  tap(view()!.msgListBox);
  expect(heard.splice(0)).toEqual([
    ['TRIGGER_BOTTLE', { type: 'specific', name: 'Ann', playerId: 'id of Ann' }],
  ]);

  clock.advance(BANNER_MS);
  tap(view()!.msgListBox);
  // Longer than the 500 ms tap throttle, so the second tap does reach the mediator. There
  // `hasClaimed` stops it, which is why a single request is expected below.
  clock.advance(600);
  tap(view()!.msgListBox);
  // The reply comes after the banner has slid out.
  clock.advance(BANNER_MS);
  // Bob's banner ended about 1.5 s ago, and the view waits up to 3 s for the reply.
  expect(view()).not.toBeNull();
  const { messages } = PlayerProxy.getCurPlayerProxy();
  messages.updateMessage('sys', 4, 1, stroke);
  // Index 4 is found among the stored messages, so its reward is shown. Index 3 isn't, which ends
  // the loop. As 4 is the current message, the waiting view closes at once.
  messages.updateMessageRewardState('sys', [4, 3]);
  expect(heard).toEqual([
    ['REQ_GET_CHANNEL_REWARD', { channel: 'sys', indexes: [4] }],
    ['COMMON_GET_AWARD', expect.objectContaining({ data: paw })],
  ]);
  expect(view()).toBeNull();
});
