/*
 * Describes the layout of the growth diary as data: a popup with two tabs, their badges, the
 * contents of each tab and the overlays. The `var` names are the contract with the view code,
 * which reaches lists, boxes and buttons through them, so renaming one here means renaming it
 * there. The rise banner starts invisible and is shown and animated by the packs tab.
 */
import { badge, box, image, label, list, move, moved, type Piece, popup, tabs, timeline } from '#ui/kit';
import { houseCell } from '../houses/layout';
import { CELL, lookCell, unlockBox } from '../looks/layout';
import { areaTabs } from '../looks/tabsLayout';
import { scoreStrip } from '../score/layout';
import { detailsBox, packTab, tipsBox } from './layout/packs';

export const path = 'game/shop/DiaryGift';

/**
 * Links the banner to its animation: the timeline is keyed by this number and the banner is tagged
 * with it, so both must use the same value.
 */
const RISE = 10;

/**
 * The list of looks is exactly four cells wide to match its four columns; changing one number
 * means changing the other.
 */
const monumentTab: Piece = box(
  { var: 'boxMonument', left: 0, right: 0, top: 80, bottom: 0 },
  list({ var: 'listHome', x: 12, width: 600, height: 140, columns: 4, selectable: true, dragEnabled: false }, houseCell(150)),
  scoreStrip({ width: 600, x: 12, y: 146 }),
  areaTabs('list_tab', { x: 0, y: 308, width: 624 }),
  list({ var: 'list_furn', centerX: 0, top: 388, width: 4 * CELL.width, bottom: 6, columns: 4, selectable: true }, lookCell()),
  unlockBox('boxFurnitureTicket'),
);

const rise = image(
  'game/common/ribbon_gold.png',
  { var: 'Levelup', x: 360, y: 600, width: 700, anchorX: 0.5, anchorY: 0.5, visible: false },
  label('title', '', { var: 'textLevelup', left: 80, right: 80, top: 26, fontSize: 34, align: 'center' }),
);
/**
 * Shared by both axes so that the banner keeps its proportions while it grows from 0.3 to full
 * size at 16. Its alpha already reaches 1 at 6, holds until 100 and is back at 0 by 114.
 */
const swell = move(0.3, [16, 1, 'backOut']);

/**
 * The details box, the tips box and the banner are appended after these children in the export,
 * which puts them above both tabs.
 */
const page = popup({
  width: 680,
  height: 1156,
  title: { cn: '成长日记', en: 'Growth Diary' },
  props: { centerY: 20 },
  child: [
    tabs(
      { var: 'boxTabs', width: 580, centerX: 0, top: 2 },
      { var: 'tabGrowthGift', label: { cn: '成长礼包', en: 'Growth Packs' } },
      { var: 'tabMonument', label: { cn: '纪念碑', en: 'Monument' } },
    ),
    badge({ var: 'redGrowthGift', x: 276, y: 0, width: 32, height: 32 }),
    badge({ var: 'redMonument', x: 572, y: 0, width: 32, height: 32 }),
    packTab(),
    monumentTab,
  ],
  animations: [timeline('LevelUp', { [RISE]: { scaleX: swell, scaleY: swell, alpha: move(0, [6, 1], [100, 1], [114, 0]) } })],
});

/** The growth packs, and the monument to the player's furniture. */
export default { ...page, child: [...page.child!, detailsBox(), tipsBox(), moved(RISE, rise)] };
