/*
 * Keeps the strength display in step with the player's bag: the count, the ring, the countdown and
 * the flash when strength arrives. The constructor connects everything to the page and draws the
 * current state once; from then on notifications drive the updates. The countdown box opens by
 * playing `donut_num` forwards and closes by playing it backwards, so the state of that animation
 * decides what a tap may do.
 */
import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { RichTextMaker, type RichTextUtil } from '#config/text/RichTextUtil';
import { listen } from '#core/listen';
import { Graphics } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { pulse } from '#ui/fly/pulse';
import { formatTime, getDayHourMinuteSecondTime } from '#util/time/durations';
import type { HudPage } from './HudPage';

declare module '#core/Notifications' {
  interface Notifications {
    /** Strength from an event has reached its counter. */
    ADD_STRENGTH_FEED_BACK: void;
  }
}

const RING_RADIUS = 40;
/**
 * The ring starts at the top, as 0 degrees points right. A progress of 0.25 fills it from -90 to 0
 * degrees.
 */
const TOP = -90;
const MINUTE = 60;

const strength = () => PlayerProxy.getCurPlayerProxy().bag.strength;
const limit = () => ConstVal('PHYSICAL_RECOVERY_UPPER_LIMIT', 30);

/** The HUD's strength counter, and the box with the time until strength regenerates. */
export class StrengthBox {
  private readonly ring = new Graphics();
  private text: RichTextUtil | undefined;

  constructor(private readonly page: HudPage) {
    listen(page, {
      UPDATE_COST_TIMES: () => this.updateCost(),
      UPDATE_STRENGTH: () => this.strengthUpdate(),
      EVENT_STRENGTH_PROGRESS_UPDATE: ({ progress, remainTime }) => this.updateProgress(progress, remainTime),
      STOP_STRENGTH_LOOP: () => this.updateProgress(1, 0),
      ADD_STRENGTH_FEED_BACK: () => this.lightUp(),
      TURNTABLE_GET_REWARD_RET: (rewards) => {
        if (rewards.some(({ type }) => type === ITEM_PROP_TYPE.STRENGTH)) this.lightUp();
      },
    });
    // The pie is never seen itself; it decides how much of the ring's image shows.
    page.strengthRing.mask = this.ring;
    page.strengthArea.onClick(page, () => this.showTimeBox());
    page.blackBg.onClick(page, () => this.hideTimeBox());
    // The event also comes when the box has finished opening, so only a reversed run may hide it.
    page.donut_num.on('complete', page, () => {
      if (page.donut_num.isReversed) page.blackBg.visible = page.timeBox.visible = false;
    });
    page.lightAni.on('complete', page, () => {
      page.boxLight.visible = false;
    });
    this.updateCost();
    this.strengthUpdate();
    // Until the first progress arrives, the ring is either full or empty.
    this.updateProgress(strength() >= limit() ? 1 : 0, 0);
  }

  showTimeBox(): void {
    const { blackBg, timeBox, donut_num } = this.page;
    blackBg.visible = timeBox.visible = true;
    if (!donut_num.isPlaying) donut_num.play();
  }

  /** Does nothing while the box is opening or closing. */
  hideTimeBox(): void {
    const { donut_num } = this.page;
    if (!donut_num.isPlaying) donut_num.playBack();
  }

  private updateCost(): void {
    // The badge has the fixed text "x2", so it fits no other multiplier.
    this.page.costBadge.visible = PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes === 2;
  }

  private strengthUpdate(): void {
    const count = strength();
    // The entry depends on the number of digits, because each places the text differently to keep
    // it centred.
    const id = count < 10 ? 'strth_001' : count < 100 ? 'strth_002' : 'strth_003';
    const counts = { curStrength: String(count), topStrength: String(limit()) };
    // The first call creates the labels in `cntText`; later calls reuse them.
    if (this.text) this.text.updateText(id, counts);
    else this.text = RichTextMaker.makeRichTextById(this.page.cntText, id, counts);
  }

  /** Fills the ring clockwise, and shows the time until the next point and until strength is full. */
  private updateProgress(progress: number, nextTime: number): void {
    // The point in progress is left out, as `nextTime` covers it. At 20 of 30, 9 points follow;
    // with 100 seconds to the next and 5 minutes a point, that makes 100 + 9 * 300 = 2800 seconds,
    // or "00:46:40". At or above the limit it stays 0.
    const pointsAfter = Math.max(0, limit() - strength() - 1);
    this.ring.clear().pie(RING_RADIUS, RING_RADIUS, RING_RADIUS, TOP, TOP + progress * 360);
    this.page.nextTime.text = clockText(nextTime);
    this.page.allTime.text = clockText(
      nextTime + pointsAfter * ConstVal('PHYSICAL_RECOVERY_RATE', 5) * MINUTE,
    );
  }

  private lightUp(): void {
    const { boxLight, lightAni, donutImg } = this.page;
    boxLight.visible = true;
    lightAni.play();
    pulse(donutImg, 1.2, 1);
  }
}

/** "01:05:00"; whole days are left out. */
function clockText(seconds: number): string {
  return formatTime(getDayHourMinuteSecondTime(seconds).slice(1)).join(':');
}
