import type { Point, Touch } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import type { LogPanel } from './LogPanel';

declare module '#core/Notifications' {
  interface Notifications {
    /** A line for the log panel. */
    EVENT_ADD_DEBUG_LOG: string;
  }
}

/** Fills the log panel, and lets testers drag its buttons out of the way. */
export class LogPanelMediator extends VexaMediator<LogPanel> {
  static override readonly NAME = 'LogPanelMediator';
  override readonly notifications = {
    EVENT_ADD_DEBUG_LOG: (text: string) => this.view.appendLog(text, this.autoScroll),
  };

  /** Whether the panel scrolls to each new line. */
  private autoScroll = true;
  /** Where the drag of the buttons started; null when not dragging. */
  private grip: Point | null = null;

  override init(): void {
    const { labDrag, labAnchor, labLogSwitch, logPanel } = this.view;
    labDrag.on('click', this, this.onSettingDrag).on('move', this, this.onSettingMove);
    labAnchor.on('click', this, () => {
      this.autoScroll = !this.autoScroll;
    });
    labLogSwitch.on('click', this, () => {
      logPanel.visible = !logPanel.visible;
    });
  }

  private onSettingDrag(touch: Touch): void {
    const { boxSettting, labDrag } = this.view;
    if (this.grip) this.grip = null;
    else {
      const { x, y } = this.pointOf(touch);
      this.grip = { x: x - boxSettting.x, y: y - boxSettting.y };
      boxSettting.right = boxSettting.bottom = undefined;
    }
    labDrag.text = this.grip ? 'Drag Stop' : 'Drag Enable';
  }

  private onSettingMove(touch: Touch): void {
    if (!this.grip) return;
    const { x, y } = this.pointOf(touch);
    this.view.boxSettting.pos(x - this.grip.x, y - this.grip.y);
  }

  private pointOf({ stageX, stageY }: Touch): Point {
    return this.view.globalToLocal({ x: stageX, y: stageY });
  }
}
