import { getUIScale } from '#core/scene/screen';
import { Graphics, Label, stage } from '#engine';
import * as ui from '#ui/pages';
import { LogPanelMediator } from './LogPanelMediator';

/** Caps the list, so that an error logged every frame can't exhaust memory. */
const MAX_LINES = 200;
const GAP = 10;

/** A log overlay for testers. Once opened, it stays on the stage for the rest of the run. */
export class LogPanel extends ui.game.LogPanelUI {
  static readonly mediator = LogPanelMediator;
  private readonly lines: Label[] = [];

  constructor() {
    super();
    for (const key of [this.labDrag, this.labAnchor, this.labLogSwitch]) {
      const plate = new Graphics().roundRect(0, 0, key.width, key.height, 8, '#777272').pos(key.x, key.y);
      this.boxSettting.addChildAt(plate, 0);
    }
    stage.on('resize', this, this.fit);
    this.fit();
  }

  /** Appends a line, and scrolls to it if `scroll` is set. */
  appendLog(text: string, scroll: boolean): void {
    const { logPanel, lines } = this;
    const line = new Label();
    const style = {
      width: logPanel.width,
      wrap: true,
      fontSize: 30,
      color: '#ff0000',
      stroke: 6,
      strokeColor: '#ffffff',
    };
    Object.assign(line, style, { text });
    line.height = line.textHeight + 4;
    lines.push(line);
    logPanel.addChild(line);
    if (lines.length > MAX_LINES) lines.shift()?.destroy();
    this.refreshPanel();
    if (scroll) logPanel.scrollValue = logPanel.scrollMax;
  }

  /** Stacks the lines. */
  private refreshPanel(): void {
    let y = GAP;
    for (const line of this.lines) {
      line.y = y;
      y += line.height + GAP;
    }
    this.logPanel.refresh();
  }

  /** Scales the panel to cover the stage, in design units. */
  private fit(): void {
    const scale = getUIScale();
    this.size(stage.width / scale, stage.height / scale).scale(scale);
    this.logPanel.width = 0.9 * this.width;
  }
}
