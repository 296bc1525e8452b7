/*
 * Lays out a competitor's popup, with the profile at the top and the teams below. The profile's
 * pieces are fields of the view through `var`, whereas the parts of a team's row are found by
 * name. `teamRow` gets no extra pieces here, so the rows have no plate for strength. Three rows
 * with their gaps take 648 of the list's 690.
 */
import { tileAssets } from '#dogs/kit';
import { button, colors, emptyState, genderBadge, image, label, list, playerHead, playerName, popup } from '#ui/kit';
import { teamRow } from './layout/team';

export const path = 'game/dogBattle/PlayerInfo02';
/**
 * Shared with the page of the last teams, which has to name the same bundle.
 */
export const bundle = 'PeakLastTime';
export const assets = [...tileAssets, 'game/dogBattle.atlas'];

/** A competitor with their teams. */
export default popup({
  width: 672,
  height: 980,
  colour: 'pink',
  title: { cn: '参赛选手', en: 'Competitor' },
  closeOnMask: true,
  child: [
    playerHead({ var: 'box_ava', size: 104, x: 30, y: 22 }),
    genderBadge({ var: 'imgSex', x: 180, y: 44 }),
    playerName({ var: 'labelName', x: 204, y: 26, width: 220, height: 36, valign: 'middle', fontSize: 30, overflow: 'shrink', maxLength: 10 }),
    image('game/icons/star.png', { x: 160, y: 80, width: 40, height: 40 }),
    label('heading', '', { var: 'labStar', x: 206, y: 84, width: 70, fontSize: 28, color: colors.gold }),
    image('game/icons/home.png', { var: 'unionIcon', x: 282, y: 80, width: 38, height: 38 }),
    label('caption', '', { var: 'star_num', x: 326, y: 86, width: 110 }),
    button('calm', { cn: '名片', en: 'Card' }, { var: 'btnInfo', size: 'medium', x: 446, y: 40, width: 150 }),
    list({ var: 'listTeam', x: 10, y: 156, width: 596, height: 690, gapY: 6, elasticDistance: 50, elasticBackTime: 150 }, teamRow()),
    emptyState({ cn: '还没有打过比赛', en: 'Hasn’t played a match yet' }, { var: 'boxNothing', x: 68, y: 340, visible: false }),
  ],
});
