/*
 * Runs the opening story as a sequence of pages, each with a timeline and a caption. `start` plays
 * the first page, the end of a timeline sets a timer, and the timer or a tap calls `next`, until
 * the last page is turned or `skip` jumps past it. Both ways meet in `end`, which fires
 * `plotEnded`. The field `index` is the whole state, and the order of `PAGES` is the order of
 * play.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { SKIP } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import type { OpeningStory } from '#login/openingStory';
import * as ui from '#ui/pages';
import { trackNewcomer } from '../guide/trackNewcomer';
import { NovicePlotViewMediator } from './NovicePlotViewMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The opening story has been watched or skipped. */
    plotEnded: [];
  }
}

/** Each page's timeline and caption. */
const PAGES = [
  ['juqing1', 60950001],
  ['juqing2', 60950002],
  ['juqing3', 60950003],
  ['juqing4', 60950004],
  ['juqing5', 60950005],
  ['juqing8', 60950006],
] as const;
/**
 * Used for the first page, and for any later page without an entry in the configured list.
 */
const DEFAULT_PAUSE_SECONDS = 3;

const track = () => trackNewcomer({ sub_kind: 'novice_plot_end', detail: {} });

/** The story that a new player watches while the game loads. */
export class NovicePlotView extends ui.game.NovicePlotUI implements OpeningStory {
  static readonly mediator = NovicePlotViewMediator;

  /**
   * It is -1 before the start, 0 to 5 while a page shows, and `PAGES.length` once the story has
   * ended.
   */
  private index = -1;

  override init(): void {
    this.btnSkip.label = GameLanguage.getTextById(SKIP);
    this.btnSkip.onClick(this, (touch) => {
      // Without this the tap would also reach the view's own click handler and turn a page.
      touch.stopPropagation();
      notify('SKIP_PLOT');
    });
    this.on('click', this, this.next);
    // The handlers are attached once for all pages, so `playPage` only has to play a timeline.
    for (const [name] of PAGES) this[name].on('complete', this, this.pause);
    super.init();
  }

  /** Also true before the start. */
  isEnd(): boolean {
    return this.index < 0 || this.index >= PAGES.length;
  }

  /** A story that is running goes on, as it does when the login starts over after a reconnect. */
  start(): void {
    if (this.index >= 0) return;
    this.visible = true;
    this.index = 0;
    this.idle.play(0, true);
    this.playPage();
  }

  skip(): void {
    // Makes a second skip harmless: `plotEnded` fires once.
    if (this.index >= PAGES.length) return;
    this.index = PAGES.length;
    this.end();
  }

  next(): void {
    // A tap during the animation is ignored, so a page can't be turned before it has been drawn in
    // full.
    if (this.isEnd() || this[PAGES[this.index]![0]].isPlaying) return;
    // After a tap the pause's timer is still pending, and it would turn the following page too
    // early.
    clock.clear(this, this.next);
    this.index++;
    // Runs for every turned page, and `end` reports once more. Six turned pages therefore make
    // seven reports, while skipping makes just one.
    track();
    if (this.isEnd()) this.end();
    else this.playPage();
  }

  private playPage(): void {
    const [name, caption] = PAGES[this.index]!;
    this.labCaption.text = GameLanguage.getTextById(caption);
    this[name].play();
    notify('PLAY_EFFECT', this.index === PAGES.length - 1 ? 'ui_home_done' : 'ui_sceneswitch_start');
  }

  private pause(): void {
    if (this.isEnd()) return;
    // The list is indexed by page, so its entry 1 belongs to the second page and its entry 0 is
    // not read.
    const seconds = this.index > 0 ? ConstVal('NOVICE_PLOT_DELTA_LIST', [])[this.index] : undefined;
    clock.once((seconds ?? DEFAULT_PAUSE_SECONDS) * 1000, this, this.next);
  }

  private end(): void {
    clock.clear(this, this.next);
    this.event('plotEnded');
    track();
  }
}
