/*
 * Opens a pop-up with one row of rewards. `ShowRewardsSet` waits for the page's assets, then
 * builds a view, fills it and adds it to the running scene before opening it. The view fits its
 * row to the number of rewards, and `drawReward` paints each cell. `init` must run before `fill`,
 * which needs the page's list to exist.
 */
import { toBigNumberDecimalString } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import type { Image, Label, Node } from '#engine';
import { AssetsManager } from '#res/AssetsManager';
import { ResManager } from '#res/ResManager';
import * as ui from '../../pages';
import { iconOf } from '../AwardItem';

export interface ListedReward {
  type: number;
  /** A number, or a text to show as it is. */
  amount: number | string;
  /** Overrides the item's icon. */
  icon?: string;
}

const CELL = 130;
const MARGIN = 20;
/** The gap at which four rewards fit. */
const CLOSE_GAP = 8;

/** Lists rewards above the calling page, or above all pop-ups. Each call opens a new list. */
export function ShowRewardsSet(
  parent: Node | null,
  title: string,
  rewards: readonly ListedReward[],
  tips?: string,
): void {
  AssetsManager.loadUIAssets(ShowRewardsView, parent ?? ShowRewardsSet, (ok) => {
    const scene = getRunningScene();
    // If loading failed or no scene is running by now, nothing opens and the caller isn't told.
    if (!ok || !scene) return;
    const view = new ShowRewardsView();
    view.init();
    view.fill(rewards);
    if (title) view.labTitle.text = title;
    if (tips !== undefined) view.chuznhongdu.text = tips;
    view.zOrder = parent ? parent.zOrder + 1 : UI_ZORDER_POPUP;
    view.visible = false;
    scene.addChildToCenter(view);
    view.openView();
  });
}

/** A row of rewards; four and more scroll. */
export class ShowRewardsView extends ui.game.GetBoneUI {
  override init(): void {
    super.init();
    this.time.visible = false;
    this.done.onClick(this, this.closeView);
  }

  fill(rewards: readonly ListedReward[]): void {
    const { list } = this;
    const count = rewards.length;
    // Up to three rewards narrow the list to its content: three take 40 + 2 * 32 + 390 = 494. Four
    // keep the layout's width of 550 and fit by a smaller gap: 4 * 130 + 3 * 8 = 544. Longer lists
    // keep the gap of 32 and scroll.
    if (count < 4) {
      list.width = 2 * MARGIN + (count - 1) * list.gapX + count * CELL;
      list.centerX = MARGIN;
    } else if (count === 4) list.gapX = CLOSE_GAP;
    list.elasticDistance = 50;
    list.elasticBackTime = 50;
    list.onRender(this, (row, reward: ListedReward) => drawReward(row.getChildByName('gift'), reward));
    list.array = rewards;
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }
}

function drawReward(gift: Node, { type, amount, icon }: ListedReward): void {
  const image = gift.getChildByName<Image>('imgItem')!;
  // The icon is looked up with an amount of 1, since the real one may be a text. If no path
  // results, the image keeps its skin.
  const skin = icon ? ResManager.getResDir(icon) : iconOf({ type, amount: 1 });
  image.skin = skin || image.skin;
  gift.getChildByName<Label>('labelNum')!.text =
    typeof amount === 'string' ? amount : toBigNumberDecimalString(amount);
}
