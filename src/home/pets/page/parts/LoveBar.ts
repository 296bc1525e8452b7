/*
 * Turns changes of a pet's level and love into movement of the bar. doLevelChange either sets the
 * values, runs within the level, or fills the bar first and then starts the new level from zero.
 * The tween works on the petExp property, so its steps pass through the setter, which redraws text
 * and bar.
 */
import { type Timeline, tween } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import { MAX_PET_EXP } from '../../travel/rules';
import type { PetPage } from './PetPage';

const FULL_BAR_MS = 2000;
const LEVEL_UP_MS = 800;

/** A pet's level and love. Changes run along the bar; the first values are set at once. */
export class LoveBar {
  private level = -1;
  private exp = -1;
  private maxExp = -1;
  private running?: Timeline;

  constructor(private readonly page: PetPage) {}

  get petExp(): number {
    return this.exp;
  }
  set petExp(exp: number) {
    const { loveNum, progress } = this.page;
    this.exp = exp;
    // Rounded down because a running tween gives fractions: 37.6 is shown as 37.
    loveNum.text = `${Math.floor(exp)}/${this.maxExp < MAX_PET_EXP ? this.maxExp : '∞'}`;
    progress.value = showProgressValueByGrid(Math.min(1, exp / this.maxExp), progress);
  }

  /** Makes the next change the first. */
  reset(): void {
    this.level = -1;
  }

  doLevelChange(level: number, exp: number, maxima: readonly number[] | undefined): void {
    // The level is the index into maxima; a level without an entry gets MAX_PET_EXP.
    const maxExp = maxima?.[level] ?? MAX_PET_EXP;
    if (maxima?.[level] === undefined) GameLogger.LogError(`fatal error ${level}, ${exp}, ${maxima}`);
    this.running?.destroy();
    if (this.level < 0) this.set(level, maxExp, exp);
    else if (level === this.level) this.runTo(exp);
    else {
      // this.level changes only when the fill has completed. A call that interrupts it still finds
      // the old level and fills the bar again from where it stands.
      this.runTo(this.maxExp, LEVEL_UP_MS).once('complete', this.page, () => {
        this.set(level, maxExp, 0);
        this.runTo(exp);
      });
    }
  }

  private set(level: number, maxExp: number, exp: number): void {
    this.level = level;
    this.maxExp = maxExp;
    this.petExp = exp;
    this.page.labelLevel.text = String(level + 1);
  }

  /**
   * Time follows distance: from 20 to 70 of 100 is half a bar, so 1000 ms. The tween gets at least
   * 1 ms even if nothing changes.
   */
  private runTo(petExp: number, ms = (Math.abs(petExp - this.exp) / this.maxExp) * FULL_BAR_MS): Timeline {
    this.running = tween<LoveBar>(this, { petExp }, Math.max(1, ms), undefined, this.page);
    return this.running;
  }
}
