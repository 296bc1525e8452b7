/*
 * Draws the player's boxes into the places of the page and passes on taps on them. The box at
 * index i of the list belongs to the place with the same index. A clock redraws everything each
 * second, so countdowns run and boxes become ready without a new list. The list is held, not
 * copied, so a changed timestamp in it shows at the next tick.
 */
import { GameLanguage } from '#config/GameLanguage';
import { BOX_HOURS, BOX_OPENABLE } from '#config/TextId';
import { getTimeLeftText } from '#config/time/durationTexts';
import { Now } from '#core/serverTime';
import { clock, type Image, type Label, type Node, type ProgressBar } from '#engine';
import type * as ui from '#ui/pages';
import { DogAdventureMgr } from './DogAdventureMgr';
import { isOpening, isReady, openingMinutes } from './rules';
import type { TreasureBox } from './wire';

type Page = ui.game.operatingActivities.DogAdventure.DogAdventureMainUI;

const TICK = 1000;
const THROTTLE = 1000;

/** The treasure boxes that the dogs have brought along. */
export class Treasures {
  private boxes: readonly TreasureBox[] = [];

  constructor(
    private readonly page: Page,
    onTap: (box: TreasureBox, place: Node) => void,
  ) {
    for (const [i, place] of page.boxTreasures.children.entries()) {
      const tapped = () => {
        // Looked up at the time of the tap, because show replaces the list while the handler
        // stays. An empty place does nothing.
        const box = this.boxes[i];
        if (box) onTap(box, place);
      };
      place.onClick(page, tapped, { throttle: THROTTLE });
    }
    clock.loop(TICK, page, () => this.draw());
  }

  show(boxes: readonly TreasureBox[]): void {
    this.boxes = boxes;
    this.draw();
  }

  private draw(): void {
    this.page.labNoBoxes.visible = this.boxes.length === 0;
    const now = Now() / 1000;
    // One opening box is enough to keep the others waiting, so this is settled before any box is
    // drawn.
    const isBusy = this.boxes.some((box) => isOpening(box, now));
    for (const [i, place] of this.page.boxTreasures.children.entries()) {
      const box = this.boxes[i];
      place.visible = !!box;
      if (box) drawBox(place, box, isBusy);
    }
  }
}

function drawBox(place: Node, box: TreasureBox, isBusy: boolean): void {
  const mgr = DogAdventureMgr.getInstance();
  const now = Now() / 1000;
  const minutes = openingMinutes(mgr.getDogAdventureArgsConf(), box.box_type);
  const [opening, ready] = [isOpening(box, now), isReady(box, now)];
  // Rounded up, so the countdown doesn't show 0 while part of a second remains.
  const left = Math.ceil(box.expire_timestamp - now);
  const progress = place.getChildByName('boxProgress')!;
  const sign = place.getChildByName<Label>('TimeSum')!;
  place.getChildByName<Image>('Treasure')!.skin = mgr.getTreasureBoxSkin(box.box_type);
  place.getChildByName('light')!.visible = ready;
  // The red mark calls for a tap: the box is ready, or it could begin to open because no other is
  // doing so.
  place.getChildByName('imgRed')!.visible = ready || !(opening || isBusy);
  sign.visible = !opening;
  // A box that waits shows how long it will take, in hours: 90 minutes would give 1.5.
  sign.text = ready
    ? GameLanguage.getTextById(BOX_OPENABLE)
    : GameLanguage.getFormatTextByTextID(BOX_HOURS, { hours: minutes / 60 });
  progress.visible = opening;
  if (!opening) return;
  // A box of 60 minutes with 900 seconds left is at 1 - 900 / 3600 = 0.75. The inner limit keeps
  // the bar from falling below 0.
  progress.getChildByName<ProgressBar>('progress')!.value = 1 - Math.min(1, left / (60 * minutes));
  progress.getChildByName<Label>('scoreTips')!.text = getTimeLeftText(left);
}
