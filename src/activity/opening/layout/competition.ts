/*
 * Describes the competition page as a tree of pieces, with no data and no behaviour of its own.
 * Labels that depend on the running event start empty and carry a `var`, the name by which the
 * page later finds and fills them.
 */
import { sittingDog } from '#dogs/kit';
import { box, button, chip, image, label, list, type Piece, panel, rankedRow } from '#ui/kit';

const WIDTH = 648;
/**
 * Shared by the list's rows and the player's own row, so both look alike and line up: each is 648
 * - 16 = 632 wide and starts at x 8. The own row sits at 816, 12 below the panel, which ends at
 * 240 + 564 = 804.
 */
const place = { width: WIDTH - 16, score: 'game/icons/worth.png', badge: true, rewards: 2 } as const;

/** A competition: its dog and rules, the winning places, and the player's own. */
export const competition = (): Piece =>
  box(
    { var: 'boxCompetition', width: WIDTH, height: 930 },
    image(
      'game/openingPosters/contest.png',
      {},
      sittingDog(170, { var: 'imgRaceDog', x: 112, y: 204 }),
      label('title', '', { var: 'labContest', x: 218, y: 16, width: 410, fontSize: 36 }),
      label('number', '', { var: 'labContestRule', x: 218, y: 66, width: 330, height: 56, fontSize: 22, stroke: 5, wrap: true }),
      image('game/dress/title_worth.png', { var: 'imgRaceTitle', x: 212, y: 126, width: 130, height: 52 }),
      label('number', '', { var: 'labTitleNeeds', x: 348, y: 138, width: 210, fontSize: 20, stroke: 5 }),
      chip('game/icons/clock.png', { x: 228, y: 180, width: 200, scaleX: 0.84, scaleY: 0.84 }, { var: 'labRaceTime' }),
      button('secondary', { cn: '抽狗狗', en: 'Draw dogs' }, { var: 'btnDrawDogs', x: 406, y: 168, width: 150, size: 'small' }),
    ),
    panel(
      { y: 240, width: WIDTH, height: 564 },
      list(
        { var: 'listRace', x: 8, y: 8, width: WIDTH - 16, height: 548, elasticDistance: 50, elasticBackTime: 150, extraCellOffset: 10 },
        rankedRow(place),
      ),
    ),
    rankedRow({ ...place, var: 'boxMe', x: 8, y: 816 }),
  );
