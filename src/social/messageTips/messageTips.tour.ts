/*
 * Stages the message banner for the tour, once with an event icon and once with the reply button.
 * Both stops use `show`, which opens a scene, registers the hook and sends a single message.
 */
import { notify } from '#core/GameFacade';
import { findView } from '#scene/view/openView';
import { ViewCommand } from '#scene/view/ViewCommand';
import type { TourStops } from '#tools/tour/stops';
import { advance, until } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { messageTips } from './feature';
import { MessageTipsView } from './MessageTipsView';

async function show(type: string, name: string, msg: string, month_card_lv = 0): Promise<void> {
  await tourScene();
  ViewCommand.register();
  messageTips.registerHooks!();
  notify('MSG_TIP_COME');
  // The view's mediator receives `SHOW_TIP_MSG`, so the view must exist before it is sent.
  await until(() => findView(MessageTipsView));
  const icon = 'game/heads/icon_1.png';
  const from = { index: 1, player_id: '1', icon, gender: 2, star: 1280, month_card_lv };
  notify('SHOW_TIP_MSG', { msg_list: [{ ...from, type, name, msg }] });
  // Covers the 200 ms gathering wait and the 400 ms slide in, so the banner is at rest.
  await advance(800);
}

export default {
  'social/banner': () =>
    show('damage_money', '小白的主人', '来你家捣蛋，打碎了客厅的花瓶，还拿走了 12,000 金币！'),
  'social/banner/reply': () =>
    show(
      'bottle_msg',
      'Biscuit',
      'Hello there! Would you like to raise a puppy together with me this week?',
      5,
    ),
} satisfies TourStops;
