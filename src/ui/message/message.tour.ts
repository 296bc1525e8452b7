import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { ShowTips } from '../tips/ShowTips';
import { ShowLongMsg } from './ShowLongMsg';
import { ShowMsg } from './ShowMsg';

const MINORS =
  '根据国家相关规定，未成年人仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏。您今日的游戏时间已经用完，请注意休息，合理安排学习与生活。';

async function ask(show: () => void, language?: 'cn' | 'en'): Promise<void> {
  await tourScene(language);
  show();
}

export default {
  'ui/msg': () => ask(() => ShowMsg('网络连接失败，请检查网络后重试。', ['重试'])),
  'ui/msg/decline': () =>
    ask(
      () =>
        ShowMsg('Do you really want to leave the fight? Your family loses this round.', ['Leave', 'Stay']),
      'en',
    ),
  'ui/msg/cost': () =>
    ask(() =>
      ShowMsg('开启狗狗等级系统？', ['开启'], null, null, null, 2, { item_id: 10005, item_amount: 1200 }),
    ),
  'ui/msg/left': () =>
    ask(() =>
      ShowMsg(MINORS, ['知道了'], null, null, null, 0, null, '温馨提示', { align: 'left', fontsize: 21 }),
    ),
  'ui/msg/long': () =>
    ask(() => ShowLongMsg([MINORS, 'The second paragraph is short.', MINORS, MINORS], '更新公告')),
  'ui/tips': () => ask(() => ShowTips('金币不足')),
  'ui/tips/long': () =>
    ask(() => ShowTips('Your friend has already received a gift from you today. Come back tomorrow!')),
} satisfies TourStops;
