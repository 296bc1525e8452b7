/*
 * Shows a set of rewards on the award page in a form that depends on their number. `showGifts`
 * adds the rewards up first, then has `sideBySide` or `inRows` fill the page. Both return the
 * timelines to open and close with, plus the item images, and `view.present` takes over from
 * there. The images are passed on only if the rewards are to fly.
 */
import { type Handler, type Node, Timeline } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { type AwardItem, addUp, iconOf } from './AwardItem';
import type { AwardForm, CommonGetAwardView } from './CommonGetAwardView';
import { showRewardItem } from './showItems';

export interface CommonAward {
  data: readonly AwardItem[];
  /** Puts a single reward on a tray. */
  with_bg?: boolean;
  /** Coins and strength fly to their counters. */
  flyAni?: boolean;
  /** A caption, such as what the rewards are for. Those that come by themselves need one. */
  desc?: string | undefined;
}

/** Shows rewards: one alone, two or three side by side, more in rows. */
export function showGifts(view: CommonGetAwardView, award: CommonAward, done: Handler): void {
  const { flyAni, with_bg = false, desc = '' } = award;
  // The form is chosen by the number left after adding up, not by the length of the data passed
  // in.
  const rewards = addUp(award.data);
  view.labDesc.text = desc;
  const { images, ...timelines } =
    rewards.length > 3 ? inRows(view, rewards) : sideBySide(view, rewards, with_bg);
  view.present({ rewards, ...timelines, done, ...(flyAni && { flyFrom: images }) });
}

type Shown = Pick<AwardForm, 'opening' | 'ending'> & { images: Node[] };

function sideBySide(view: CommonGetAwardView, data: readonly AwardItem[], with_bg: boolean): Shown {
  const forms = [
    { box: view.OneGiftBox, opening: view.open1, ending: view.close1 },
    { box: view.doubleGiftBox, opening: view.open2, ending: view.close2 },
    { box: view.tripleGiftBox, opening: view.open3, ending: view.close3 },
  ];
  // The forms are indexed by count, so this needs one to three rewards; two pick `doubleGiftBox`.
  const { box, ...timelines } = forms[data.length - 1]!;
  box.visible = true;
  // Slots that a box doesn't have are skipped, so one loop serves all three boxes.
  const slots = [1, 2, 3].flatMap((n) => box.getChildByName(`item${n}`) ?? []);
  const images = data.map((reward, i) => showRewardItem(slots[i]!, reward));
  // A single reward is filled in twice, with a tray and bare, and `with_bg` decides which is
  // visible.
  if (data.length === 1) {
    slots[0]!.visible = with_bg;
    view.boxBare.visible = !with_bg;
    view.itemImg.skin = iconOf(data[0]!);
    view.contentLabel.text = makeSplitNumberText(data[0]!.amount);
  }
  return { ...timelines, images };
}

const ROW = 168;
const COLUMNS = 4;
const ROWS_IN_SIGHT = 3;
const [FIRST_MS, APART_MS, POP_MS] = [180, 50, 230];

function inRows(view: CommonGetAwardView, rewards: readonly AwardItem[]): Shown {
  const { listGifts: list, boxBand, btnShowoff, labDesc } = view;
  // Five rewards need two rows, 336 high. From nine on it stays at three rows, 504, and the rest
  // has to be scrolled to.
  const height = ROW * Math.min(Math.ceil(rewards.length / COLUMNS), ROWS_IN_SIGHT);
  list.visible = true;
  list.height = height;
  list.array = rewards;
  // Index of the first gift in an incomplete last row, which is centred. With 10 rewards it is 8,
  // and the last two move right by 2 / 2 = 1 cell. With 8 it is 8 as well, which no gift reaches,
  // so none moves.
  const lastRow = rewards.length - (rewards.length % COLUMNS);
  list.onRender(view, (cell, reward: AwardItem, i) => {
    const gift = cell.getChildByName('gift');
    showRewardItem(gift, reward);
    if (i >= lastRow) gift.x += (cell.width * (COLUMNS - (rewards.length % COLUMNS))) / 2;
  });
  // The band grows only if the list plus 60 exceeds it. With a band of 400 and a list of 504 it
  // grows by 164, and the button and caption move down by 82.
  const wider = Math.max(0, height + 60 - boxBand.height);
  boxBand.height += wider;
  btnShowoff.y += wider / 2;
  labDesc.y += wider / 2;
  const gifts = rewards.flatMap((_, i) => list.getCell(i)?.getChildByName('gift') ?? []);
  for (const [i, gift] of gifts.entries()) {
    // Gifts start invisible and pop up in turn, 50 ms apart: the tenth waits 180 + 9 * 50 = 630 ms
    // and is full size at 860 ms.
    gift.scale(0);
    const pop = new Timeline(gift).wait(FIRST_MS + i * APART_MS);
    pop.append(gift, { scaleX: 1, scaleY: 1 }, POP_MS, 'backOut').play();
  }
  const images = gifts.map((gift) => gift.getChildByName('imgItem')!);
  return { opening: view.openMore, ending: view.closeMore, images };
}
