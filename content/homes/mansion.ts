/*
 * Describes a three-storey house of four areas with two purely decorative gardens beside the
 * lowest one. The areas become 401 to 404 in their listed order, which must stay in line with
 * MANSION_NEEDS, where each entry belongs to the area at the same index. The gardens go in as
 * grounds: they are placed and drawn like areas but get no ids, tasks or steps, and the floor plan
 * tests do not measure them. The landmarks are in map coordinates, paired at equal distances from
 * x = 1440, so a change of the house's point needs them moved as well.
 */
import { tower } from '../art/home/buildings';
import * as f from '../art/home/furniture';
import { at, extra, left, painted, right, turn } from '../art/home/place';
import * as s from '../art/home/surfaces';
import { P } from '../art/kit';
import { type AreaPlan, add, C, type HousePlan, mend, type PlotPlan, task } from './plan';

/**
 * Area 401, the one mansion area that needs nothing finished in house 3. Its five steps matter for
 * the price: each fifth step of the house costs an advanced ticket instead of ordinary ones.
 * Counted in listed order, the sofa to the clock cost 4, 4, 4 and 4 mansion tickets and the statue
 * one advanced ticket.
 */
const ballroom: AreaPlan = {
  name: { cn: '音乐大厅', en: 'Music Hall' },
  cell: [-1, 1],
  floor: s.checks(C.cream, C.sand),
  walls: s.panels(C.rose, C.cream),
  decor: [
    left(90, painted(C.wine, f.curtainedWindow(120)), 100),
    left(250, painted(C.wine, f.curtainedWindow(120)), 100),
    right(130, f.painting(110, 70), 134),
    right(84, f.sconce, 146),
    right(258, f.sconce, 146),
  ],
  tasks: [
    task(
      '贵客临门',
      'Welcome the guests',
      mend(
        'sofa',
        '丝绒沙发',
        'A velvet sofa',
        [C.wine, C.navy, C.purple],
        at(30, 118, painted(C.gold, f.floorLamp)),
        left(146, f.sofa(3)),
        at(34, 356, painted(C.cream, f.topiary)),
      ),
      mend(
        'table',
        '下午茶',
        'Afternoon tea',
        [C.wine],
        at(116, 120, f.rug(210, 206, 103)),
        at(220, 222, painted(C.gold, f.roundTable(46, 42, f.teapot, f.cake))),
        at(290, 186, f.pouf),
        at(186, 292, f.pouf),
      ),
    ),
    task(
      '音乐会',
      'A concert',
      mend('piano', '钢琴', 'A piano', [C.cream, C.brown, C.pink], right(126, f.piano)),
      mend('music', '留声机和座钟', 'Gramophone and clock', [C.teal], right(262, f.dresser(72, 60, f.gramophone)), right(346, f.tallClock)),
      add('statue', '金色雕像', 'A golden statue', [C.wine], at(44, 44, f.statue)),
    ),
  ],
};

/**
 * Area 402, open once area 302 is finished. Its left wall carries the suite, as the music hall's
 * right wall does from the other side. Steps 6 to 9 cost 4 + 2 * 1 = 6 mansion tickets each.
 */
const library: AreaPlan = {
  name: { cn: '图书游戏室', en: 'Library' },
  cell: [1, 1],
  floor: s.planks(C.brown),
  walls: s.panels(C.teal, C.cream),
  decor: [
    right(230, f.sunlight),
    right(250, painted(C.gold, f.curtainedWindow(124)), 100),
    left(280, f.painting(90, 62), 132),
    right(40, f.mirror, 120),
    at(34, 32, painted(C.gold, f.topiary)),
  ],
  tasks: [
    task(
      '书香满屋',
      'A room of books',
      mend('books', '高大的书架', 'Tall bookcases', [C.wine], left(76, f.bookcase(88, f.globe)), left(168, f.bookcase(88, f.trophy))),
      mend('fireplace', '大理石壁炉', 'A marble fireplace', [C.cream], right(112, f.fireplace(f.candles, f.trophy))),
    ),
    task(
      '悠闲的夜晚',
      'An evening in',
      mend('billiards', '台球桌', 'A billiard table', [C.green, C.blue, C.wine], at(150, 176, f.billiards)),
      mend('armchair', '皮扶手椅', 'A leather armchair', [C.orange], left(272, f.armchair), at(32, 376, f.floorLamp)),
      add('easel', '画架和鱼缸', 'Easel and aquarium', [C.gold], right(262, f.aquarium), at(334, 96, f.easel)),
    ),
  ],
};

/**
 * The single room of the top row, so its back corner is exactly the house's own point. That is the
 * smallest y of all the plots, which makes its shell the first to be drawn, with the lower storeys
 * over it. It is area 403 and waits for area 304.
 */
const suite: AreaPlan = {
  name: { cn: '皇家卧室', en: 'Royal Suite' },
  cell: [0, 0],
  floor: s.specks(C.rose, C.cream),
  walls: s.panels(C.lilac, C.cream),
  decor: [
    left(50, f.sunlight),
    left(50, painted(C.gold, f.curtainedWindow(116)), 100),
    right(296, painted(C.gold, f.curtainedWindow(92)), 100),
    right(56, f.sconce, 146),
    at(28, 28, painted(C.cream, f.topiary)),
  ],
  tasks: [
    task(
      '国王的美梦',
      'Royal dreams',
      mend(
        'bed',
        '皇冠大床',
        'A crowned bed',
        [C.purple, C.wine, C.teal],
        right(72, painted(C.cream, f.dresser(50, 48, f.tableLamp))),
        right(138, f.canopyBed),
      ),
      mend('wardrobe', '雕花衣柜', 'A carved wardrobe', [C.cream], left(300, f.wardrobe)),
    ),
    task(
      '盛装打扮',
      'Dressed to the nines',
      mend(
        'vanity',
        '梳妆台',
        'A dressing table',
        [C.pink, C.sky, C.gold],
        left(206, f.mirror, 84),
        left(180, f.dresser(108, 60, f.jars, f.vase)),
        at(76, 234, f.pouf),
      ),
      mend('sofa', '贵妃椅', 'A love seat', [C.teal], right(300, f.armchair), extra(at(372, 104, f.roundTable(22, 40, f.candles)))),
      add('basket', '狗狗的宝座', 'A throne for the dog', [C.gold], at(130, 182, f.rug(196, 150, 75)), at(228, 256, painted(C.wine, f.dogBed))),
    ),
  ],
};

/**
 * Area 404, which waits for area 305. Row 2 is the last of the three storeys, so the court is
 * still attached, and both its walls carry a room. Here the added statue comes before the
 * fountain, which leaves the fountain as the twentieth and last step of the house.
 */
const court: AreaPlan = {
  name: { cn: '喷泉花园', en: 'Fountain Court' },
  cell: [0, 2],
  floor: s.checks(P.sand.light, C.sand),
  decor: [
    right(160, painted(C.navy, f.door)),
    right(120, f.sconce, 120),
    right(248, f.sconce, 120),
    right(286, painted(C.navy, f.shutteredWindow), 104),
    left(80, painted(C.navy, f.shutteredWindow), 110),
    left(240, painted(C.navy, f.shutteredWindow), 110),
  ],
  tasks: [
    task(
      '玫瑰园',
      'A rose garden',
      mend('roses', '玫瑰花坛', 'Rose beds', [C.red, C.gold, C.lilac], right(284, f.flowerBed(108, 54)), at(368, 110, painted(C.cream, f.topiary))),
      mend('swing', '花园秋千', 'A garden swing', [C.pink], turn(12, 130, f.swing)),
    ),
    task(
      '梦想之家',
      'The home of dreams',
      mend('hedges', '修剪绿篱', 'Clip the hedges', [C.cream], turn(10, 290, f.hedge(76)), at(10, 368, f.hedge(140))),
      add('statue', '狗狗纪念像', 'A statue of the dog', [C.navy], at(46, 46, f.statue), at(120, 24, painted(C.cream, f.topiary))),
      mend('fountain', '大喷泉', 'A grand fountain', [C.cream, C.rose, C.gold], at(226, 226, f.fountain)),
    ),
  ],
};

/** A formal garden below the outer wall of a first-floor room. The right one mirrors the left. */
function parterre(column: number): PlotPlan {
  // Beds of 106 at 60 and 234 leave a strip from 166 to 234 between them, and its middle is the
  // 200 where the topiary stands.
  const bed = (x: number, y: number, colour: string) => at(x, y, painted(colour, f.flowerBed(106, 106)));
  // In the left garden the windows belong on the right wall, since that is the one below the music
  // hall.
  const windows = [50, 250].map((x) => right(x, painted(C.navy, f.shutteredWindow), 110));
  // Equal colours lie on a diagonal, so the beds look the same when x and y change places, and the
  // mirrored garden matches this one.
  const things = [
    ...windows,
    right(188, f.sconce, 140),
    at(26, 26, f.cypress),
    bed(60, 60, C.red),
    bed(234, 60, C.lilac),
    bed(60, 234, C.lilac),
    at(200, 200, painted(C.cream, f.topiary)),
    bed(234, 234, C.red),
  ];
  // The sign of the column picks the side: -2 keeps the things as listed, and 2 turns each one,
  // which brings the windows and the sconce to the other wall.
  return { cell: [column, 2], floor: s.lawn(P.green.light), decor: column < 0 ? things : things.map((thing) => turn(0, 0, thing)) };
}

/** The mansion: two towers and a formal park. */
export const mansion: HousePlan = {
  at: [1440, 900],
  storeys: 3,
  look: { main: C.purple, trim: C.cream, wood: P.gold.dark },
  facade: s.panels(C.cream, C.sand),
  land: 'park',
  landmarks: [
    [570, 1690, tower],
    [2310, 1690, tower],
    [1040, 2170, painted(C.pink, f.flowerBed(106, 106))],
    [1840, 2170, painted(C.pink, f.flowerBed(106, 106))],
    [1440, 2240, painted(C.cream, f.pool(260, 260))],
    [1040, 2440, painted(C.cream, f.statue)],
    [1840, 2440, painted(C.cream, f.statue)],
  ],
  grounds: [parterre(-2), parterre(2)],
  areas: [ballroom, library, suite, court],
};
