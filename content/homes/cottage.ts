/*
 * Lays out the first house as plain data: six areas, each with a cell, a floor, fixed decor and
 * tasks, which the exported plan gathers with the facade and landmarks. Every area's first task
 * opens with a `clean` step, and its other steps name a spot, its colours and the pieces that
 * belong to it. Pieces from `f` are passed as they are when they need no settings, and called
 * first when they take sizes or contents. Areas use small coordinates of their own, whereas the
 * landmarks use those of the whole map. Spot names such as `window`, `rug` and `bowls` recur
 * between areas but are unique within one.
 */
import * as f from '../art/home/furniture';
import { at, extra, left, painted, right, turn } from '../art/home/place';
import * as s from '../art/home/surfaces';
import { P } from '../art/kit';
import { type AreaPlan, add, C, clean, type HousePlan, mend, task } from './plan';

/**
 * Several positions depend on each other. The table starts at 178, 160 and measures 58 by 104, so
 * its middle is 207, 212: the vase and the teapot share that 207 and stand to either side of 212.
 * Their last number, 36, is the table's height, so resizing or moving the table means changing
 * both. The sunlight and the curtained window share the offset 138 on the left wall for the same
 * reason. On the right wall the bookcase spans 254 to 336, just short of the sconce at 345.
 */
const livingRoom: AreaPlan = {
  name: { cn: '客厅', en: 'Living Room' },
  cell: [-1, 1],
  floor: s.planks(C.oak),
  walls: s.stripes(C.peach, C.cream),
  decor: [
    left(138, f.sunlight),
    left(138, painted(C.teal, f.curtainedWindow(120)), 96),
    left(305, f.painting(62, 52), 122),
    left(40, f.wallClock, 160),
    right(16, f.photos, 122),
    right(345, f.sconce, 130),
    at(30, 30, f.houseplant),
    at(368, 28, painted(C.gold, f.houseplant)),
  ],
  tasks: [
    task(
      '欢迎回家',
      'Welcome home',
      clean('打扫客厅', 'Sweep the room'),
      mend(
        'table',
        '换张新茶几',
        'A new tea table',
        [C.teal],
        at(112, 112, f.rug(216, 216, 108)),
        at(178, 160, painted(C.coral, f.table(58, 104, 36))),
        extra(at(207, 188, f.vase, 36)),
        extra(at(207, 238, f.teapot, 36)),
        at(286, 190, painted(C.gold, f.pouf)),
      ),
      mend(
        'sofa',
        '软软的沙发',
        'A soft sofa',
        [C.coral, C.blue, C.green],
        at(30, 88, painted(C.gold, f.floorLamp)),
        left(112, f.sofa(3)),
        at(34, 320, f.roundTable(24, 44, f.books)),
        extra(at(70, 354, painted(C.pink, f.chest(f.teddy)))),
      ),
    ),
    task(
      '温暖的炉火',
      'A warm fire',
      mend(
        'fireplace',
        '点燃壁炉',
        'Light the fire',
        [C.brick],
        right(120, f.fireplace(f.candles, f.cactus)),
        right(254, painted(C.teal, f.bookcase(82, f.globe))),
        extra(at(352, 104, painted(C.blue, f.dogBed))),
      ),
    ),
  ],
};

/**
 * An outdoor area, so it has no `walls`, yet `left` and `right` still place the door, windows and
 * lights. The mat of the path step shares the door's offset of 96; at 76 wide its middle is 134,
 * and the first stones start beside that, at 132. Moving the door means moving the mat and the
 * stones as well. The flower bed spans 204 to 336 and so passes below the shuttered window at 250.
 */
const frontYard: AreaPlan = {
  name: { cn: '门前小院', en: 'Front Yard' },
  cell: [0, 2],
  floor: s.lawn(P.green.light),
  decor: [
    right(96, painted(C.teal, f.door)),
    right(58, f.sconce, 110),
    right(250, painted(C.teal, f.shutteredWindow), 104),
    left(190, painted(C.teal, f.shutteredWindow), 104),
    left(24, f.bunting(350), 180),
  ],
  tasks: [
    task(
      '整理院子',
      'Tidy the yard',
      clean('清除杂草', 'Pull the weeds'),
      mend(
        'path',
        '铺条石子路',
        'Lay a path',
        [C.gold],
        at(96, 6, f.rug(76, 40, 6)),
        at(132, 74, f.steppingStones(3)),
        turn(184, 190, f.steppingStones(5)),
      ),
    ),
    task(
      '门前的花',
      'Flowers by the door',
      mend('flowers', '种上鲜花', 'Plant flowers', [C.pink, C.gold, C.purple], right(204, f.flowerBed(132, 54))),
      mend('tree', '照料苹果树', 'Tend the apple tree', [C.red], at(46, 66, f.tree(P.green, C.red))),
    ),
    task(
      '歇歇脚',
      'Take a seat',
      mend('bench', '修好长椅', 'Mend the bench', [C.blue, C.coral, C.gold], left(150, f.bench)),
      mend('lamp', '点亮路灯', 'Light the lamp', [C.pine], at(368, 30, f.lampPost), extra(at(372, 84, f.bush(C.cream)))),
    ),
    task(
      '等一封信',
      'Waiting for a letter',
      mend('mailbox', '漆好信箱', 'Paint the mailbox', [C.red, C.blue, C.teal], at(370, 142, f.mailbox)),
      mend('hedge', '修剪花篱', 'Trim the hedge', [C.pink], at(10, 368, f.hedge(150))),
    ),
    task(
      '新朋友',
      'A new friend',
      mend('kennel', '盖个狗屋', 'Build a kennel', [C.red], turn(8, 272, f.kennel)),
      add('bowls', '摆好饭碗', 'Set out the bowls', [C.red], at(196, 268, f.bowls), at(268, 254, f.ball), at(160, 250, f.bone)),
    ),
  ],
};

/**
 * The right wall is filled from end to end: the counter takes 0 to 108, the sink 108 to 224, and
 * the stove starts at 230, followed by the fridge at 310. A wider piece would run into its
 * neighbour. The window belongs to a step while its sunlight is decor, and both use the offset
 * 106, which puts them above the sink. The dog's mat covers 30 to 140 by 334 to 392, so the bowls
 * at 68, 362 stand on it and the bone at 160 lies beside it.
 */
const kitchen: AreaPlan = {
  name: { cn: '厨房', en: 'Kitchen' },
  cell: [1, 1],
  floor: s.checks(C.cream, C.peach),
  walls: s.tiles(C.mint, C.cream),
  decor: [right(106, f.sunlight), left(84, f.pans, 120), left(330, f.wallClock, 150), right(12, painted(C.cream, f.wallCupboard(72)), 134)],
  tasks: [
    task(
      '生火做饭',
      'Ready to cook',
      clean('擦洗厨房', 'Scrub the kitchen'),
      mend('sink', '换个水槽', 'A new sink', [C.gold], right(0, f.counter(108, f.fruit, f.teapot)), right(108, f.sink(116))),
      mend('stove', '崭新的炉灶', 'A shiny stove', [C.red, C.blue, C.pink], right(230, f.stove)),
    ),
    task(
      '装满冰箱',
      'Stock the kitchen',
      mend('window', '挂上窗帘', 'Hang curtains', [C.coral], right(106, f.curtainedWindow(110), 96)),
      mend('fridge', '大大的冰箱', 'A big fridge', [C.teal, C.pink, C.gold], right(310, f.fridge)),
      mend(
        'dresser',
        '整理碗柜',
        'Fill the dresser',
        [C.sky],
        left(196, f.shelf(110, f.jars, f.cactus, f.jars), 132),
        left(188, f.dresser(128, 68, f.cake, f.drinks)),
      ),
    ),
    task(
      '开饭啦',
      'Dinner time',
      mend('table', '摆好餐桌', 'Lay the table', [C.coral, C.green, C.blue], at(130, 128, f.dining(124, f.teapot, f.vase, f.cake))),
      mend('barrel', '存些水果', 'Store some fruit', [C.orange], at(28, 100, f.barrel(f.fruit)), extra(at(28, 150, f.houseplant))),
      add('bowls', '狗狗的餐位', 'A place for the dog', [C.teal], at(30, 334, f.rug(110, 58)), at(68, 362, f.bowls), at(160, 364, f.bone)),
    ),
  ],
};

/**
 * The last number of a wall piece is its height, which lets pieces share a stretch of wall: the
 * mirror at 94 hangs over the basin that spans 106 to 210, and the shelf at 122 over the washer
 * and the small dresser. The bunting at 176 clears that shelf. The mat covers 130 to 316 both
 * ways, and the stool and the pouf of the next step are placed within it, so a smaller mat could
 * leave them on bare tiles.
 */
const bathroom: AreaPlan = {
  name: { cn: '浴室', en: 'Bathroom' },
  cell: [2, 2],
  floor: s.checks(C.ice, C.sky),
  walls: s.tiles(C.cream, C.rose),
  decor: [left(28, f.painting(56, 46), 132), right(318, f.porthole, 124), left(200, f.bunting(180), 176)],
  tasks: [
    task(
      '泡泡浴',
      'Bubble bath',
      clean('冲洗地砖', 'Rinse the tiles'),
      mend('tub', '新浴缸', 'A new bathtub', [C.pink, C.teal, C.gold], right(70, f.bathtub)),
      mend('window', '擦亮窗户', 'Polish the window', [C.sky], right(118, f.curtainedWindow(104), 100)),
    ),
    task(
      '干干净净',
      'Squeaky clean',
      mend('basin', '装好洗手台', 'Fit the basin', [C.teal, C.lilac, C.coral], left(116, f.mirror, 94), left(106, f.sink(104))),
      mend('toilet', '修好马桶', 'Fix the toilet', [C.pink], right(238, f.towelRail, 96), right(250, f.toilet), extra(at(350, 32, f.houseplant))),
      mend(
        'washer',
        '洗衣机',
        'A washing machine',
        [C.blue],
        left(236, f.shelf(120, f.jars, f.towels, f.cactus), 122),
        left(232, f.washer),
        left(296, painted(C.gold, f.dresser(72, 56, f.towels))),
      ),
    ),
    task(
      '香喷喷',
      'Fresh and fluffy',
      mend('rug', '软软的地垫', 'A fluffy mat', [C.gold, C.pink, C.teal], at(130, 130, f.rug(186, 186, 93))),
      add('stool', '梳毛的小凳', 'A grooming seat', [C.pink], at(256, 168, f.roundTable(30, 42, f.towels, f.duck)), at(176, 258, f.pouf)),
      add('plant', '添点绿色', 'Add some green', [C.coral], at(30, 34, f.houseplant)),
    ),
  ],
};

/**
 * The desk shows how wall offsets relate to floor positions. It spans 146 to 262 on the left wall,
 * so its middle is 204, and the stool at 78, 204 uses that as its second coordinate; offsets on
 * the right wall match the first coordinate. The window spans 146 to 266 above the desk, in line
 * with the sunlight of the decor. On the right wall the bedside dresser ends at 110, the bed takes
 * 120 to 240, and the toy dresser starts at 258.
 */
const bedroom: AreaPlan = {
  name: { cn: '阁楼卧室', en: 'Attic Bedroom' },
  cell: [0, 0],
  floor: s.planks(C.teak),
  walls: s.dots(C.rose, C.cream),
  decor: [left(146, f.sunlight), right(96, f.bunting(190), 172), left(30, f.photos, 124), right(300, f.painting(70, 56), 128)],
  tasks: [
    task(
      '好好睡一觉',
      'A good night',
      clean('掸掉灰尘', 'Dust the attic'),
      mend('bed', '舒服的大床', 'A cosy bed', [C.blue, C.pink, C.green], right(120, f.bed(120))),
      mend('lamp', '床头小灯', 'A bedside lamp', [C.gold], right(58, f.dresser(52, 48, f.tableLamp)), extra(at(26, 28, f.houseplant))),
    ),
    task(
      '清晨的阳光',
      'Morning sun',
      mend('window', '打开天窗', 'Open the window', [C.gold], left(146, f.curtainedWindow(120), 96)),
      mend('desk', '窗边书桌', 'A window desk', [C.teal], left(146, f.table(116, 52, 54, f.books, f.globe)), at(78, 204, f.stool)),
      mend('wardrobe', '漂亮的衣柜', 'A fine wardrobe', [C.teal, C.coral, C.lilac], left(296, f.wardrobe)),
    ),
    task(
      '甜甜的梦',
      'Sweet dreams',
      mend('rug', '铺上地毯', 'Roll out a rug', [C.lilac, C.gold, C.mint], at(136, 180, f.rug(196, 150, 24))),
      mend('toys', '玩具箱', 'A toy chest', [C.coral], right(258, f.dresser(66, 64, f.vase)), right(330, painted(C.blue, f.chest(f.teddy)))),
      add('basket', '狗狗的小床', 'A bed for the dog', [C.red], at(318, 126, f.dogBed), at(374, 150, f.ball)),
    ),
  ],
};

/**
 * Like the front yard, it has a lawn and no `walls`. The vegetable bed covers 250 to 382 and the
 * sunflowers behind it 246 to 386, so the row shows 4 units past either end of the bed; the two
 * belong to separate steps, and a change to one needs the same change to the other. This cherry
 * tree and the front yard's apple tree come from the same `f.tree`, which here gets a pink tone
 * and no second colour.
 */
const garden: AreaPlan = {
  name: { cn: '花园', en: 'Garden' },
  cell: [-2, 2],
  floor: s.lawn(P.green.light),
  decor: [right(50, painted(C.teal, f.shutteredWindow), 108), right(250, painted(C.teal, f.shutteredWindow), 108), right(188, f.sconce, 140)],
  tasks: [
    task(
      '小菜园',
      'A kitchen garden',
      clean('清理花园', 'Clear the garden'),
      mend('vegetables', '种南瓜', 'Grow pumpkins', [C.green], at(250, 50, f.vegetables(132, 80))),
      mend('sunflowers', '向日葵', 'Sunflowers', [C.gold], right(246, f.sunflowers(140))),
    ),
    task(
      '水边',
      'By the water',
      mend('well', '修好水井', 'Mend the well', [C.red, C.blue, C.teal], at(176, 50, f.well)),
      mend('pond', '小鸭池塘', 'A duck pond', [C.sky], at(222, 226, f.pond(62))),
      mend('tree', '樱花树', 'A cherry tree', [C.pink], at(52, 52, f.tree(P.pink))),
    ),
    task(
      '午后时光',
      'A lazy afternoon',
      mend('swing', '荡秋千', 'A garden swing', [C.gold, C.pink, C.blue], turn(14, 126, f.swing)),
      mend('flowers', '一片花圃', 'A bed of flowers', [C.purple, C.coral, C.blue], turn(12, 280, f.flowerBed(108, 56))),
      add('hurdle', '狗狗跨栏', 'A hurdle to jump', [C.red], turn(140, 306, f.hurdle), at(104, 350, f.ball)),
    ),
  ],
};

/** The first house: a cottage with a red roof among meadows. */
export const cottage: HousePlan = {
  at: [1440, 850],
  storeys: 3,
  look: { main: C.red, trim: C.cream, wood: C.teak },
  facade: s.siding(C.cream, C.brick),
  land: 'meadow',
  landmarks: [
    [1040, 2130, painted(C.pink, f.flowerBed(106, 106))],
    [1840, 2130, painted(C.gold, f.flowerBed(106, 106))],
    [1420, 2170, turn(0, 0, f.steppingStones(6))],
    [1640, 2300, f.steppingStones(8)],
    [900, 2440, f.pond(120)],
    [1900, 2440, f.vegetables(160, 106)],
    [2200, 2230, painted(C.blue, f.clothesline)],
    [1340, 2520, painted(C.pink, f.roseArch)],
  ],
  areas: [livingRoom, frontYard, kitchen, bathroom, bedroom, garden],
};
