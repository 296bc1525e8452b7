/*
 * Shows a configured rule text in a window that adapts its height. The mediator binds the button
 * and passes opening and closing on to the view, while `preparedata` puts the content in.
 */
import { VexaMediator } from '#scene/VexaMediator';
import * as ui from '../pages';
import { fitWindow, type ParsedContent, renderParsedContent } from './renderParsedContent';

const HIGHEST = 1040;

/** A table row with a feature's rules. */
export interface RuleDescription {
  cHeading: string;
  cParseContent: readonly ParsedContent[];
}

class RuleDescMediator extends VexaMediator<RuleDescView> {
  static override readonly NAME = 'RuleDescMediator';

  override init(): void {
    this.view.btnDone.onClick(this, this.closeView, { throttle: 1000 });
  }

  openView(): void {
    this.view.openView();
  }

  closeView(): void {
    this.view.closeView();
  }
}

/** Shows a description under its heading. Closing hides it, so that it can be filled and opened again. */
export class RuleDescView extends ui.game.operatingActivities.Rule01UI {
  static readonly mediator = RuleDescMediator;

  override init(): void {
    super.init();
    Object.assign(this.panel, { elasticBackTime: 150, elasticDistance: 50 });
  }

  /**
   * The order matters. `renderParsedContent` starts at the panel's `contentHeight`, so old parts
   * must be gone first, and `fitWindow` needs the height of the new ones. Scrolling back to 0
   * matters for a reused view that was left scrolled down.
   */
  preparedata({ cHeading, cParseContent }: RuleDescription): void {
    for (const label of [this.mailHead, this.mailContent, this.mailFoot]) label.text = '';
    this.panel.destroyChildren();
    this.labelHeading.text = cHeading;
    renderParsedContent(this.panel, cParseContent);
    fitWindow(this.clickArea, this.panel, HIGHEST);
    this.panel.scrollValue = 0;
  }

  override closeComplete(): void {
    this.visible = false;
  }
}
