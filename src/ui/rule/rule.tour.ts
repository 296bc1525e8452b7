/*
 * Provides a tour stop that displays the rule panel with sample rules. `show` prepares a scene,
 * registers the command, sends the notification and then lets a second pass for the panel to open.
 * The command has to be registered before the notification, or nothing would answer it.
 */
import { notify } from '#core/GameFacade';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { RuleCommand } from './RuleCommand';

/**
 * Has two texts in a row besides the titles, so that both gaps can be seen: 20 below a title and
 * 10 below a text.
 */
const cn = [
  { type: 'announce_main', content: '活动时间' },
  { type: 'rich_text', content: '<b>3月1日 10:00</b> 至 <b>3月7日 24:00</b>' },
  { type: 'announce_main', content: '活动规则' },
  {
    type: 'rich_text',
    content:
      '1. 每天投掷飞刀可获得 <span style="color:#d2382f">活动积分</span>，积分越高奖励越丰厚。<br>2. 小区成员的积分会累加，达到目标后所有成员都能领取礼物。<br>3. 活动结束后未领取的奖励将通过邮件发放，请及时查收。',
  },
  { type: 'rich_text', content: '如有疑问请联系客服。' },
];
const en = [
  { type: 'announce_main', content: 'How it works' },
  {
    type: 'rich_text',
    content:
      'Throw knives every day to earn <b>event points</b>. The more points you have, the better the rewards that wait for you at the end of the week.<br>Points of all family members count together.',
  },
  { type: 'announce_main', content: 'Rewards' },
  { type: 'rich_text', content: 'They come by mail within an hour of the end.' },
];

async function show(cHeading: string, cParseContent: typeof cn): Promise<void> {
  await tourScene();
  RuleCommand.register();
  notify('SHOW_COMMON_RULE_DESC_VIEW', { description: { cHeading, cParseContent } });
  await advance(1000);
}

/**
 * Any language other than `cn` gets the English sample, whose longer heading also tries out the
 * width.
 */
export default {
  'ui/rule': (language) =>
    language === 'cn' ? show('狗狗嘉年华', cn) : show('Puppy carnival of the spring season', en),
} satisfies TourStops;
