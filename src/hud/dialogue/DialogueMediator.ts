/*
 * Plays conversations one at a time and queues those triggered meanwhile. Each step is drawn by
 * renderCurView as text or as an animation, and a tap, an answer, a timer or the animation's end
 * leads to advanceNextDialog, which draws the next step or ends the conversation. Ending announces
 * it first and then starts what is waiting. A step's timer and animation must be gone before the
 * next step begins, which is why each way out of a step passes through leaveStep.
 */
import { notify } from '#core/GameFacade';
import { getNowFormatDate } from '#core/time/dates';
import { clock, FrameAnimation, type Label, type Node, type Touch } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import type { BaseUIView } from '#scene/view/BaseUIView';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { trackNewcomer } from '../guide/trackNewcomer';
import { Conversation, OPTIONS_TAG, type OptionTag } from './Conversation';
import { endDialog } from './endDialog';
import { MS_PER_CHARACTER, Typewriter } from './Typewriter';
import { getDialogAniInfo, getMainDialogInfo } from './tables';

const MIN_AUTO_STEP_MS = 1500;

/** What the story page and the item page have in common. */
export interface DialoguePage extends BaseUIView {
  readonly dialogFullBg: Node;
  readonly boxMain: Node;
  /** Draws the current step. Returns the label for its text, and whether the player has to choose. */
  showStep(conversation: Conversation): { labelContent: Label; hasOptions: boolean };
}

/** Plays conversations on a page, one after another. */
export class DialogueMediator<V extends DialoguePage> extends VexaMediator<V> {
  protected conversation: Conversation | null = null;
  /** The conversations that were triggered while another was running. */
  private waiting: DialogTrigger[] = [];
  private readonly typewriter = new Typewriter();
  /**
   * The input that the current step accepts. During 'animation' neither taps nor answers count.
   */
  private awaits: 'tap' | 'option' | 'animation' = 'tap';
  private animation: FrameAnimation | null = null;

  override init(): void {
    this.view.on('click', this, this.onPageClick);
  }

  protected startDialog(trigger: DialogTrigger): void {
    const isSame = (other: DialogTrigger) =>
      other.mainId === trigger.mainId && other.endNotification === trigger.endNotification;
    if (this.conversation) {
      // Drops a repeat of the running or a waiting conversation. The same mainId with another
      // endNotification is kept, since a different feature waits for its end.
      if (![this.conversation.trigger, ...this.waiting].some(isSame)) this.waiting.push(trigger);
      return;
    }
    const rows = getMainDialogInfo(trigger.mainId);
    if (!rows || Object.keys(rows).length === 0) {
      GameLogger.LogError(`dialogId not exists ${trigger.mainId}`);
      return endDialog(trigger);
    }
    this.conversation = new Conversation(trigger, rows);
    this.view.visible = true;
    this.renderCurView(this.conversation);
  }

  /** Drops the tutorial's conversations without their end notifications. */
  protected stopGuide(): void {
    this.waiting = this.waiting.filter(({ isGuide }) => !isGuide);
    if (!this.conversation?.trigger.isGuide) return;
    // The order matters: a timer left running would advance the next conversation, and startDialog
    // would only queue again while this.conversation is set.
    this.leaveStep();
    this.conversation = null;
    this.startWaiting();
    if (!this.conversation) this.view.destroy();
  }

  /** Handles the tap label or an option, both of which work while the text is still being typed. */
  protected onButton(touch: Touch, tag?: OptionTag): void {
    // Otherwise the same tap would go on to onPageClick and could advance a second time.
    touch.stopPropagation();
    const { conversation } = this;
    if (!conversation || this.awaits !== (tag ? 'option' : 'tap')) return;
    notify('PLAY_EFFECT', 'common_click');
    // Must run before advancing, while subId still names the step with the choice. The second
    // answer of step 2 calls bindChoice[2][1].
    if (tag) conversation.trigger.bindChoice?.[conversation.subId]?.[OPTIONS_TAG.indexOf(tag)]?.();
    this.advanceNextDialog(tag);
    track(conversation);
  }

  /** For subclasses: the last conversation has ended. */
  protected onIdle(): void {}

  private onPageClick(): void {
    const { conversation } = this;
    // Unlike the tap label, a tap elsewhere on the page counts only once the text is fully typed.
    // On a step with answers it is tracked but doesn't advance.
    if (!conversation || this.awaits === 'animation' || !this.typewriter.isFinished) return;
    if (this.awaits === 'tap') this.advanceNextDialog();
    track(conversation);
  }

  private renderCurView(conversation: Conversation): void {
    const { subId, trigger, row } = conversation;
    notify('PLAY_EFFECT', 'ui_dialog_open');
    if (row.cMusic) notify(row.cMusic.includes('smile') ? 'PLAY_HAPPY_DIALOG' : 'PLAY_SAD_DIALOG');
    this.view.dialogFullBg.visible = row.iBgMask === 1;
    GameLogger.LogInfo(
      JSON.stringify({ mainId: trigger.mainId, subId, time: getNowFormatDate() }),
      'dialogue',
    );
    const isAnimation = row.cContent.startsWith('ANIMATION');
    this.view.boxMain.visible = !isAnimation;
    // "ANIMATION:tap" gives "tap". Without a colon, indexOf returns -1 and the whole content is
    // taken as the name.
    if (isAnimation) this.doAniDialog(row.cContent.slice(row.cContent.indexOf(':') + 1));
    else this.doTextDialog(conversation);
  }

  private doTextDialog(conversation: Conversation): void {
    const { labelContent, hasOptions } = this.view.showStep(conversation);
    const { iPlayType, cContent } = conversation.row;
    this.awaits = hasOptions ? 'option' : 'tap';
    this.typewriter.setContent(labelContent, conversation.text);
    if (hasOptions || iPlayType !== 0) return;
    // Two characters would give 100 ms and are raised to 1500; 40 characters give 2000. A tap may
    // still come first, and leaveStep then cancels the timer.
    clock.once(Math.max(MS_PER_CHARACTER * cContent.length, MIN_AUTO_STEP_MS), this, this.continueByItself);
  }

  private doAniDialog(name: string): void {
    const { cAniPath, cAniResPath } = getDialogAniInfo(name) ?? {};
    if (!cAniPath || !cAniResPath) {
      GameLogger.LogWarning(`${name} is invalid in dialogView`);
      return this.advanceNextDialog();
    }
    this.awaits = 'animation';
    const animation = this.view.addChild(new FrameAnimation());
    this.animation = animation;
    animation.once('complete', this, this.continueByItself);
    // An animation that fails to load is skipped, as its 'complete' event would never continue the
    // conversation.
    const loaded = (ok: boolean) => (ok ? animation.play() : this.advanceNextDialog());
    animation.load(ResManager.getResDir(cAniPath), animation, loaded, ResManager.getResDir(cAniResPath));
  }

  /**
   * A method of its own, so that leaveStep can clear the timer by the same reference.
   */
  private continueByItself(): void {
    this.advanceNextDialog();
  }

  private advanceNextDialog(tag?: OptionTag): void {
    const { conversation } = this;
    // A load callback may still arrive after the page is gone.
    if (!conversation || this.destroyed) return;
    this.leaveStep();
    if (conversation.advance(tag)) this.renderCurView(conversation);
    else this.endView(conversation.trigger);
  }

  private leaveStep(): void {
    clock.clear(this, this.continueByItself);
    this.animation?.destroy();
    this.animation = null;
  }

  /** The end notifications may start the next conversation, or leave the scene. */
  private endView(trigger: DialogTrigger): void {
    this.view.visible = false;
    // Cleared before the notifications go out, because a conversation started by one of them would
    // otherwise be queued. The page is hidden first for the same reason: startDialog shows it
    // again.
    this.conversation = null;
    notify('PLAY_EFFECT', 'ui_dialog_close');
    endDialog(trigger);
    this.startWaiting();
    if (!this.conversation && !this.destroyed) this.onIdle();
  }

  private startWaiting(): void {
    // Loops because a conversation without rows ends at once and leaves this.conversation null.
    // Its end notification may also destroy the page, so that is checked each time.
    while (!this.conversation && !this.destroyed && this.waiting.length > 0)
      this.startDialog(this.waiting.shift()!);
  }
}

/**
 * Callers advance first, so subId is the step just reached, or the last one if the conversation
 * has ended.
 */
function track({ trigger: { mainId }, subId }: Conversation): void {
  trackNewcomer({ sub_kind: 'dialog_finish', detail: { mainId, subId } });
}
