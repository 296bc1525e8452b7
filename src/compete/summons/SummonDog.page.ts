/*
 * Describes the summon page as data: its assets, its tree of parts and its timelines. The bowl,
 * the circle and the gate come from the layout folder and are set into one 720 by 1280 frame, with
 * the tabs above and an arrow on either side. SummonDogView, Bowl and Evolution reach the parts by
 * their `var` and the timelines by their name, such as `list_tab` and `turning`, so renaming one
 * here means changing the code there.
 */
import type { Words } from '#content/Words';
import { tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { arrowButton, badge, box, closeButton, FRAME, image, label, list, middle, move, moved, ribbon, timeline } from '#ui/kit';
import { bowl, bowlTimelines } from './layout/bowl';
import { evolution, evolutionTimelines, selection } from './layout/evolution';
import { GATE, gate, lights, turning } from './layout/stage';

export const path = 'game/main/goldChallengeVirovu';
export const bundle = 'VIROVU';
export const assets = [...tileAssets, 'game/dogs.atlas', 'game/dogs_dark.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/**
 * The cell of `list_tab`. The view finds `btnTab`, `labTab` and `imgRed` by name in each cell,
 * swaps the picture for the current tab and sets the badge's visibility. At 150 wide with gaps of
 * 4, four tabs take 612 of the list's 660, and a fifth has to be scrolled to.
 */
const tab = box(
  { width: 150, height: 74 },
  image('game/common/btn_tab_middle_0.png', { name: 'btnTab', width: 150, height: 68, y: 6 }),
  label('heading', '', { name: 'labTab', left: 12, right: 12, top: 18, fontSize: 26, align: 'center' }),
  badge({ name: 'imgRed', right: 2, top: -2, scaleX: 0.7, scaleY: 0.7, visible: false }),
);

/** The gate that bones open: a bowl for each kind, and the circle in which a dog evolves. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    moved(
      FRAME,
      box(
        { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
        image('game/summon/grove.jpg', { width: 1600, height: 1600, centerX: 0, centerY: 0, mouseEnabled: true }),
        ...gate,
        bowl,
        evolution,
        arrowButton('left', { var: 'btn_switch01', x: 46, y: GATE.y }),
        arrowButton('right', { var: 'btn_switch02', x: 674, y: GATE.y }),
        ribbon({ cn: '召唤狗狗', en: 'Summon a Dog' }, { width: 480, centerX: 0, top: 10 }),
        list({ var: 'list_tab', x: 30, y: 112, width: 660, height: 76, rows: 1, gapX: 4 }, tab),
        closeButton({ right: 14, top: 18 }),
        ...lights,
        selection,
      ),
    ),
  ],
  animations: [
    timeline('open', { [FRAME]: { alpha: move(0, [16, 1]), scaleX: move(1.12, [24, 1, 'quadOut']), scaleY: move(1.12, [24, 1, 'quadOut']) } }),
    timeline('close', { [FRAME]: { alpha: move(1, [10, 0]) } }),
    timeline('turning', turning),
    ...bowlTimelines,
    ...evolutionTimelines,
  ],
} satisfies PageLayout<Words>;
