import { box, emptyState, genderBadge, image, label, list, type Piece, panel, playerHead, playerName, popup, row } from '#ui/kit';

export const path = 'game/main/CrownChallengeRank';
export const assets = ['game/commonColorful.atlas'];

const entry: Piece[] = [
  label('heading', '', { name: 'labelRankNum', x: 20, y: 30, width: 72, align: 'center' }),
  image('game/commonColorful/icon_rank1.png', { name: 'imgRank', x: 24, y: 14, width: 64, height: 70 }),
  playerHead({ name: 'box_head', x: 108, y: 15, size: 68, parentView: 'world_challenge_rank' }),
  genderBadge({ name: 'imgSex', x: 214, y: 50 }),
  playerName({ name: 'labelName', x: 242, y: 34 }),
  image('game/main/icon_guanqia.png', { name: 'imgStar', right: 74, y: 24, width: 50, height: 50 }),
  label('heading', '', { name: 'labelStarNum', right: 18, y: 30, width: 54, align: 'center' }),
];

const unranked = label('caption', { cn: '未上榜', en: 'Unranked' }, { name: 'labelRank', x: 14, y: 36, width: 84, align: 'center' });

/** The week's best players of the crown challenge, below their podium. */
export default popup({
  width: 664,
  height: 1080,
  colour: 'pink',
  title: { cn: '皇冠挑战周榜', en: 'Best of the Week' },
  closeOnMask: true,
  child: [
    image('game/challenge/podium.png', { centerX: 0, y: -6 }),
    panel({ x: 8, y: 190, width: 592, height: 652 }),
    list(
      { var: 'rankList', x: 20, y: 202, width: 568, height: 628, elasticDistance: 50, elasticBackTime: 150 },
      row('plain', { width: 568, height: 108 }, ...entry),
    ),
    emptyState(
      { cn: '本周还没有人上榜，快来挑战吧！', en: 'Nobody is ranked this week. Be the first!' },
      { var: 'box_empty', centerX: 0, y: 380, visible: false },
    ),
    box({ x: 20, y: 852 }, row('own', { var: 'boxMe', width: 568, height: 108 }, ...entry, unranked)),
  ],
});
