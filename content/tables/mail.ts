/*
 * Holds the text of the two system mails and the rewards attached to them. A mail names its reward
 * by id, and the same constants key the rewards at the end, so that neither can be renumbered
 * alone. The helpers build the blocks of a mail's body, which stand in the order in which they are
 * listed.
 */
import { rewards } from '../rewards';

/**
 * Mail 1 carries the neighbours' gift and mail 2 the welcome gift, so these numbers don't follow
 * the order of the mails.
 */
const [WELCOME_GIFT, NEIGHBOUR_GIFT] = [2201, 2202];
/**
 * A paragraph of the body, in both languages.
 */
const text = (cn: string, en: string) => ({ type: 'rich_text', content: { cn, en } });
/**
 * Differs from `text` only in its type; each heading stands before the paragraph it introduces.
 */
const heading = (cn: string, en: string) => ({ type: 'announce_main', content: { cn, en } });
/**
 * Both mails share this one object, so a change here shows in both.
 */
const cFoot = { cn: '汪汪！\n小镇邮局', en: 'Woof!\nThe Town Post Office' };

/** The mails that every player gets. They hold no coins: the first steps in the home are paced by those. */
export default {
  'mail/system_mail': {
    1: {
      cTitle: { cn: '和邻居们交个朋友吧', en: 'Meet your neighbours' },
      iBeginTime: 0,
      cHead: { cn: '亲爱的新邻居：', en: 'Dear neighbour,' },
      cParseContent: [
        heading('打个招呼', 'Say hello'),
        text(
          '点一下任何人的头像，就能关注TA、和TA私聊，还能互送爪印和拼图碎片。',
          'Tap anyone’s avatar to follow them, chat, and swap paws and puzzle pieces.',
        ),
        heading('保护好自己', 'Stay safe'),
        text(
          '不要把密码告诉任何人。遇到不友善的人，可以屏蔽或举报。',
          'Never share your password. You can block or report anyone who is unkind.',
        ),
      ],
      cFoot,
      iReward: NEIGHBOUR_GIFT,
    },
    2: {
      cTitle: { cn: '欢迎来到小镇', en: 'Welcome to town' },
      iBeginTime: 0,
      cHead: { cn: '亲爱的新邻居：', en: 'Dear neighbour,' },
      cParseContent: [
        text(
          '听说你搬进了街角的老房子，大家都很高兴！',
          'We hear that you have moved into the old house on the corner. Everyone is delighted!',
        ),
        heading('乔迁小礼物', 'A housewarming gift'),
        text(
          '装修很辛苦，这点心意请收下。也许很快会有毛茸茸的客人来敲门哦。',
          'Building is hard work, so here is a little something. A furry visitor may knock soon.',
        ),
      ],
      cFoot,
      iReward: WELCOME_GIFT,
    },
  },

  ...rewards({
    [WELCOME_GIFT]: { diamond: 20, strength: 5, dog_food: 50 },
    [NEIGHBOUR_GIFT]: { dog_claw: 1 },
  }),
};
