/*
 * Builds the three panels that share the middle of the championship page: the ranking of the
 * player's group, a countdown for players who can't take part, and the duel of the current stage.
 * They overlap on the page, which is meant to show one at a time. The group and the duel both end
 * in the same `action` box, named box01. The duel has a second btnDone beside that box, for the
 * opponent's last teams, so a btnDone has to be looked up in its own parent.
 */
import { badge, box, button, colors, image, label, list, middle, type Piece, playerHead, rankedRow } from '#ui/kit';
import { contestant } from './contestant';

/**
 * Shared by the list, its rows, the action box and the duel. It leaves 16 units on both sides of
 * the group's 672, and 40 on both sides of the page's 720. The badge of `action` doesn't follow
 * it: its x of 446 fits a button that spans 170 to 470.
 */
const WIDTH = 640;

/** A countdown, and the button below which the player prepares their teams or looks back. */
const action = (x: number, y: number): Piece =>
  box(
    { name: 'box01', x, y, width: WIDTH, height: 122 },
    label('number', '', { name: 'labelName', width: WIDTH, align: 'center', fontSize: 24, stroke: 6 }),
    button('primary', { cn: '布置队伍', en: 'Set teams' }, { name: 'btnDone', centerX: 0, y: 40, width: 300, size: 'medium' }),
    badge({ name: 'img_red', x: 446, y: 34, visible: false }),
  );

/**
 * The three messages of a row lie on the same spot and none starts hidden, so the code that fills
 * a row must leave at most one visible. They end at 440 + 176 = 616, which is 24 short of the
 * row's edge.
 */
const note = { x: 440, y: 54, width: 176, fontSize: 24, align: 'center' } as const;

/** The player's group, while it plays and when its last is out. */
export const group: Piece = box(
  { var: 'boxGroup', x: 24, y: 160, width: 672, height: 920 },
  image('game/peak/night.png', { width: 672, height: 920 }),
  list(
    { var: 'listGroup', x: 16, y: 14, width: WIDTH, height: 784, elasticDistance: 50, elasticBackTime: 150 },
    rankedRow(
      {
        width: WIDTH,
        score: 'game/icons/trophy.png',
        face: playerHead({ name: 'box_head', x: 100, y: 15, size: 70 }),
      },
      image('game/dogBattle/icon_zhanli.png', { name: 'imgFight', x: 24, y: 22, width: 58, height: 58 }),
      label('caption', '', { name: 'labQu', x: 440, y: 18, width: 176, align: 'center' }),
      label('caption', { cn: '等你来战', en: 'Will meet you' }, { ...note, name: 'labMsg01' }),
      label('heading', { cn: '晋级', en: 'Through' }, { ...note, name: 'labMsg02', color: colors.good }),
      label('heading', { cn: '淘汰', en: 'Out' }, { ...note, name: 'labMsg', color: colors.bad }),
    ),
  ),
  action(16, 804),
);

/** For those who have too few dogs to take part in the group stage. */
export const waiting: Piece = box(
  { var: 'boxGrouping', x: 60, y: 340, width: 600, height: 420 },
  image('game/peak/night.png', { width: 600, height: 420 }),
  image('game/dogs/1003_adult_sit.png', { centerX: 0, y: -70, width: 198, height: 216 }),
  label(
    'number',
    {
      cn: '养大三只狗狗就能参赛！\n小组赛正在进行，距离晋级赛：',
      en: 'Raise three dogs to take part!\nThe knockout begins in',
    },
    { left: 30, right: 30, y: 180, fontSize: 26, align: 'center', wrap: true },
  ),
  label('number', '', { name: 'labelTime', left: 30, right: 30, y: 280, fontSize: 56, align: 'center', color: '#ffe784' }),
);

/** The player's match in this stage. */
export const match: Piece = box(
  { var: 'boxJinji', x: 40, y: 170, width: WIDTH, height: 900 },
  label('title', '', { name: 'labelName', width: WIDTH, align: 'center', fontSize: 42 }),
  image('game/peak/duel.png', { y: 150, width: WIDTH, height: 420 }),
  contestant({ name: 'boxPlayer01', x: 150, y: 200, size: 120, gap: 20 }),
  contestant({ name: 'boxPlayer02', x: 490, y: 200, size: 120, gap: 20 }),
  image('game/dogs/1001_adult_sit.png', { x: 150, y: 640, width: 220, height: 240, anchorX: 0.5, anchorY: 1 }),
  image('game/dogs/1004_adult_sit.png', { x: 490, y: 640, width: 220, height: 240, anchorX: 0.5, anchorY: 1, scaleX: -1 }),
  image(
    'game/peak/versus.png',
    { x: 320, y: 350, width: 150, height: 150, ...middle },
    label('title', 'VS', { left: 0, right: 0, centerY: 2, align: 'center', fontSize: 52 }),
  ),
  action(0, 664),
  button('calm', { cn: '对手上轮阵容', en: 'Opponent’s last teams' }, { name: 'btnDone', centerX: 0, y: 800, width: 340, size: 'small' }),
);
