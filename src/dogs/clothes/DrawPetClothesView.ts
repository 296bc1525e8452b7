/*
 * Builds the page and switches between its tabs. Both panels work directly on the view's nodes;
 * `selectTab` shows one box, hides the other and has the matching panel refresh itself.
 */
import { STILL_SPINNING } from '#config/TextId';
import { tip } from '#config/tip';
import * as ui from '#ui/pages';
import { DrawPetClothesMediator } from './DrawPetClothesMediator';
import { DrawPanel } from './draw/DrawPanel';
import { WardrobePanel } from './wardrobe/WardrobePanel';

export enum Tab {
  Draw,
  Wardrobe,
}

/** The clothes page: the draw on one tab, the wardrobe on the other. */
export class DrawPetClothesView extends ui.game.petBreed.dogClothesShopUI {
  static readonly mediator = DrawPetClothesMediator;

  /**
   * Field initialisers run right after the base constructor, and the nodes must exist by then:
   * `DrawPanel` already reads `btnDraw` in its constructor.
   */
  readonly drawPanel = new DrawPanel(this);
  readonly wardrobePanel = new WardrobePanel(this);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tabDraw.onClick(this, () => this.selectTab(Tab.Draw));
    this.tabWardrobe.onClick(this, () => this.selectTab(Tab.Wardrobe));
    this.loop.play(0, true);
  }

  selectTab(tab: Tab): void {
    const isDraw = tab === Tab.Draw;
    if ((isDraw ? this.boxDraw : this.boxWardrobe).visible) return;
    // Checked after the visible tab has returned, so tapping the current tab during a spin gives
    // no tip.
    if (this.drawPanel.wheel.isDrawing()) return tip(STILL_SPINNING);
    this.boxDraw.visible = this.tabDraw.selected = isDraw;
    this.boxWardrobe.visible = this.tabWardrobe.selected = !isDraw;
    this.switchTab.play();
    if (isDraw) this.drawPanel.show();
    else this.wardrobePanel.showClothesCompose();
  }
}
