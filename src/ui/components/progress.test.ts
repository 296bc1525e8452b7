/*
 * Drives two progress boxes through their animations and reads back positions, texts and visible
 * markers. Both boxes get their repeated parts, gifts and degree marks, from the page that holds
 * them, so `Page` supplies these and the boxes are added to it before use. Their fixed parts are
 * found by child name, which is why the setup names each one. Bars move over time, so the tests
 * advance the clock before checking a final state.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Box, clock, Handler, Image, Label, type Node, ProgressBar, View } from '#engine';
import { press } from '#engine/input/testing';
import { testScene } from '#testing/testScene';
import { GiftProgressBox } from './GiftProgressBox';
import type { Milestone } from './giftTip';
import { HeadMoveProgressBox } from './HeadMoveProgressBox';

const named = <T extends Node>(node: T, childName: string): T => Object.assign(node, { childName });

/** A page that creates the repeated parts of progress boxes. */
class Page extends View {
  /**
   * The order of children matters: `signs` skips the first, the picture, and reads the markers
   * behind it.
   */
  createProgressItem(): Node {
    const gift = new Box().size(60, 60);
    gift.visible = false;
    gift.addChild(new Image().size(60, 60));
    for (const name of ['giftCanNotGet', 'giftHasGot']) gift.addChild(named(new Box(), name));
    return gift;
  }
  createHeadMoveDegreeBox(): Node {
    const mark = new Box();
    mark.addChild(named(new Label(), 'degreeText'));
    return mark;
  }
}

let page: Page;
beforeEach(() => {
  page = new Page();
  testScene().addToScene(page.pos(100, 300));
});

describe('a bar with gifts', () => {
  const coins = [{ type: 10001, amount: 12000 }];
  const details = [
    {
      reward_list: [
        { icon: 'a.png', attr: 'x2' },
        { icon: 'b.png', attr: 'x3' },
      ],
    },
    { reward_list: [] },
  ];
  let box: GiftProgressBox;
  let milestones: Milestone[];

  beforeEach(() => {
    box = page.addChild(new GiftProgressBox());
    const bar = box.addChild(named(new ProgressBar().size(400, 40), 'progressBar'));
    bar.sizeGrid = '0,20,0,20';
    box.addChild(named(new Label(), 'progressNum'));
    const tip = box.addChild(named(new Box(), 'awardTipImage'));
    for (const part of ['rew1', 'rew2']) {
      tip.addChild(named(new Image(), `${part}Img`));
      tip.addChild(named(new Label().size(50, 20), `${part}Label`));
    }
    tip.addChild(named(new Image().size(50, 20), 'imgTan'));
    tip.visible = false;
    // Built anew for each test, because tests and the box itself change the statuses. The last two
    // share index 100, and status 7 is one that has no marker.
    milestones = [
      { index: 25, status: 2, reward_list: coins },
      { index: 50, status: 1, reward_list: coins },
      { index: 100, status: 0, details },
      { index: 100, status: 7 },
    ];
  });

  const part = <T extends Node>(name: string) => box.getChildByName<T>(name)!;
  const progress = (cur_num: number) => ({ cur_num, max_num: 100, reward_progress: milestones });
  /** Which of each gift's markers are visible: not reached, claimed and glow. */
  const signs = () => box.giftItemList.map((gift) => gift.children.slice(1).map(({ visible }) => visible));

  it('fills up, then shows each gift’s status', () => {
    box.initProgressItemList(progress(50));
    // A gift is centred on its share of the bar: index 25 of 400 is 100, less half of its width of
    // 60, gives 70.
    expect(box.giftItemList.map(({ x, y }) => [x, y])).toEqual([
      [70, -5],
      [170, -5],
      [370, -5],
      [370, -5],
    ]);
    box.updateProgress(progress(50));
    clock.advance(200);
    // Halfway through the animation no gift is shown yet.
    expect(box.giftItemList.map(({ visible }) => visible)).toEqual([false, false, false, false]);
    clock.advance(200);
    // The label follows the fill of the bar, not the plain ratio: 50 of 100 fills 0.475 and reads
    // 47%.
    expect(part<ProgressBar>('progressBar').value).toBeCloseTo(0.475);
    expect([part<Label>('progressNum').text, signs()]).toEqual([
      '47%',
      [
        [false, true, false],
        [false, false, true],
        [true, false, false],
        [false, false, false],
      ],
    ]);

    // The new status is not picked up by an update to 40, which is lower than the 50 already
    // shown. After a reset, the update to 130 turns on the glow, and the label stops at 100%.
    milestones[2]!.status = 1;
    box.updateProgress(progress(40));
    clock.advance(400);
    expect(signs()[2]).toEqual([true, false, false]);
    box.resetProgressVaule();
    box.updateProgress(progress(130));
    clock.advance(400);
    expect([part<Label>('progressNum').text, signs()[2]]).toEqual(['100%', [false, false, true]]);
  });

  it('claims a gift with a press, once, or shows what is in it', () => {
    const claimed: unknown[] = [];
    box.setGetRewardFunction(Handler.many(null, (touch) => claimed.push(touch.currentTarget?.dataSource)));
    box.initProgressItemList(progress(50));
    // Sets the markers directly, without waiting for the bar.
    for (const [index, { status }] of milestones.entries()) box.updateProgressItem(index, status);
    const [taken, open, locked, inert] = box.giftItemList as [Node, Node, Node, Node];
    // It lies exactly on top of `locked`, as both have index 100, so it is moved away to leave
    // that one free to press.
    inert.x = 500;
    press(open)();
    press(open)();
    // The second press adds nothing: the list holds index 1 once.
    expect([claimed, inert.takesTouches]).toEqual([[1], false]);

    const tip = part('awardTipImage');
    // The first four children are picture and label of each reward; the fifth, 'imgTan', is left
    // out.
    const rewards = () =>
      tip.children.slice(0, 4).map((one) => (one instanceof Image ? one.skin : (one as Label).text));
    press(taken)();
    expect([tip.visible, tip.x, tip.y, rewards().slice(0, 2)]).toEqual([
      true,
      75,
      -15,
      ['game/union/icon_gold01.png', '12,000'],
    ]);
    press(locked)();
    // This gift has `details` instead of a reward list. The tip shows the rewards of the first
    // entry, with 'game/' put before each icon.
    expect(rewards()).toEqual(['game/a.png', 'x2', 'game/b.png', 'x3']);
    box.hideItemReward();
    expect(tip.visible).toBe(false);
    // The status is also written to the caller's milestone object, not just to the markers.
    box.updateProgressItem(1, 2);
    expect([milestones[1]!.status, signs()[1]]).toEqual([2, [false, true, false]]);
  });
});

describe('a window on a long scale', () => {
  let box: HeadMoveProgressBox;
  let bar: ProgressBar;
  // The first two children are the bar and 'firstPos'; the marks come after them.
  const marks = () =>
    box.children.slice(2).map((mark) => [mark.x, mark.y, mark.getChildByName<Label>('degreeText')?.text]);

  beforeEach(() => {
    box = page.addChild(new HeadMoveProgressBox().size(110, 20));
    bar = box.addChild(named(new ProgressBar().size(110, 20), 'rewardProgress'));
    box.addChild(named(new Box().pos(10, 90), 'firstPos'));
    box.setShowTip(String);
  });

  it('scrolls its marks each time one is passed', () => {
    box.init(0, 100);
    // The bar is 110 wide and shows 11 degrees, so a degree takes 10: mark 5 stands at 50, and the
    // fill times 11 is the number of degrees.
    box.showDegree(4);
    clock.advance(1100);
    expect([bar.value * 11, marks()]).toEqual([
      4,
      [
        [50, 10, '5'],
        [100, 10, '10'],
      ],
    ]);
    // Reaching mark 5 scrolls the window, but only with the animation. Afterwards mark 5 stands at
    // the x of 'firstPos', 10, so the window starts at 4 and the fill is 5 − 4 = 1.
    box.showDegree(5);
    expect(marks().map(([x]) => x)).toEqual([50, 100]);
    clock.advance(1100);
    expect([Math.round(bar.value * 11), marks()]).toEqual([
      1,
      [
        [10, 10, '5'],
        [60, 10, '10'],
      ],
    ]);
    box.showDegree(6);
    clock.advance(1100);
    expect([Math.round(bar.value * 11), marks()[0]]).toEqual([2, [10, 10, '5']]);
    box.showDegree(9);
    // Shown while the move to 9 has had no time to run. The passed mark 5 is gone at once, and
    // mark 10 still stands at (10 − 4) × 10 = 60.
    box.showDegree(10);
    expect(marks()[0]).toEqual([60, 10, '10']);
    // Going back takes effect without any animation: the window starts at 0 again.
    box.showDegree(3);
    expect([bar.value * 11, marks()[0]]).toEqual([3, [50, 10, '5']]);
  });

  it('stops at the end of the scale, and can grow upwards', () => {
    box.rot = -90;
    box.init(0, 12);
    // At 12 the window can't go beyond the end of the scale, so it covers 1 to 12 and the bar is
    // full with 11 degrees.
    for (const [degree, filled] of [
      [3, 3],
      [12, 11],
    ] as const) {
      box.showDegree(degree);
      clock.advance(1100);
      expect(Math.round(bar.value * 11)).toBe(filled);
    }
    // Marks lie 5 apart, in step with the end: 12, 7, 2. Turned upwards, a higher degree has a
    // smaller y, and x is half of the width, 55.
    expect(marks()).toEqual([
      [55, 90, '2'],
      [55, 40, '7'],
    ]);
  });
});
