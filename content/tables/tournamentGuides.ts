import { say, tutorial } from '../tutorial';

/** How the players get to know the tournaments. */
export default tutorial({
  guides: {
    40: {
      10027: {
        node: 'entry_star_tournament',
        before: [
          say(
            'bao_laughing',
            '星星赛开始啦！全镇都在比谁赚的星星多，快来看看！',
            'The Star Cup is on! The whole town is racing for stars. Come and see!',
          ),
        ],
      },
    },
    41: {
      10028: {
        node: 'entry_family_tournament',
        before: [
          say(
            'mia_laughing',
            '小区赛来啦！邻居们正摩拳擦掌呢，我们去看看吧！',
            'It’s the Family Cup! The neighbours are warming up already. Let’s go!',
          ),
        ],
      },
    },
    42: {
      10030: {
        node: 'guide_earn_stars',
        hand: 'none',
        before: [
          say(
            'bao_wink',
            '装修房子就能赚星星。\n赚得越多，排得越前！',
            'You earn stars by doing up your house. The more you earn, the higher you rise!',
          ),
        ],
      },
    },
  },
  dialogues: {
    5002: [
      say(
        'bao_happy',
        '欢迎来到星星赛！从周一到周三，看谁赚到的新星星最多。',
        'Welcome to the Star Cup! From Monday to Wednesday we see who earns the most new stars.',
      ),
    ],
    5004: [
      say(
        'mia_happy',
        '小区赛从周四比到周日。每完成一个任务，就给小区加一份力。',
        'The Family Cup runs from Thursday to Sunday. Each task that you finish helps your family.',
      ),
      say(
        'mia_wink',
        '赢了不光有奖励，小区的繁荣度也会涨哦！',
        'Win, and there are rewards for everyone. And your family prospers, too!',
      ),
    ],
  },
});
