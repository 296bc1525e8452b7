/*
 * Defines tour stops that each set up a scene, show one message box or tip, and let time pass
 * until it can be seen. Together they cover the plain, two-button, cost, left-aligned and long
 * boxes, and a short and a long tip.
 */
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { ShowTips } from '../tips/ShowTips';
import { ShowLongMsg } from './ShowLongMsg';
import { ShowMsg } from './ShowMsg';

const MINORS =
  '根据国家相关规定，未成年人仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏。您今日的游戏时间已经用完，请注意休息，合理安排学习与生活。';

/**
 * The scene must be ready before `show` runs, since a box is added to the running scene. The
 * advance afterwards gives the images time to load and the box time to open.
 */
async function onScene(show: () => void): Promise<void> {
  await tourScene();
  show();
  await advance(600);
}

export default {
  'ui/msg': () => onScene(() => ShowMsg('网络连接失败，请检查网络后重试。', ['重试'])),
  'ui/msg/decline': () =>
    onScene(() =>
      ShowMsg('Do you really want to leave the fight? Your family loses this round.', ['Leave', 'Stay']),
    ),
  'ui/msg/cost': () =>
    onScene(() =>
      ShowMsg('开启狗狗等级系统？', ['开启'], null, null, null, 2, { item_id: 10005, item_amount: 1200 }),
    ),
  'ui/msg/left': () =>
    onScene(() =>
      ShowMsg(MINORS, ['知道了'], null, null, null, 0, null, '温馨提示', { align: 'left', fontsize: 21 }),
    ),
  'ui/msg/long': () =>
    onScene(() => ShowLongMsg([MINORS, 'The second paragraph is short.', MINORS, MINORS], '更新公告')),
  'ui/tips': () => onScene(() => ShowTips('金币不足')),
  'ui/tips/long': () =>
    onScene(() => ShowTips('Your friend has already received a gift from you today. Come back tomorrow!')),
} satisfies TourStops;
