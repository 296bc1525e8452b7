/*
 * Fills the announcement page from the table row and closes it again. `show` looks up the row,
 * rebuilds the panel, puts the foot below the texts and passes the panel to `fitWindow` before the
 * view opens. An unknown id destroys the view first, so nothing is recorded as closed.
 */
import { notify } from '#core/GameFacade';
import { instanceViewChildComponentEx, type Label } from '#engine';
import * as ui from '#ui/pages';
import { fitWindow, renderParsedContent } from '#ui/rule/renderParsedContent';
import { getAnnouceContentConfig } from './announcements';
import { markClosed } from './dueAnnouncement';

const HIGHEST = 980;
const FOOT_GAP = 60;
const FOOT_MARGIN = 20;
const NARROWER = 80;

/** Shows one announcement. */
export class AnnounceView extends ui.game.AnnouncementUI {
  private announceId = -1;

  override init(): void {
    super.init();
    Object.assign(this.panel, { elasticBackTime: 150, elasticDistance: 50 });
    this.btnDone.onClick(this, this.closeView);
    this.imgBlack.onClick(this, this.closeView);
  }

  /** Closes without appearing if the announcement doesn't exist. */
  show(id: number): void {
    const news = getAnnouceContentConfig()[id];
    if (!news) return this.destroy();
    this.announceId = id;
    this.labelHeading.text = news.cHeading ?? '';
    this.panel.destroyChildren();
    renderParsedContent(this.panel, news.cParseContent ?? [], NARROWER);
    this.addFoot(news.cFootTime ?? '');
    fitWindow(this.clickArea, this.panel, HIGHEST);
    this.openView();
  }

  /**
   * Both the button and the mask lead here. The id is stored only while no close is under way, so
   * a second tap doesn't write it again.
   */
  override closeView(): void {
    if (!this.closing) markClosed(this.announceId);
    super.closeView();
  }

  override closeComplete(): void {
    super.closeComplete();
    notify('SHOW_KEFU');
  }

  private addFoot(time: string): void {
    const { panel } = this;
    const foot = instanceViewChildComponentEx('game/Announcement1', 'boxFoot');
    if (!foot) return;
    foot.getChildByName<Label>('labelFootTime')!.text = time;
    // `contentHeight` is read before the foot is added, so it covers the texts alone and the foot
    // starts 60 below them.
    foot.pos(panel.width - foot.width - FOOT_MARGIN, panel.contentHeight + FOOT_GAP);
    panel.addChild(foot);
    panel.refresh();
  }
}
