/*
 * Fills the bakery's main page from `donuts()`: both lists, the progress, the number owned and the
 * price of the next donut. The mediator calls the two update methods, while the tabs go through
 * `select`, which swaps the lists and updates them. `selectedIndex` is the state they share.
 */
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';
import { canMakeDonut, showDrawCostSpirit } from './cost';
import { DonutMakingViewMediator } from './DonutMakingViewMediator';
import { type DonutEntry, donuts } from './donuts';
import { showPickableDonut, showProgress } from './showDonut';

/**
 * The values serve as positions in `lists` and in the tab array of `init`, so all three must keep
 * the same order: 0 for the player's own, 1 for the collection.
 */
export enum DONUT_TAB_INDEX {
  MY_DONUT,
  COLLECT_DONUT,
}

/** The bakery's main page: the player's donuts, and the whole collection. */
export class DounutMakingView extends ui.game.main.DonutmakingUI {
  static readonly mediator = DonutMakingViewMediator;

  /**
   * Has to agree with the layout, which starts with the collection visible.
   */
  selectedIndex = DONUT_TAB_INDEX.COLLECT_DONUT;
  private readonly lists = [this.listMyDonut, this.listCollectDonut].map((list) =>
    list.onRender(this, (cell, donut: DonutEntry) => showPickableDonut(cell, donut, 'DonutMakingView')),
  );

  override init(): void {
    for (const [index, tab] of [this.tabLeft, this.tabRight].entries())
      tab.onClick(this, () => this.select(index));
    // Set by hand, because `select` returns early for the index that is already current.
    this.tabRight.selected = true;
    super.init();
  }

  updateDonuts(): void {
    const entries = donuts().entries();
    this.lists[DONUT_TAB_INDEX.MY_DONUT]!.array = entries.filter(({ own }) => own);
    this.lists[DONUT_TAB_INDEX.COLLECT_DONUT]!.array = entries;
    showProgress(this);
    const owned = donuts().getDonutInBag();
    // Counts pieces, not kinds: three of one kind and one of another give 4.
    this.labelHave.text = `${owned.reduce((sum, { amount }) => sum + amount, 0)}`;
    // The hint depends on the open tab too, which is why `select` ends in an update.
    this.boxNone.visible = this.selectedIndex === DONUT_TAB_INDEX.MY_DONUT && owned.length === 0;
  }

  updateInspiration(): void {
    showDrawCostSpirit(this.labelInspiration);
    this.btnMake.gray = !canMakeDonut();
  }

  private select(index: DONUT_TAB_INDEX): void {
    if (index === this.selectedIndex) return;
    this.selectedIndex = index;
    this.tabLeft.selected = this.listMyDonut.visible = index === DONUT_TAB_INDEX.MY_DONUT;
    this.tabRight.selected = this.listCollectDonut.visible = index === DONUT_TAB_INDEX.COLLECT_DONUT;
    this.updateDonuts();
    notify('PLAY_EFFECT', 'common_click');
  }
}
