import type { Words } from '#content/Words';
import { dressedDog, gradeEmblem, tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { box, image, label, type Piece, ribbon, tabs } from '#ui/kit';
import { dogBoard } from '../layout/board';
import { strengthBar, teamRow } from '../layout/team';

export const path = 'game/dogBattle/DogTeam';
export const bundle = 'SetTeam';
export const assets = [...tileAssets, 'game/dogs.atlas', 'game/dogBattle.atlas'];

const DOG = { width: 144, height: 286 };

/** An adult on the lawn. */
const figure: Piece = box(
  { name: 'boxDog', ...DOG },
  image('game/dogBattle/img_yinying.png', { x: 10, y: 208 }),
  box(
    { name: 'boxFigure', ...DOG },
    dressedDog(154, { name: 'pet', x: 72, y: 228 }),
    gradeEmblem(116, { name: 'imgLv', x: 72, y: 30 }),
    image(
      'game/commonDog/trait/icon_label_tint.png',
      { name: 'imgTezhi', x: 7, y: 236, width: 130 },
      label('number', '', { name: 'labTezhi', left: 10, right: 10, top: 1, height: 40, align: 'center', fontSize: 24, stroke: 5 }),
    ),
  ),
);

/** The teams of the peak championship. */
const teams = tabs(
  { width: 480, var: 'boxButton', x: 130, y: 26, visible: false },
  { var: 'Team01', label: { cn: '队伍1', en: 'Team 1' } },
  { var: 'Team02', label: { cn: '队伍2', en: 'Team 2' } },
  { var: 'Team03', label: { cn: '队伍3', en: 'Team 3' } },
);

/** The player sets the teams that defend their place. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('game/bigColorful/bg_dogBattle.jpg', { var: 'imgGrassland', width: 720, height: 1560, centerX: 0, centerY: 0 }),
    { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20 } },
    ribbon({ cn: '防守阵容', en: 'Defence Team' }, { var: 'labTitle', width: 420, centerX: 0, y: 12 }),
    teams,
    strengthBar({ bottom: 1108 }),
    teamRow(figure, DOG.height, { bottom: 620 }),
    dogBoard({ cn: '保存阵容', en: 'Save' }),
  ],
} satisfies PageLayout<Words>;
