/*
 * Lays out the page for defence teams by handing its pieces to `teamPage`, which adds the
 * background, two buttons and the animations. Down the page come the title or the tabs, the
 * strength with its percentage, the row of dogs and the board. The values start empty and the tabs
 * hidden, so code has to fill and show them through their `var` and `name`.
 */
import { dressedDog, gradeEmblem, tileAssets } from '#dogs/kit';
import { box, image, label, type Piece, ribbon, tabs } from '#ui/kit';
import { dogBoard } from '../layout/board';
import { strength, teamPage, teamRow } from '../layout/team';

export const path = 'game/dogBattle/DogTeam';
export const bundle = 'SetTeam';
export const assets = [...tileAssets, 'game/dogs.atlas', 'game/dogBattle.atlas'];

/**
 * `boxFigure` has its anchor at (72, 228) and is placed at that same point, so it covers `boxDog`
 * exactly, and scaling it keeps that spot still. The height also goes to `teamRow`, which starts
 * the bonuses at 286.
 */
const DOG = { width: 144, height: 286 };

/** An adult on the lawn. */
const figure: Piece = box(
  { name: 'boxDog', ...DOG },
  image('game/dogBattle/img_yinying.png', { x: 10, y: 208 }),
  box(
    { name: 'boxFigure', x: 72, y: 228, ...DOG, anchorX: 0.5, anchorY: 228 / DOG.height },
    dressedDog(154, { name: 'pet', x: 72, y: 228 }),
    gradeEmblem(116, { name: 'imgLv', x: 72, y: 30 }),
    image('game/commonDog/trait/icon_label_tint.png', { name: 'imgTezhi', x: 7, y: 236, width: 130 }),
    label('number', '', { name: 'labTezhi', x: 17, y: 237, width: 110, height: 40, align: 'center', fontSize: 24, stroke: 5 }),
  ),
);

/** What percentage of the dogs' worth the team's strength is. */
const ratio = image(
  'game/common/plate_gold.png',
  { x: 464, y: 135, width: 132 },
  label('number', '', { var: 'labAdd', left: 8, right: 8, top: 1, height: 40, align: 'center', fontSize: 27 }),
);

/** The teams of the peak championship. */
const teams = tabs(
  { width: 420, var: 'boxButton', x: 126, y: 26, visible: false },
  { var: 'Team01', label: { cn: '队伍1', en: 'Team 1' } },
  { var: 'Team02', label: { cn: '队伍2', en: 'Team 2' } },
  { var: 'Team03', label: { cn: '队伍3', en: 'Team 3' } },
);

/** The player sets the teams that defend their place. */
export default teamPage(
  'game/bigColorful/bg_zhenrong.jpg',
  ribbon({ cn: '防守阵容', en: 'Defence Team' }, { var: 'labTitle', width: 400, centerX: 0, y: 12 }),
  teams,
  strength('labValue', 'game/common/chip.png', { x: 130, y: 128, width: 320 }),
  ratio,
  teamRow(figure, DOG.height, { bottom: 620 }),
  dogBoard({ cn: '保存阵容', en: 'Save' }),
);
