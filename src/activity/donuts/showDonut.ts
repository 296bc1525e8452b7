/*
 * Draws `DonutEntry` values into the list cells and fills in the progress of the collection.
 * `showPickableDonut` builds on `showDonut` and adds the pick button. A tap on that button ends in
 * a tip or in a `REQ_PICK_DONUT` notification and doesn't alter the cell, so a changed choice
 * shows only once the cell is drawn from a new entry.
 */
import { NewCrownMgr } from '#board/newCrown/NewCrownMgr';
import { turntableData } from '#board/turn/TurntableData';
import {
  DONUT_IN_PLAY,
  DONUT_IS_PICKED,
  DONUT_NOT_OWNED,
  LAST_DONUT,
  NO_DONUT_TO_SHARE,
  PICK_DONUT,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { RowOf } from '#engine';
import { SHARE_TYPE } from '#platform/share/enums';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { type DonutEntry, donuts } from './donuts';
import { shareDonut } from './shareDonut';

type Cell = RowOf<ui.game.main.DonutmakingUI['listMyDonut']>;
type PlainCell = RowOf<ui.game.main.Turntable2UI['listMyDonut']>;

const SILHOUETTE = { tint: '#000000', alpha: 0.3 };
const THROTTLE = { throttle: 1000 };

/** Draws a donut under its glass cover. Kinds that the player doesn't have are silhouettes. */
export function showDonut(cell: PlainCell, donut: DonutEntry, viewName: string): void {
  const image = cell.getChildByName('imgDonut');
  image.skin = donut.icon;
  if (!donut.own) Object.assign(image, SILHOUETTE);
  // File names use the level in lower case, so level `R` gives `icon_glass_cover_r.png`.
  cell.getChildByName('imgLevel').skin = ResManager.getResDir(
    `main_mengwu/icon_glass_cover_${donut.level.toLowerCase()}.png`,
  );
  const share = () => {
    if (!donut.own) return tip(NO_DONUT_TO_SHARE);
    shareDonut(donut.type, SHARE_TYPE.SHARE_DONUT, viewName, 'donut btn');
  };
  const button = cell.getChildByName('btnShare');
  // Grey is only a look here: the button keeps its click handler, which tells the player why there
  // is nothing to share.
  button.gray = !donut.own;
  button.onClick(cell, share, THROTTLE);
}

/** Also draws the button that puts a donut on the board. The level board has no choice of donuts. */
export function showPickableDonut(cell: Cell, donut: DonutEntry, viewName: string): void {
  showDonut(cell, donut, viewName);
  const button = cell.getChildByName('btnPick');
  button.visible = !NewCrownMgr.getInstance().newCrownIsOpen();
  const share = cell.getChildByName('btnShare');
  // The share button moves into the room that the hidden pick button leaves: 88 wide in a cell of
  // 208, it goes to x (208 - 88) / 2 = 60.
  if (!button.visible) share.x = (cell.width - share.width) / 2;
  const [skin, color] = buttonLook(donut);
  button.skin = ResManager.getResDir(`main_mengwu/${skin}.png`);
  const label = button.getChildByName('labelPick');
  // `pick` is also true for a kind that the player lacks, because it only means that the kind
  // isn't in `unpicked`. Ownership has to be tested as well.
  label.text = getTextById(donut.own && donut.pick ? DONUT_IS_PICKED : PICK_DONUT);
  label.color = color;
  button.onClick(cell, () => pickDonut(donut), THROTTLE);
}

/**
 * A kind that the player lacks and a picked one that has to stay picked share the dull look. The
 * remaining two looks tell picked from unpicked.
 */
function buttonLook({ own, pick, canUnpick }: DonutEntry): [skin: string, textColor: string] {
  if (!own || (pick && !canUnpick)) return ['btn_mengwu03', '#595959'];
  return pick ? ['btn_mengwu01', '#044B99'] : ['btn_mengwu02', '#AF3D19'];
}

function pickDonut({ type, own, pick }: DonutEntry): void {
  if (!own) return tip(DONUT_NOT_OWNED);
  // Checked again at the tap, because `canUnpick` was worked out when the entry was made, and the
  // donut in play or the other picks may have changed since.
  if (pick && !donuts().canDonutUnpick(type)) {
    // `canDonutUnpick` refuses the donut in play before it counts the picks. For any other donut
    // in the bag, a refusal means that fewer than two are picked.
    return tip(type === turntableData().type ? DONUT_IN_PLAY : LAST_DONUT);
  }
  notify('PLAY_EFFECT', 'ui_hint');
  // The number is the state wanted, not the present one: a picked donut sends 0.
  notify('REQ_PICK_DONUT', { donutType: type, pick: pick ? 0 : 1 });
}

/** Shows how much of the collection the player has, and the stars that it has brought. */
export function showProgress(
  page: Pick<ui.game.main.Turntable2UI, 'labelSchedule' | 'labelStarNum' | 'progressCollect'>,
): void {
  const { kinds, all, stars } = donuts().progress();
  page.labelSchedule.text = `${kinds}/${all}`;
  page.labelStarNum.text = `+${stars}`;
  // With 3 of 12 kinds the label reads `3/12` and the bar stands at 0.25. An empty config would
  // give 0 / 0, which is NaN, so it counts as 0.
  page.progressCollect.value = all > 0 ? kinds / all : 0;
}
