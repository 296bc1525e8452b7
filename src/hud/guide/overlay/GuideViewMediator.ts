import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { GuideNode } from '#ui/components/guideNodes';
import { guideProxy } from '../GuideProxy';
import { type GuideTaskRow, getGuideTaskInfo } from '../guideTasks';
import { isOnPage, isReachable } from '../target';
import { trackNewcomer } from '../trackNewcomer';
import { Finger } from './Finger';
import type { GuideView } from './GuideView';

declare module '#core/Notifications' {
  interface Notifications {
    /** The stages of a step: its start, and the ends of its opening dialogue, its finger and its closing dialogue. */
    START_GUIDE: number;
    GUIDE_PREDIALOG_FINISH: { guideId: number };
    GUIDE_HAND_FINISH: void;
    GUIDE_POSTDIALOG_FINISH: number;
  }
}

/** Steps that wait for an animation before they start, in milliseconds. */
const START_DELAYS: Readonly<Record<number, number>> = { 10003: 3000, 10008: 800 };
/** Steps whose target is on a page that is still opening. */
const ON_OPENING_PAGES = [
  10002, 10014, 10021, 10022, 10023, 10024, 10025, 10030, 10035, 10036, 10037, 10041, 10042, 10044,
];
const fingerDelay = (id: number) => (id === 10006 ? 600 : ON_OPENING_PAGES.includes(id) ? 300 : 20);
/** How long a step waits for a target that is out of reach. */
const TARGET_WAIT_MS = 1500;

/** Runs one step: opening dialogue, finger, report and closing dialogue. */
export class GuideViewMediator extends VexaMediator<GuideView> {
  static override readonly NAME = 'GuideViewMediator';

  override readonly notifications = {
    START_GUIDE: (guideId: number) => this.schedule(guideId),
    GUIDE_PREDIALOG_FINISH: ({ guideId }: { guideId: number }) => this.afterOpening(guideId),
    GUIDE_HAND_FINISH: () => this.afterFinger(),
    GUIDE_POSTDIALOG_FINISH: (guideId: number) => notify('END_GUIDE', guideId),
    // The next step may have begun already, because the command has run first.
    END_GUIDE: (guideId: number) => guideId === this._guideTaskInfo?.iGuideId && this.hold(false),
    STOP_POSSIBLE_GUIDE: () => this.view.destroy(),
  };

  private _guideTaskInfo!: GuideTaskRow;
  private finger: Finger | null = null;
  /** What the step is waiting to do. */
  private pending = () => {};

  private schedule(guideId: number): void {
    const step = getGuideTaskInfo(guideId);
    if (!step) return;
    this.finger?.end();
    this.hold(false);
    this._guideTaskInfo = step;
    // A step that starts by itself doesn't speak over a pop-up, or about a button that isn't there.
    const start = guideProxy().guideId === guideId ? () => this.startWhenFree() : () => this.start();
    this.after(START_DELAYS[guideId] ?? 0, start);
  }

  /** A step on an open page starts at once. One in the scene takes its turn with the pop-ups. */
  private startWhenFree(): void {
    this.awaitTarget((node) => {
      if (!node || isOnPage(node)) return this.start();
      const start = () => this.pending === start && this.awaitTarget(() => this.start());
      this.pending = start;
      showInTurn(start, this);
    });
  }

  /** From its first word on, a step isn't interrupted, also not before its finger appears. */
  private hold(isHeld: boolean): void {
    this.view.holdsPopUps = isHeld;
  }

  private start(): void {
    this.hold(true);
    const { iGuideId: guideId, iPreDialogId, iHand } = this._guideTaskInfo;
    if (iPreDialogId > 0) this.speak(iPreDialogId, 'GUIDE_PREDIALOG_FINISH', { guideId });
    else if (iHand > 0) notify('GUIDE_PREDIALOG_FINISH', { guideId });
    else notify('GUIDE_HAND_FINISH');
  }

  private afterOpening(guideId: number): void {
    // The dialogue may belong to a step that has been replaced since.
    if (guideId !== this._guideTaskInfo?.iGuideId) return;
    if (this._guideTaskInfo.iHand <= 0) return notify('GUIDE_HAND_FINISH');
    this.after(fingerDelay(guideId), () => this.awaitTarget((node) => this.showFinger(node)));
  }

  private showFinger(node?: GuideNode): void {
    if (!node) return notify('GUIDE_HAND_FINISH');
    this.finger = new Finger(this.view, node, this._guideTaskInfo.iHand, (isPressed) => {
      if (isPressed) notify('GUIDE_HAND_FINISH');
      else this.awaitTarget((again) => this.showFinger(again));
    });
  }

  private afterFinger(): void {
    const { iGuideId, iPostDialogId } = this._guideTaskInfo;
    notify('REQ_DO_GUIDE_TASK', iGuideId);
    trackNewcomer({ sub_kind: 'hand_guide_finish', detail: { iGuideId } });
    if (iPostDialogId > 0) this.speak(iPostDialogId, 'GUIDE_POSTDIALOG_FINISH', iGuideId);
    else notify('END_GUIDE', iGuideId);
  }

  private speak(
    dialogId: number,
    endNotification: 'GUIDE_PREDIALOG_FINISH' | 'GUIDE_POSTDIALOG_FINISH',
    args: unknown,
  ): void {
    notify('TRIGGER_DIALOG', { mainId: String(dialogId), endNotification, isGuide: true, args });
  }

  /**
   * Continues once the target can be pressed, or without it if the player was quicker and has pressed it already. If that
   * takes too long, the step ends without a report.
   */
  private awaitTarget(then: (node?: GuideNode) => void, deadline = clock.now + TARGET_WAIT_MS): void {
    const { iGuideId, cNodeName } = this._guideTaskInfo;
    const node = guideProxy().getNode(cNodeName);
    if (isReachable(node)) then(node);
    else if (this.isOvertaken(node)) then();
    else if (clock.now < deadline) this.after(50, () => this.awaitTarget(then, deadline));
    else {
      guideProxy().postpone(iGuideId);
      notify('END_GUIDE', iGuideId);
    }
  }

  /** Whether the page that the step leads to is open already. */
  private isOvertaken(node: GuideNode | undefined): boolean {
    const { iGuideId } = this._guideTaskInfo;
    if (!node || isOnPage(node) || guideProxy().guideId !== iGuideId) return false;
    const next = guideProxy().nodeAfter(iGuideId);
    return isReachable(next) && isOnPage(next);
  }

  /** A step waits for one thing at a time, so this replaces whatever was pending. */
  private after(ms: number, action: () => void): void {
    this.pending = action;
    clock.clear(this, this.runPending);
    if (ms > 0) clock.once(ms, this, this.runPending);
    else action();
  }

  private runPending(): void {
    this.pending();
  }
}
