/*
 * Tells the stories of the pets' trips: a postcard for each place, and small events on the way
 * that offer two choices. Only types come from the travels module, so this import loads nothing at
 * run time, yet it ties the data to that module: a place added there fails to compile until it has
 * a postcard here. Events have no such check, and a piece of gear may go without one.
 */
import type { Gear, Place } from './travels';

/** For each place: its name and the message on its photo, in Chinese and English. */
export const POSTCARDS: Record<Place, readonly [name: string, nameEn: string, text: string, textEn: string]> =
  {
    picnic: [
      '野餐草地',
      'Picnic Meadow',
      '替大家看着篮子，只尝了一小口。',
      'guarded the basket, and had only one tiny bite.',
    ],
    beach: [
      '贝壳海滩',
      'Seashell Beach',
      '追了一下午浪花，一朵也没抓到。',
      'chased the waves all day and caught none.',
    ],
    blossoms: [
      '樱花山谷',
      'Blossom Valley',
      '跳起来接花瓣，打了三个喷嚏。',
      'leapt for the petals and sneezed three times.',
    ],
    camp: [
      '星光营地',
      'Starlight Camp',
      '数星星，数到第五颗就睡着了。',
      'counted the stars and fell asleep at five.',
    ],
    bamboo: ['沙沙竹林', 'Bamboo Grove', '找到了世界上最长的棍子。', 'found the longest stick in the world.'],
    fair: [
      '黄昏游乐园',
      'Sunset Fair',
      '坐了摩天轮，从上面望见了家。',
      'rode the big wheel and saw home from the top.',
    ],
    city: [
      '烟花港湾',
      'Firework Harbour',
      '看了烟花，一点也没害怕，真的。',
      'watched the fireworks and wasn’t scared. Honest.',
    ],
    balloons: [
      '气球高地',
      'Balloon Heights',
      '见到了好大的球，可惜叼不回来。',
      'saw the biggest balls ever, too high to fetch.',
    ],
    sunflowers: [
      '向日葵田',
      'Sunflower Field',
      '跟着花儿一起晒了一天太阳。',
      'turned to the sun with the flowers all day.',
    ],
    windmill: [
      '风车村',
      'Windmill Village',
      '盯着风车看，把自己看晕了。',
      'watched the sails go round and got dizzy.',
    ],
    lighthouse: [
      '灯塔海角',
      'Lighthouse Point',
      '向每一条回家的船问了好。',
      'greeted every boat that came home.',
    ],
    island: [
      '椰子小岛',
      'Coconut Isle',
      '当了一天岛主，手下是两只螃蟹。',
      'ruled for a day, over two crabs.',
    ],
    waterfall: [
      '彩虹瀑布',
      'Rainbow Falls',
      '发现了一个永远喝不完的水碗。',
      'found a water bowl that never runs dry.',
    ],
    snow: [
      '白雪山峰',
      'Snowy Peak',
      '交了个新朋友，它不太爱说话。',
      'made a new friend, who doesn’t say much.',
    ],
    desert: [
      '金色沙丘',
      'Golden Dunes',
      '挖了一百个坑，没有人来阻止。',
      'dug a hundred holes, and nobody minded.',
    ],
    aurora: [
      '极光雪原',
      'Aurora Plains',
      '对着发光的天空许愿：早点见到你。',
      'wished on the glowing sky to see you soon.',
    ],
  };

/**
 * Chinese comes first, as in the postcards, which instead lay their two pairs flat in one tuple of
 * four. Both halves are strings, so the compiler accepts them the wrong way round.
 */
type Both = readonly [cn: string, en: string];

/** What may happen on the way: the news, and two choices, each with its outcome. */
export const EMERGENCIES: readonly {
  /**
   * Must be a name from `GEAR`, so a misspelt one fails to compile. Five of the eight are used
   * here; backpack, tent and bottle have no event, and a lookup by gear has to allow for that.
   */
  icon: Gear;
  /**
   * Worded without the pet's name or a placeholder, so the same text suits a dog or a cat.
   */
  news: Both;
  /**
   * Index by choice, then label or outcome, then language: in the umbrella event, choices[1][1][1]
   * is 'Muddy from nose to tail, and delighted!'. The type allows a list of any length, so the
   * count of two is kept by the data alone. An outcome is only text and carries no reward or
   * effect.
   */
  choices: readonly [label: Both, outcome: Both][];
}[] = [
  {
    icon: 'umbrella',
    news: ['突然下起了雨，怎么办？', 'It has started to rain. What now?'],
    choices: [
      [
        ['躲一躲', 'Take shelter'],
        ['在大树下和一只蜗牛聊了很久。', 'Had a long chat with a snail under a tree.'],
      ],
      [
        ['踩水坑', 'Splash on'],
        ['浑身是泥，但是开心极了！', 'Muddy from nose to tail, and delighted!'],
      ],
    ],
  },
  {
    icon: 'map',
    news: ['前面是岔路口，走哪边？', 'The path forks. Which way?'],
    choices: [
      [
        ['看地图', 'Read the map'],
        ['地图拿倒了，不过风景很好。', 'The map was upside down, but what a view.'],
      ],
      [
        ['闻一闻', 'Sniff it out'],
        ['鼻子一路带到了面包店。', 'That nose led straight to a bakery.'],
      ],
    ],
  },
  {
    icon: 'lunch',
    news: ['一只松鼠眼巴巴地望着饭团。', 'A squirrel is eyeing the rice ball.'],
    choices: [
      [
        ['分一半', 'Share it'],
        ['松鼠回赠了它最好的一颗橡果。', 'The squirrel gave its best acorn in return.'],
      ],
      [
        ['一口吞', 'Gulp it down'],
        ['嗝。松鼠看得目瞪口呆。', 'Hic. The squirrel is impressed.'],
      ],
    ],
  },
  {
    icon: 'hat',
    news: ['一阵风把帽子吹跑了！', 'A gust has blown the hat away!'],
    choices: [
      [
        ['快追', 'Chase it'],
        ['漂亮的飞身接住，路人都鼓掌了。', 'A flying catch! The passers-by applaud.'],
      ],
      [
        ['等一等', 'Wait'],
        ['一只好心的鸭子把它送了回来。', 'A kind duck brought it back.'],
      ],
    ],
  },
  {
    icon: 'camera',
    news: ['一只蝴蝶停在了鼻尖上。', 'A butterfly has landed on that nose.'],
    choices: [
      [
        ['别动', 'Hold still'],
        ['坚持了整整十秒，新纪录！', 'Ten whole seconds: a new record!'],
      ],
      [
        ['拍张照', 'Take a photo'],
        ['拍到了一张很清楚的鼻子。', 'Got a very sharp photo of a nose.'],
      ],
    ],
  },
];
