/*
 * Builds one popup with a gift bar, a scrolling progress bar and a news label, and brings each
 * into a state worth looking at. `show` loads the atlases, registers the layout, adds the page and
 * then feeds the components their data. The page also supplies the factory methods through which
 * components get their repeated pieces.
 */
import { buildNode, Handler, loadAll, type Node, useLayouts, View } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import '../components';
import { bar, barGift, box, giftBar, image, label, type Piece, popup } from '../kit';
import type { FloattingLabel } from './FloattingLabel';
import type { GiftProgressBox } from './GiftProgressBox';
import type { HeadMoveProgressBox } from './HeadMoveProgressBox';

/**
 * The box has no size, so its origin is the point that gets placed on the bar. The plate is
 * centred on it, as -36 + 72 / 2 = 0, and ends 30 units above it.
 */
const mark = box(
  { width: 0, height: 0 },
  image('game/common/plate_gold.png', { x: -36, y: -70, width: 72, height: 40 }),
  label('heading', '', {
    name: 'degreeText',
    x: -36,
    y: -72,
    width: 72,
    height: 40,
    fontSize: 24,
    align: 'center',
  }),
);

/** A progress bar that shows one section of a long track. */
const way = (name: string, props: { x: number; y: number; rot: number }): Piece => ({
  type: 'uibehavior.HeadMoveProgressBox',
  props: { name, width: 520, height: 28, ...props },
  child: [
    bar('green', { x: -6, y: -6, width: 532 }, { visible: false }),
    {
      type: 'ProgressBar',
      props: {
        name: 'rewardProgress',
        skin: 'game/common/bar_green.png',
        sizeGrid: '0,18,0,18',
        width: 520,
        height: 28,
      },
    },
    box({ name: 'firstPos', x: 48, y: 14 }),
  ],
});

const layout = popup({
  width: 660,
  height: 640,
  title: 'Components',
  child: [
    giftBar({ name: 'gifts', x: 40, y: 150, width: 500 }),
    way('way', { x: 42, y: 340, rot: 0 }),
    {
      type: 'uibehavior.FloattingLabel',
      props: { name: 'news', x: 40, y: 420, width: 520, height: 32, fontSize: 26, color: '#6a4127' },
    },
  ],
});

class Page extends View {
  static readonly uiPage = 'game/Components';
  declare clickArea: Node;

  createProgressItem(): Node {
    return buildNode(barGift() as never);
  }
  /**
   * Called by `HeadMoveProgressBox.init` on its parent view, once per mark.
   */
  createHeadMoveDegreeBox(): Node {
    return buildNode(mark as never);
  }
  part<T extends Node>(name: string): T {
    return this.clickArea.getChildAt(1)!.getChildByName<T>(name)!;
  }
}

async function show(): Promise<void> {
  const scene = await tourScene();
  await new Promise((resolve) => loadAll(['game/common.atlas', 'game/icons.atlas'], scene, resolve));
  // The key equals `Page.uiPage`, and the layout is registered before the page is created.
  useLayouts({ 'game/Components': layout });
  const page = new Page();
  scene.addChildToCenter(page);

  const gifts = page.part<GiftProgressBox>('gifts');
  const reward_list = [{ type: 10001, amount: 12000 }];
  // Gives gifts at 30, 60 and 90 with status 2, 1 and 0: with 65 reached, the first is claimed,
  // the second claimable and the third still ahead.
  const steps = [2, 1, 0].map((status, i) => ({ status, index: 30 * i + 30, reward_list }));
  const data = { cur_num: 65, max_num: 100, reward_progress: steps };
  gifts.setGetRewardFunction(Handler.many(null, () => {}));
  gifts.initProgressItemList(data);
  gifts.updateProgress(data);

  const walk = page.part<HeadMoveProgressBox>('way');
  // The formatter must be set before `showDegree`, or the marks get no text.
  walk.setShowTip(String);
  walk.init(0, 100);
  walk.showDegree(12);
  // Degree 13 fills 13 % 5 + 1 = 4 degrees of the window, which therefore starts at 9. The marks
  // read 10 and 15, and the bar moves to 4 / 11.
  walk.showDegree(13);
  page.part<FloattingLabel>('news').text =
    '恭喜玩家小白的主人成功培育出一只 SSS 级柯基犬，全服玩家都来围观吧！';
  await advance(1200);
  gifts.giftItemList[2]!.event('press', { currentTarget: gifts.giftItemList[2]! } as never);
  await advance(400);
}

export default { 'ui/components': show } satisfies TourStops;
