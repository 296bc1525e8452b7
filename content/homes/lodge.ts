/*
 * Lays out a two-storey house of five areas as plain data, which index.ts numbers and places on
 * the map. The order of the areas, tasks and steps sets their ids, so moving an entry renumbers
 * those after it, while a step's key goes into its position name. Cells are counted from the
 * house's own point, but landmarks are given in map coordinates and stay put when that point
 * moves. Each area has two tasks of three steps, which gives the 30 steps that the tests expect.
 */
import * as f from '../art/home/furniture';
import { at, extra, left, painted, right, turn } from '../art/home/place';
import * as s from '../art/home/surfaces';
import { P } from '../art/kit';
import { type AreaPlan, add, C, clean, type HousePlan, mend, task } from './plan';

/**
 * Listed first, so it becomes area 301, and its tree, the second step of the second task, gets the
 * id 3010202 and the prefix pos_301_tree. Keys must differ within an area, but the dining room may
 * use table again because the area id is part of the name. The sunlight and the curtained window
 * share the offset 150 and should move together.
 */
const hall: AreaPlan = {
  name: { cn: '炉火大厅', en: 'Fireside Hall' },
  cell: [-1, 0],
  floor: s.planks(C.teak),
  walls: s.logs(C.oak),
  decor: [
    left(150, f.sunlight),
    left(150, painted(C.wine, f.curtainedWindow(130)), 96),
    left(306, f.skis, 90),
    right(290, f.wreath, 150),
    right(100, f.sconce, 140),
  ],
  tasks: [
    task(
      '暖和起来',
      'Warming up',
      clean('打扫木屋', 'Sweep the lodge'),
      mend('fireplace', '石头壁炉', 'A stone fireplace', [C.stone], right(146, f.fireplace(f.candles, f.trophy)), right(286, f.logs)),
      mend('sofa', '炉边沙发', 'A fireside sofa', [C.wine, C.pine, C.gold], left(134, f.sofa(3)), at(34, 344, f.roundTable(26, 44, f.tableLamp))),
    ),
    task(
      '冬日节庆',
      'A winter holiday',
      mend(
        'table',
        '热可可',
        'Hot cocoa',
        [C.pine],
        at(116, 116, f.rug(206, 206, 18)),
        turn(186, 166, painted(C.red, f.table(104, 58, 36, f.teapot, f.cake))),
      ),
      mend('tree', '节日彩树', 'A holiday tree', [C.red, C.blue, C.pink], at(52, 52, f.fir('baubles')), extra(at(86, 78, f.presents))),
      add('basket', '炉边小窝', 'A basket by the fire', [C.red], at(346, 116, f.dogBed)),
    ),
  ],
};

/**
 * Area 302, which must be finished before the mansion's second area opens. It shares row 0 with
 * the hall, two columns apart, and the dining room sits between and below them. The rug step
 * groups a rug, a pouf and books: things of one step are not tested against each other, but they
 * must keep clear of the other steps and of the decor.
 */
const loft: AreaPlan = {
  name: { cn: '雪景卧室', en: 'Snowy Loft' },
  cell: [1, 0],
  floor: s.planks(C.brown),
  walls: s.logs(C.sand),
  decor: [
    right(262, painted(C.pine, f.curtainedWindow(120)), 96),
    right(152, f.wreath, 140),
    left(40, f.photos, 128),
    left(200, f.painting(70, 54), 128),
    at(28, 30, f.houseplant),
  ],
  tasks: [
    task(
      '厚厚的被子',
      'Thick quilts',
      clean('掸掉蛛网', 'Clear the cobwebs'),
      mend(
        'bed',
        '原木大床',
        'A timber bed',
        [C.red, C.navy, C.pine],
        right(62, painted(C.cream, f.dresser(50, 48, f.tableLamp))),
        right(120, f.bed(120)),
      ),
      mend('wardrobe', '松木衣柜', 'A pine wardrobe', [C.pine], left(96, f.dresser(72, 66, f.candles)), left(298, f.wardrobe)),
    ),
    task(
      '看雪看星星',
      'Snow and stars',
      mend('armchair', '毛绒扶手椅', 'A woolly armchair', [C.gold, C.coral, C.teal], left(194, f.armchair)),
      mend('telescope', '观星望远镜', 'A star telescope', [C.navy], right(262, painted(C.red, f.chest(f.teddy))), at(356, 90, f.telescope)),
      add(
        'rug',
        '羊毛地毯',
        'A wool rug',
        [C.coral],
        at(130, 182, f.rug(196, 148, 74)),
        at(262, 226, painted(C.cream, f.pouf)),
        at(196, 280, f.books),
      ),
    ),
  ],
};

/**
 * Row 1 puts the back corner of this floor half a ROOM plus one WALL below that of the upper
 * rooms. The hall at column -1 and the loft at column 1 are its upper neighbours, so both its
 * walls are marked as carrying a room. Changing any of these three cells changes that result.
 */
const diningRoom: AreaPlan = {
  name: { cn: '山间餐厅', en: 'Mountain Kitchen' },
  cell: [0, 1],
  floor: s.checks(C.sand, C.brick),
  walls: s.siding(C.cream, C.pine),
  decor: [right(126, f.pans, 116), right(10, painted(C.wine, f.wallCupboard(108)), 134), left(70, f.wreath, 136), left(150, f.bunting(230), 180)],
  tasks: [
    task(
      '一锅热汤',
      'A pot of soup',
      clean('擦洗厨房', 'Scrub the kitchen'),
      mend('sink', '乡村橱柜', 'Country cupboards', [C.wine], right(0, f.counter(108, f.teapot, f.fruit)), right(108, f.sink(116))),
      mend('stove', '柴火炉灶', 'A wood stove', [C.pine, C.navy, C.orange], right(230, f.stove), right(312, f.logs)),
    ),
    task(
      '围坐一桌',
      'Around the table',
      mend('table', '丰盛的晚餐', 'A hearty supper', [C.red, C.teal, C.gold], at(130, 128, f.dining(124, f.pot, f.candles, f.cake))),
      mend(
        'dresser',
        '果酱柜',
        'A jam dresser',
        [C.gold],
        left(166, f.shelf(120, f.jars, f.jars, f.teapot), 126),
        at(28, 104, f.barrel(f.fruit)),
        left(158, f.dresser(136, 68, f.jars, f.cake)),
      ),
      add('clock', '老座钟', 'A tall clock', [C.pine], left(326, f.tallClock), at(62, 334, f.rug(110, 58)), at(100, 362, f.bowls)),
    ),
  ],
};

/**
 * An outdoor area without walls of its own, yet row 1 is within the two storeys, so it still
 * counts as attached to the building. Plants of the surrounding land therefore keep clear of the
 * wall height behind it too. Its right wall carries the hall; nothing rests on the left. As area
 * 304 it is the condition for the mansion's third area.
 */
const snowYard: AreaPlan = {
  name: { cn: '雪地营地', en: 'Snow Camp' },
  cell: [-2, 1],
  floor: s.specks(P.white, P.sky.base),
  decor: [
    right(90, painted(C.wine, f.shutteredWindow), 104),
    right(270, painted(C.wine, f.door)),
    right(226, f.sconce, 120),
    right(280, f.wreath, 160),
  ],
  tasks: [
    task(
      '玩雪去',
      'Out in the snow',
      clean('清理雪地', 'Clear the yard'),
      mend('snowman', '堆雪人', 'Build a snowman', [C.red], at(50, 50, f.fir('snow')), at(160, 56, f.snowman)),
      mend('sledge', '狗狗雪橇', 'A dog sledge', [C.red, C.blue, C.pine], at(270, 96, f.sledge)),
    ),
    task(
      '篝火晚会',
      'Campfire night',
      mend('tent', '支起帐篷', 'Pitch the tent', [C.orange, C.teal, C.purple], turn(14, 140, f.tent)),
      mend('fire', '点起篝火', 'Light the campfire', [C.wine], at(222, 172, f.pouf), at(232, 240, f.campfire), at(166, 262, f.pouf)),
      add('logs', '柴堆和路灯', 'Logs and a lamp', [C.pine], turn(14, 272, f.logs), at(30, 374, f.lampPost)),
    ),
  ],
};

/**
 * The counterpart of the snow camp on the other side: at column 2 its left wall carries the loft
 * and its right wall nothing. It is area 305, the condition for the mansion's last area. Its steps
 * come last in the house, and the price grows by 5000 coins a step, so counted in this order the
 * kennel is step 30 at 200,000 + 150,000 = 350,000 coins.
 */
const spring: AreaPlan = {
  name: { cn: '温泉露台', en: 'Hot Spring' },
  cell: [2, 1],
  floor: s.checks(P.grey.light, C.stone),
  decor: [left(60, painted(C.wine, f.shutteredWindow), 108), left(196, f.skis, 96), left(300, f.towelRail, 110)],
  tasks: [
    task(
      '泡温泉',
      'A hot soak',
      clean('清扫露台', 'Sweep the terrace'),
      mend('tub', '温泉木桶', 'A steaming tub', [C.cream, C.coral, C.teal], at(222, 222, f.hotTub)),
      mend('firs', '雪松', 'Snowy firs', [C.pine], at(50, 48, f.fir('snow')), at(116, 26, f.lampPost)),
    ),
    task(
      '暖暖的',
      'Snug and warm',
      mend('stall', '热饮小摊', 'A cocoa stall', [C.red, C.pine, C.purple], at(170, 10, f.stall(f.teapot, f.cake, f.pot))),
      mend(
        'bench',
        '毛巾和长椅',
        'Towels and a bench',
        [C.wine],
        left(140, f.bench),
        left(276, painted(C.pine, f.dresser(92, 56, f.towels, f.candles))),
      ),
      add('kennel', '暖和的狗屋', 'A warm kennel', [C.navy], at(308, 76, f.kennel)),
    ),
  ],
};

/** The third house: a log lodge with two peaks, in the snow. */
export const lodge: HousePlan = {
  at: [1240, 1810],
  storeys: 2,
  look: { main: P.steel.light, trim: C.cream, wood: C.brown },
  facade: s.logs(C.teak),
  land: 'snow',
  landmarks: [
    [840, 2710, painted(C.blue, f.snowman)],
    [1620, 2650, painted(C.red, f.sledge)],
    [1260, 2900, f.pond(120)],
    [2540, 2680, painted(C.teal, f.tent)],
  ],
  areas: [hall, loft, diningRoom, snowYard, spring],
};
