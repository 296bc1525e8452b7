import { RoundDog } from '#activity/sevenDays/wire';
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import { ask, say, tutorial } from '../tutorial';

/** The rewards of days 3 and 7, by the dog of their round. */
const DOG_DAYS = {
  [RoundDog.SHIBA]: [1323, 1327],
  [RoundDog.HUSKY]: [1333, 1337],
  [RoundDog.POODLE]: [1340, 1344],
  [RoundDog.CORGI]: [1347, 1354],
  [RoundDog.MYSTERY]: [1323, 1351],
} as const;

/** The login rewards, and how the player and Mia choose the next round's dog. */
export default {
  ...rewards({
    1321: { coin: 5000 },
    1322: { strength: 20 },
    1324: { diamond: 20 },
    1325: { dog_ticket: 1 },
    1326: { coin: 10_000, dog_food: 100 },
    1323: { adult_1001: 1 },
    1327: { adult_1001: 1 },
    1333: { adult_1003: 1 },
    1337: { adult_1003: 1 },
    1340: { adult_1004: 1 },
    1344: { adult_1004: 1 },
    1347: { adult_1002: 1 },
    1354: { adult_1002: 1 },
    // It shows a shadow. The player gets the dog that they don't have yet.
    1351: { adult_1003: 1 },
  }),
  'seven_days/rewards': Object.fromEntries(
    Object.entries(DOG_DAYS).map(([dog, [third, last]]) => [
      dog,
      [1321, 1322, third, 1324, 1325, 1326, last],
    ]),
  ) satisfies Tables['seven_days/rewards'],

  ...tutorial({
    dialogues: {
      30204: [
        say(
          'mia_laughing',
          '七天的礼物，一份不落！全镇的狗狗都在打听你。',
          'Seven gifts, not one missed! Every dog in town is asking about you.',
        ),
        say(
          'mia_wink',
          '收容所里还有几个小家伙，也想有个这样的家。',
          'There are a few more at the shelter who would love a home like yours.',
        ),
        ask(
          say('mia_happy', '下一个，你想接谁回家？', 'Who shall come home with you next?'),
          ['唱歌的哈士奇', 'The singing Husky', say('husky_laughing', '嗷呜——！', 'Awoooo!')],
          ['卷毛贵宾犬', 'The curly Poodle', say('poodle_laughing', '汪～', 'Woof.')],
        ),
      ],
      30212: [
        ask(
          say('mia_laughing', '又集齐啦！这次轮到谁了？', 'A full set again! Whose turn is it now?'),
          ['卷毛贵宾犬', 'The curly Poodle', say('poodle_laughing', '汪～', 'Woof.')],
          ['短腿柯基', 'The short-legged Corgi'],
        ),
        say('mia_happy', '好，七天以后它就来！', 'Done! Seven more days, and it’s yours.'),
      ],
      30213: [
        ask(
          say('mia_laughing', '又集齐啦！这次轮到谁了？', 'A full set again! Whose turn is it now?'),
          ['唱歌的哈士奇', 'The singing Husky', say('husky_laughing', '嗷呜——！', 'Awoooo!')],
          ['短腿柯基', 'The short-legged Corgi'],
        ),
        say('mia_happy', '好，七天以后它就来！', 'Done! Seven more days, and it’s yours.'),
      ],
      // The last dog comes without a choice. Mia only hints at which one it is.
      30211: [
        say(
          'mia_wink',
          '收容所只剩最后一位了。邻居们说，它每晚都要唱歌……七天后你就知道了！',
          'Only one is left at the shelter. The neighbours say it sings all night… You’ll see in seven days!',
        ),
      ],
      30214: [
        say(
          'mia_wink',
          '收容所只剩最后一位了。它每天早上都要烫头发……七天后你就知道了！',
          'Only one is left at the shelter. It has its hair done every morning… You’ll see in seven days!',
        ),
      ],
      30215: [
        say(
          'mia_wink',
          '收容所只剩最后一位了。它的腿……嗯，刚好够得着地……七天后你就知道了！',
          'Only one is left at the shelter. Its legs just about reach the ground… You’ll see in seven days!',
        ),
      ],
    },
  }),
};
