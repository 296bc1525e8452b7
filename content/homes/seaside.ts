/*
 * Describes a house by the sea as constant data: each area gives a cell, surfaces, fixed decor and
 * two tasks, and the exported plan gathers the areas with the house's own look, land and
 * landmarks. The steps made by mend and add carry colours and things, from which piecesOf draws
 * the looks and positionsOf derives depths and tap shapes. Things are placed within their area,
 * whereas landmarks use points of the map. Column plus row is even in every cell, which keeps the
 * honeycomb regular.
 */
import * as f from '../art/home/furniture';
import { at, extra, left, painted, right, turn } from '../art/home/place';
import * as s from '../art/home/surfaces';
import { P } from '../art/kit';
import { type AreaPlan, add, C, type HousePlan, mend, task } from './plan';

/**
 * The sofa's colours take the suffixes _1, _1_a and _1_b in this order, and mend adds a worn _0 in
 * the first colour, navy. A fourth colour would find no suffix, and an empty list would leave
 * piecesOf without a first piece to read. Standing furniture in row 2 starts from depth 2 * 390 +
 * 10 = 790, and the row's mask lies at 1169.
 */
const lounge: AreaPlan = {
  name: { cn: '海景客厅', en: 'Sea Lounge' },
  cell: [0, 2],
  floor: s.planks(C.sand),
  walls: s.stripes(C.ice, C.sky),
  decor: [
    left(110, f.helm, 122),
    left(206, f.painting(84, 60), 124),
    left(320, f.sconce, 136),
    right(30, f.lifebuoy, 136),
    right(100, f.bunting(280), 176),
    at(30, 30, painted(C.coral, f.houseplant)),
  ],
  tasks: [
    task(
      '搬到海边',
      'Moving to the sea',
      mend('sofa', '海风沙发', 'A breezy sofa', [C.navy, C.coral, C.teal], at(30, 86, painted(C.gold, f.floorLamp)), left(112, f.sofa(3))),
      mend(
        'table',
        '贝壳茶几',
        'A seashell table',
        [C.coral],
        at(116, 120, f.rug(206, 196, 20)),
        at(212, 212, painted(C.teal, f.roundTable(42, 38, f.drinks, f.starfish))),
        at(284, 164, painted(C.gold, f.pouf)),
      ),
    ),
    task(
      '把海搬进来',
      'Bring the sea in',
      mend('television', '大电视', 'A big television', [C.cream], right(92, f.television)),
      mend('aquarium', '热带鱼缸', 'An aquarium', [C.gold, C.pink, C.navy], right(246, f.aquarium), extra(at(372, 84, f.houseplant))),
      add('basket', '水手的小窝', 'A sailor’s basket', [C.red], left(300, painted(C.teal, f.chest(f.starfish))), at(108, 352, f.dogBed)),
    ),
  ],
};

/**
 * The shelf is listed before the dresser because things go back to front. The order also matters
 * for depth: positionsOf takes that of the whole step from the first footprint. The dog's lunch
 * keeps to the left front corner, with x values of 28, 62 and 100, short of the guest pet's spot
 * at 192; pets are drawn above all furniture, so they would cover it.
 */
const galley: AreaPlan = {
  name: { cn: '阳光厨房', en: 'Sunny Kitchen' },
  cell: [2, 2],
  floor: s.checks(C.cream, C.sky),
  walls: s.tiles(C.lemon, C.cream),
  decor: [
    right(100, painted(C.blue, f.curtainedWindow(116)), 96),
    right(10, painted(C.blue, f.wallCupboard(72)), 134),
    left(80, f.pans, 124),
    left(330, f.lifebuoy, 140),
    at(30, 110, f.barrel(f.fruit)),
  ],
  tasks: [
    task(
      '海鲜大餐',
      'A seafood feast',
      mend('sink', '蓝色橱柜', 'Blue cupboards', [C.blue], right(0, f.counter(108, f.jars, f.fruit)), right(108, f.sink(116))),
      mend('stove', '炉灶和冰箱', 'Stove and fridge', [C.coral], right(230, f.stove), right(310, f.fridge)),
    ),
    task(
      '请朋友吃饭',
      'Friends for lunch',
      mend('table', '长餐桌', 'A long table', [C.teal, C.red, C.gold], at(130, 128, f.dining(124, f.drinks, f.fruit, f.pot))),
      mend(
        'dresser',
        '甜点柜',
        'A dessert dresser',
        [C.mint],
        left(176, f.shelf(120, f.jars, f.teapot, f.cactus), 132),
        left(168, f.dresser(136, 68, f.cake, f.vase)),
      ),
      add('bowls', '狗狗的午餐', 'Lunch for the dog', [C.gold], at(28, 340, f.houseplant), at(62, 334, f.rug(110, 58)), at(100, 362, f.bowls)),
    ),
  ],
};

/**
 * Having no walls makes a clean step here use huichen_yard instead of huichen, although row 2
 * still belongs to the stacked storeys. With three colours, the loungers also get a festival look
 * if the house's id is at most 2. Its lantern goes 8 units past the last footprint in the list,
 * within the limits of the room, so reordering the things can move it.
 */
const poolDeck: AreaPlan = {
  name: { cn: '泳池露台', en: 'Pool Deck' },
  cell: [-2, 2],
  floor: s.planks(C.oak),
  decor: [right(40, painted(C.blue, f.shutteredWindow), 104), right(180, f.lifebuoy, 126), right(290, painted(C.blue, f.door))],
  tasks: [
    task(
      '跳进水里',
      'Jump in',
      mend('yongchi', '注满泳池', 'Fill the pool', [C.cream], at(124, 140, f.pool(192, 172))),
      mend('palm', '椰子树', 'A coconut palm', [C.green], at(36, 44, f.palm)),
    ),
    task(
      '晒太阳',
      'Soak up the sun',
      mend(
        'loungers',
        '两张躺椅',
        'Two loungers',
        [C.coral, C.teal, C.purple],
        at(104, 10, f.lounger),
        at(184, 24, f.parasol),
        at(212, 10, f.lounger),
      ),
      mend('barbecue', '烧烤架', 'A barbecue', [C.red], turn(14, 130, f.barbecue), at(40, 250, f.roundTable(30, 46, f.drinks, f.fruit))),
      add('flowers', '热带花丛', 'Tropical flowers', [C.pink], at(12, 334, f.flowerBed(132, 54))),
    ),
  ],
};

/**
 * An odd row takes odd columns: -1 here and 1 for the bathroom. The mask of row 1 lies at 2 * 390
 * - 1 = 779, just under the 780 at which row 2 begins. Keys become part of image names after the
 * area's id, so two steps of one area must not share a key, while `rug` can return in the
 * bathroom.
 */
const cabin: AreaPlan = {
  name: { cn: '船舱卧室', en: 'Cabin Bedroom' },
  cell: [-1, 1],
  floor: s.planks(C.teak),
  walls: s.siding(C.cream, C.navy),
  decor: [
    left(100, f.porthole, 122),
    left(190, f.porthole, 122),
    right(144, f.helm, 134),
    right(290, f.painting(76, 56), 126),
    at(28, 30, f.houseplant),
  ],
  tasks: [
    task(
      '枕着海浪',
      'Asleep to the waves',
      mend(
        'bed',
        '船长的床',
        'The captain’s bed',
        [C.navy, C.coral, C.teal],
        right(62, painted(C.cream, f.dresser(50, 48, f.tableLamp))),
        right(120, f.bed(120)),
      ),
      mend('dresser', '五斗柜', 'A chest of drawers', [C.coral], right(262, f.dresser(112, 70, f.books, f.vase))),
    ),
    task(
      '舒适的角落',
      'A snug corner',
      mend('armchair', '阅读椅', 'A reading chair', [C.gold, C.pink, C.blue], at(28, 126, f.floorLamp), left(156, f.armchair)),
      mend('wardrobe', '海蓝衣柜', 'A sea-blue wardrobe', [C.sky], left(290, f.wardrobe)),
      add('rug', '地毯和小窝', 'A rug and a basket', [C.teal], at(130, 184, f.rug(196, 146, 73)), at(326, 126, painted(C.red, f.dogBed))),
    ),
  ],
};

/**
 * The tub and the washer have three colours each, so hasColours accepts them and rejects the other
 * steps. The washer has four looks, three coloured and one worn, plus the festival one where the
 * house's id allows it. The mat's last number, 95, is half of its 190 sides; keep them in step
 * when resizing it.
 */
const spa: AreaPlan = {
  name: { cn: '贝壳浴室', en: 'Shell Bathroom' },
  cell: [1, 1],
  floor: s.checks(C.cream, C.mint),
  walls: s.tiles(C.ice, C.teal),
  decor: [
    right(120, f.porthole, 124),
    right(210, f.porthole, 124),
    left(40, f.lifebuoy, 136),
    right(300, f.towelRail, 110),
    at(30, 34, painted(C.gold, f.houseplant)),
  ],
  tasks: [
    task(
      '洗掉沙子',
      'Wash off the sand',
      mend('tub', '珊瑚浴缸', 'A coral bathtub', [C.coral, C.gold, C.lilac], right(76, f.bathtub)),
      mend('basin', '洗手台', 'A washstand', [C.blue], left(122, f.mirror, 94), left(112, f.sink(104))),
    ),
    task(
      '清清爽爽',
      'Fresh as the sea',
      mend('toilet', '换个马桶', 'A new toilet', [C.teal], right(246, f.toilet), right(306, painted(C.gold, f.dresser(76, 56, f.towels)))),
      mend(
        'washer',
        '洗衣角',
        'A laundry corner',
        [C.pink, C.navy, C.green],
        left(246, f.shelf(120, f.jars, f.starfish, f.towels), 122),
        left(242, f.washer),
        left(306, f.dresser(72, 56, f.vase)),
      ),
      add(
        'rug',
        '浴垫和小凳',
        'A mat and a seat',
        [C.sky],
        at(126, 126, f.rug(190, 190, 95)),
        at(252, 176, painted(C.coral, f.roundTable(30, 42, f.towels, f.duck))),
        at(176, 256, painted(C.gold, f.pouf)),
      ),
    ),
  ],
};

/**
 * Column 0 makes this room a candidate for entranceOf, but the highest row wins, so the pier in
 * row 4 is chosen over row 0 here and row 2 in the lounge. The rug starts at 166 and measures 120,
 * which puts its middle at 166 + 60 = 226, exactly where the telescope stands. Move the two
 * together.
 */
const lookout: AreaPlan = {
  name: { cn: '瞭望书房', en: 'Lookout' },
  cell: [0, 0],
  floor: s.planks(C.oak),
  walls: s.dots(C.sky, C.cream),
  decor: [
    right(120, f.sunlight),
    right(120, painted(C.gold, f.curtainedWindow(130)), 96),
    left(250, painted(C.gold, f.curtainedWindow(120)), 96),
    right(290, f.helm, 126),
    right(30, f.wallClock, 150),
    at(34, 30, f.barrel(f.globe)),
  ],
  tasks: [
    task(
      '航海日志',
      'The captain’s log',
      mend('desk', '海图桌', 'A chart table', [C.navy], right(120, f.table(130, 54, 54, f.tableLamp, f.books, f.globe)), at(184, 80, f.stool)),
      mend('books', '一墙的书', 'A wall of books', [C.coral], left(70, f.bookcase(80, f.trophy)), left(154, f.bookcase(80, f.cactus))),
    ),
    task(
      '眺望远方',
      'Far horizons',
      mend('sofa', '窗边沙发', 'A window seat', [C.teal, C.gold, C.pink], left(252, f.sofa(2))),
      mend('chest', '藏宝箱', 'A treasure chest', [C.brown], right(286, f.chest(f.trophy)), extra(at(376, 22, painted(C.blue, f.houseplant)))),
      add('telescope', '望远镜', 'A telescope', [C.coral], at(166, 166, f.rug(120, 120, 60)), at(226, 226, painted(C.navy, f.telescope))),
    ),
  ],
};

/**
 * Row 3 is the first beyond the three storeys, so this area lies on the ground. The list of decor
 * is required even when empty. Around the table at 220, 220 the poufs stand 64 to either side, at
 * x 156 and 284, and 62 in front, at y 282; the front one comes last.
 */
const beachBar: AreaPlan = {
  name: { cn: '沙滩果汁吧', en: 'Juice Bar' },
  cell: [-1, 3],
  floor: s.planks(C.teak),
  decor: [],
  tasks: [
    task(
      '开张啦',
      'Open for business',
      mend(
        'stall',
        '果汁小摊',
        'A juice stall',
        [C.pink, C.orange, C.teal],
        at(150, 14, f.stall(f.drinks, f.fruit, f.cake)),
        at(186, 104, f.stool),
        at(246, 104, f.stool),
      ),
      mend('barrels', '新鲜水果', 'Fresh fruit', [C.gold], at(322, 34, f.barrel(f.fruit)), at(368, 70, f.barrel(f.drinks))),
    ),
    task(
      '海边派对',
      'A beach party',
      mend(
        'table',
        '遮阳小桌',
        'A shady table',
        [C.teal, C.red, C.gold],
        at(156, 220, f.pouf),
        at(220, 220, f.roundTable(36, 44, f.drinks, f.cake)),
        at(284, 220, f.pouf),
        at(220, 282, f.pouf),
      ),
      mend('boards', '冲浪板', 'Surfboards', [C.red], at(50, 56, f.palm), turn(12, 140, f.surfboards)),
      add('music', '放点音乐', 'Play some music', [C.blue], turn(12, 262, f.dresser(76, 52, f.gramophone)), at(50, 368, f.lampPost)),
    ),
  ],
};

/**
 * The floor takes its two shades from P directly, since C holds only the base tone of sand. The
 * hurdles are an add with one colour and so have a single look, while the tent has a worn one
 * besides its three colours. Both hurdles stand at y 306, behind the pets' front line at 355.
 */
const beach: AreaPlan = {
  name: { cn: '金色沙滩', en: 'Golden Beach' },
  cell: [1, 3],
  floor: s.specks(P.sand.light, P.sand.dark),
  decor: [at(300, 300, f.starfish), at(120, 150, f.starfish)],
  tasks: [
    task(
      '堆沙堡',
      'Castles in the sand',
      mend('castle', '大沙堡', 'A grand sandcastle', [C.red], at(196, 190, f.sandcastle), extra(at(160, 286, f.ball))),
      mend('palms', '椰林', 'A palm grove', [C.green], at(50, 50, f.palm), at(110, 34, f.bush(C.pink))),
    ),
    task(
      '海边度假',
      'A day at the beach',
      mend('loungers', '沙滩椅', 'Beach chairs', [C.blue, C.pink, C.orange], at(210, 14, f.lounger), at(290, 26, f.parasol), at(320, 14, f.lounger)),
      mend('tent', '条纹帐篷', 'A beach tent', [C.teal, C.red, C.gold], turn(14, 150, f.tent)),
      add('hurdle', '沙滩跨栏', 'Beach hurdles', [C.red], turn(50, 306, f.hurdle), turn(130, 306, f.hurdle)),
    ),
  ],
};

/**
 * This is both the frontmost area in column 0 and the last in the plan, so spotsOf gives it the
 * spots at the door and the foster guest, and leaves the red bag guest to the other areas.
 * Appending an area to the plan would move the foster guest there. The flower bed starts at x 66,
 * left of the guest at 192.
 */
const pier: AreaPlan = {
  name: { cn: '灯塔码头', en: 'Lighthouse Pier' },
  cell: [0, 4],
  floor: s.planks(C.oak),
  decor: [at(0, 408, f.piles), turn(408, 0, f.piles)],
  tasks: [
    task(
      '点亮灯塔',
      'A light at sea',
      mend('cargo', '码头货物', 'Stack the cargo', [C.teal], at(76, 16, f.chest(f.starfish)), at(40, 40, f.barrel()), at(36, 92, f.barrel(f.fruit))),
      mend('lighthouse', '修好灯塔', 'Mend the lighthouse', [C.red], at(336, 62, f.lighthouse)),
    ),
    task(
      '扬帆起航',
      'Set sail',
      mend('bench', '看海的长椅', 'A bench with a view', [C.blue], turn(14, 200, f.bench), at(30, 360, painted(C.navy, f.lampPost))),
      add('flowers', '码头花箱', 'Flowers on the pier', [C.gold], at(66, 358, f.flowerBed(106, 30))),
      mend('boat', '小帆船', 'A sailing boat', [C.coral, C.navy, C.green], at(140, 190, f.sailboat)),
    ),
  ],
};

/** The second house: white and blue, with a beach and a pier. */
export const seaside: HousePlan = {
  at: [1440, 980],
  storeys: 3,
  look: { main: C.blue, trim: P.white, wood: C.oak },
  facade: s.siding(P.white, C.sky),
  land: 'beach',
  landmarks: [
    [420, 2520, painted(C.pink, f.parasol)],
    [2440, 2500, painted(C.orange, f.surfboards)],
    [2560, 2410, painted(C.teal, f.parasol)],
    [640, 2990, painted(C.gold, f.sailboat)],
    [2080, 3060, painted(C.teal, f.sailboat)],
  ],
  areas: [lounge, galley, poolDeck, cabin, spa, lookout, beachBar, beach, pier],
};
