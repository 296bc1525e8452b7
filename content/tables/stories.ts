import { busts, cast } from '../cast';
import { ask, inView, say, tutorial } from '../tutorial';

/** The conversations of the home and its pets. */
export default {
  'dialog/bust': Object.fromEntries(
    busts.map(({ id, bust, speaker }) => [
      id,
      { cRes: `cast/${bust}.png`, cName: cast[speaker].name, ...(speaker === 'puppy' && { cPetId: '1001' }) },
    ]),
  ),
  ...tutorial({
    dialogues: {
      // The dog in the box: found, let out, helped or left to rest, recovered, named
      1001: inView(
        say(
          'mia_surprised',
          '等等，那个纸箱……\n刚才是不是打了个喷嚏？',
          'Hold on. Did that box just sneeze?',
        ),
        say(
          'mia_happy',
          '我修过很多箱子，没有一个会打喷嚏。打开看看，轻一点。',
          'I’ve known a lot of boxes, and none of them did that. Open it. Gently!',
        ),
      ),
      1002: [
        say('puppy_sad', '呜……阿嚏！', 'Whimper… Ah-choo!'),
        say(
          'mia_sad',
          '是只小柴犬！\n浑身都湿透了，鼻子也烫烫的。',
          'It’s a little Shiba! Soaked through, and that nose is far too warm.',
        ),
        say(
          'mia_happy',
          '别怕，小家伙。我们找朋友来帮帮忙吧！',
          'Don’t worry, little one. Let’s ask our friends for help!',
        ),
      ],
      1003: [
        say(
          'mia_happy',
          '消息发出去啦！\n这个镇上，没人能对小狗说不。',
          'The word is out! Nobody in this town can say no to a puppy.',
        ),
        say('puppy_sad', '呜……（尾巴轻轻摇了一下）', 'Whimper… (One very small wag.)'),
      ],
      1004: [
        say(
          'mia_happy',
          '那我们自己来照顾它。一条毛毯，一碗热汤，再睡上一小觉。',
          'Then we’ll nurse it ourselves: a blanket, warm soup and a little nap.',
        ),
        say(
          'mia_wink',
          '趁它休息，我们接着干活。锤子轻点敲！',
          'Let’s carry on while it rests. Quiet hammers, please!',
        ),
      ],
      1005: [
        say('puppy_laughing', '汪！汪汪！', 'Woof! Woof woof!'),
        say(
          'mia_laughing',
          '它好起来了！瞧这尾巴，摇得都快起飞了。',
          'All better! Look at that tail. Any faster and it’ll take off.',
        ),
      ],
      1006: [
        say(
          'puppy_happy',
          '（它一屁股坐在你的脚上，看样子不打算走了。）',
          '(It sits down on your foot. It has no plans to leave.)',
        ),
        say(
          'mia_wink',
          '看来你被收养了。取个名字吧，\n总不能一直叫它“纸箱”！',
          'It seems you have been adopted. We can’t keep calling it "Box". Pick a name!',
        ),
      ],
      1007: [
        say('mia_laughing', '{data.petname}！真是个好名字。', '{data.petname}! That suits it perfectly.'),
        say('puppy_laughing', '汪！', 'Woof!'),
        say(
          'mia_happy',
          '欢迎回家，{data.petname}。现在，这里才真的像个家了。',
          'Welcome home, {data.petname}. Now it really is a home.',
        ),
      ],
      // The first mate. The answers stand for the kinds 1003 and 1004.
      4001: [
        ask(
          say(
            'mia_wink',
            '门口来了两位仰慕者，都想认识你家狗狗。请谁进来？',
            'Two admirers are at the gate, both asking for your dog. Who may come in?',
          ),
          [
            '热情的哈士奇',
            'The dashing Husky',
            say(
              'husky_laughing',
              '嗷呜——！（它带了礼物：半只拖鞋。）',
              'Awoooo! (It has brought a gift: half a slipper.)',
            ),
          ],
          [
            '优雅的贵宾犬',
            'The elegant Poodle',
            say(
              'poodle_laughing',
              '汪～（它进门前擦了擦四只脚。）',
              'Woof. (It wipes all four paws before coming in.)',
            ),
          ],
        ),
        say(
          'mia_laughing',
          '一见钟情！让它们单独待一会儿，说不定会有惊喜哦。',
          'Love at first sniff! Give them a moment, and we may get a surprise.',
        ),
      ],
      // The cat
      2013: [
        say(
          'greyCat_neutral',
          '喵。（它把你家上下打量了一遍，勉强表示满意。）',
          'Meow. (It inspects your home and finds it acceptable.)',
        ),
        say(
          'mia_wink',
          '它愿意搬进来，不过有个条件：小鱼干。很多很多小鱼干。',
          'It is willing to move in, on one condition: fish. A great deal of fish.',
        ),
        say('greyCat_laughing', '呼噜呼噜……', 'Purrrr…'),
      ],
      // Furniture tickets
      3001: [
        say(
          'mia_happy',
          '想换个花样？\n有些特别的款式要用家具券来换。',
          'Fancy a different look? Some special designs cost furniture tickets.',
        ),
        say(
          'mia_wink',
          '第一张算我的，就当是乔迁礼物！',
          'The first one’s on me. Call it a housewarming gift!',
        ),
      ],
      3002: inView(
        say(
          'mia_happy',
          '这件家具还有更漂亮的款式。点它一下，试试你的家具券！',
          'That piece comes in an even nicer design. Tap it and try your ticket!',
        ),
      ),
      // Dog levels
      40203: [
        say(
          'mia_laughing',
          '等级越高，狗狗的身价和星星就越多。多攒些骨头吧！',
          'Each level adds to a dog’s worth and stars. Keep those bones coming!',
        ),
      ],
      // The later houses
      70001: [
        say(
          'granny_laughing',
          '亲爱的，小屋的照片真漂亮！对了，我有没有提过我在海边还有一栋房子？',
          'The cottage looks lovely, dear! Did I ever mention my house by the sea?',
        ),
        say('mia_surprised', '她从来没提过！', 'She did not!'),
        say(
          'mia_wink',
          '好吧，工具箱已经带上了。\n我们从哪儿开始？',
          'Well, I’ve brought my toolbox. Where shall we start?',
        ),
      ],
      70002: [
        say(
          'bao_surprised',
          '今天有位戴白手套的先生来店里打听你，还买了十二个甜甜圈。',
          'A gentleman in white gloves was asking about you. He bought twelve donuts.',
        ),
        say(
          'mia_happy',
          '神神秘秘的……先把这里收尾，看看他想做什么。',
          'How mysterious… Let’s finish up here and see what he wants.',
        ),
      ],
      70003: [
        say(
          'mia_surprised',
          '有你的信！\n烫金的信封，还盖着一个爪印火漆。',
          'A letter for you! Gold edges, and a wax seal with a paw print.',
        ),
        say('mia_laughing', '快拆开，快拆开！', 'Open it, open it!'),
      ],
      70011: [
        say(
          'mia_surprised',
          '这……这是门厅？我家整个都能放进来！',
          'This is just the hall? My whole house would fit in here!',
        ),
        say(
          'granny_wink',
          '惊喜吧！这里的家具要用别墅券来换。房间多的是，狗狗也可以多养几只。',
          'Surprise! Furnish it with mansion tickets, dear. There is room for every dog.',
        ),
      ],
    },
  }),
};
