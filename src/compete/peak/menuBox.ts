/*
 * Connects the championship's box in the menu with the digest in peakArenaMgr. A tap asks for the
 * records or shows a tip, and each update of the basic info redraws the stage and its countdown.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CHAMPION_IN, PEAK_NOT_OPEN, SEASON_BEGINS_IN, type TextId } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import { bindBadge } from '#hud/badges/bindBadge';
import type * as ui from '#ui/pages';
import { PEAK_BADGES } from '../arena/badges';
import { countDown } from '../arena/seasonTime';
import { PeakArenaState as Stage } from './enums';
import { peakArenaMgr } from './PeakArenaMgr';
import { queryPeakInfo } from './requests';
import { tabTitle } from './stageNames';
import type { PeakDigest } from './wire';

type MenuBox = ui.game.dogBattle.RankMainUI['boxDianfeng'];

const THROTTLE = 200;

/** Wires the championship's box in the menu of competitions. While it loads, none of the menu's boxes can be tapped. */
export function bindPeakBox(box: MenuBox, boxes: Node[]): void {
  const badge = box.getChildByName('img_red');
  const open = () => {
    // Without a digest isOpen is false, so a tap before the first load also ends in the tip.
    if (peakArenaMgr().isOpen) queryPeakInfo(box, undefined, boxes);
    else tip(PEAK_NOT_OPEN, 'arenaMenuView');
  };
  const update = () => {
    const { digest } = peakArenaMgr();
    if (digest) showStage(box, digest);
  };
  box.onClick(box, open, { throttle: THROTTLE });
  bindBadge(badge, ...PEAK_BADGES);
  listen(box, { UPDATE_PEAK_ARENA_BASIC_INFO: update });
  box.getChildByName('boxMsg').visible = false;
  // A digest that is already loaded may not be announced again, so the box is drawn once right
  // away.
  update();
}

function showStage(box: MenuBox, digest: PeakDigest): void {
  const message = box.getChildByName('boxMsg');
  // Relies on the order of the enum: INIT (2) and FINISH (10) hide the message, TOP16 (6) shows
  // it.
  message.visible = digest.state >= Stage.GROUP && digest.state < Stage.FINISH;
  message.getChildByName('num').text = GameLanguage.getTextById(tabTitle(digest.state));
  countDown(box.getChildByName('imgTime').getChildByName('textTime'), ...peakDeadline(digest));
}

/** What the menu counts down to, in server seconds. */
export function peakDeadline({ state, start_time, end_time, ...next }: PeakDigest): [number, TextId] {
  if (state === Stage.NOT_OPEN) return [next.next_start_time, SEASON_BEGINS_IN];
  if (state === Stage.NONE) return [start_time, SEASON_BEGINS_IN];
  if (state === Stage.FINISH) return [end_time, SEASON_BEGINS_IN];
  // INIT also ends here, though its stage message is still hidden.
  return [next.next_glory_time, CHAMPION_IN];
}
