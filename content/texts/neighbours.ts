import type { Texts } from '../Words';

/** What the neighbours write. The server sends the ids, so that everyone reads them in their own language. */
export default {
  // Remarks in the world chat. The board's preview shows 17 letters, or 12 Chinese characters.
  62101001: { cn: '大家好呀，今天遛狗了吗？', en: 'Hello, everyone!' },
  62101002: { cn: '客厅终于装修好啦，来玩呀', en: 'Living room done!' },
  62101003: { cn: '又是差一刀过关……', en: 'One knife short!' },
  62101004: { cn: '我家小狗刚刚长大啦！', en: 'My puppy grew up!' },
  62101005: { cn: '谁来我家捣蛋了？站出来', en: 'Who pranked me?' },
  62101006: { cn: '[a001-002]', en: '[a001-002]' },
  62101007: { cn: '求拼图，就差最后一块了', en: 'Any puzzle bits?' },
  62101008: { cn: '狗粮永远不够吃', en: 'Dog food’s gone!' },
  62101009: { cn: '互相关注一下吧～', en: 'Follow for follow' },
  62101010: { cn: '柯基的小短腿太可爱了', en: 'I love corgi legs' },
  62101011: { cn: '别忘了去银行收金币', en: 'Check your bank!' },
  62101012: { cn: '[a001-001]', en: '[a001-001]' },
  62101013: { cn: '沙发选哪个颜色好呢', en: 'Red sofa or blue?' },
  62101014: { cn: '今天手气真不错', en: 'Lucky day today!' },
  62101015: { cn: '纯度高的狗狗身价真高', en: 'Purity pays off!' },
  62101016: { cn: '累啦，先去喂狗', en: 'Off to feed Rex!' },
  62101017: { cn: '谢谢送我爪印的好心人', en: 'Thanks for my paw' },
  62101018: { cn: '下雨天，狗狗不肯出门', en: 'Rain? No walkies!' },
  62101019: { cn: '有人见过我的拖鞋吗？', en: 'Seen my slippers?' },
  62101020: { cn: '狗狗把拖鞋叼走了……', en: 'Rex has the shoe…' },
  62101021: { cn: '连中三刀，帅不帅！', en: 'Three hits! Yes!' },
  62101022: { cn: '[a001-005]', en: '[a001-005]' },
  62101023: { cn: '今天的甜甜圈转得好快', en: 'Dizzy donut today' },
  62101024: { cn: '哈士奇又在拆家了', en: 'Husky ate my sofa' },
  62101025: { cn: '猫咪睡在狗窝里，哈哈', en: 'Cat took the bed!' },
  62101026: { cn: '花园里的花都开啦', en: 'My roses bloomed!' },
  62101027: { cn: '有没有一起遛狗的？', en: 'Who’s for a walk?' },
  62101028: { cn: '刚生了一窝，个个都可爱', en: 'Puppies at last!' },
  62101029: { cn: '[a001-003]', en: '[a001-003]' },
  62101030: { cn: '再投一刀就睡觉', en: 'One more throw!' },
  62101031: { cn: '我的体力又用光了', en: 'Out of energy!' },
  62101032: { cn: '巴哥打呼噜比我还响', en: 'Pugs snore loudly' },
  62101033: { cn: '壁炉前最舒服了', en: 'Cosy by the fire' },
  62101034: { cn: '终于攒够了一百颗星星', en: '100 stars at last' },
  62101035: { cn: '早点睡，明天见', en: 'Night, everyone!' },

  // Answers to a private message.
  62101101: { cn: '你好呀！很高兴认识你', en: 'Hi! Nice to meet you' },
  62101102: { cn: '有空来我家坐坐～', en: 'Drop by my house some time!' },
  62101103: { cn: '[a001-001]', en: '[a001-001]' },
  62101104: { cn: '哈哈，我家狗狗也是这样', en: 'Ha, my dog is just the same' },
  62101105: { cn: '我先去遛狗啦，回头聊', en: 'Off to walk the dog. Talk later!' },
  62101106: { cn: '遛完啦！它追了一路松鼠', en: 'Back! We chased squirrels all the way' },
  62101107: { cn: '你最喜欢哪种狗狗？我选柯基', en: 'What’s your favourite dog? Mine’s the corgi' },
  62101108: { cn: '有眼光！改天带它来玩', en: 'Good taste! Bring it round one day' },
  62101109: { cn: '[a001-002]', en: '[a001-002]' },
  62101110: { cn: '我正在挑新沙发，好难选', en: 'I’m choosing a new sofa. So hard!' },
  62101111: { cn: '听你的！装好了请你来看', en: 'Right you are! Come and see it soon' },
  62101112: { cn: '跟你聊天真开心', en: 'It’s fun talking to you' },

  // Praise for a finished task.
  62101201: { cn: '你家越来越漂亮啦！', en: 'Your home is looking great!' },
  62101202: { cn: '真有品味，改天去坐坐', en: 'Lovely! I must drop by' },
  62101203: { cn: '装修得好快呀', en: 'That was quick work!' },

  // Remarks in a family's chat.
  62301001: { cn: '大家好呀，狗粮都备好了吗？', en: 'Hello, all! Dog food ready?' },
  62301002: { cn: '今天我们小区又赚了不少金币', en: 'The family is earning well today' },
  62301003: { cn: '[a001-001]', en: '[a001-001]' },
  62301004: { cn: '谁有多的拼图碎片呀', en: 'Anyone with a puzzle piece to spare?' },
  62301005: { cn: '周末一起去比拼吧', en: 'Who’s in for the battle this weekend?' },
  62301006: { cn: '我家狗狗刚学会握手', en: 'My dog has just learned to shake hands' },
  62301007: { cn: '[a001-002]', en: '[a001-002]' },
  62301008: { cn: '我先去遛狗啦，回头聊', en: 'Off to walk the dog, talk later!' },

  // Answers in a family's chat.
  62301101: { cn: '哈哈，说得对', en: 'Ha, so true' },
  62301102: { cn: '加油加油！', en: 'Go for it!' },
  62301103: { cn: '[a001-001]', en: '[a001-001]' },
  62301104: { cn: '我也是这么想的', en: 'Just what I was thinking' },
  62301105: { cn: '一会儿去你家串门～', en: 'I’ll drop by your place later!' },

  // A welcome to a new member.
  62301201: { cn: '欢迎新邻居！', en: 'Welcome, neighbour!' },
  62301202: { cn: '欢迎欢迎，有事就在群里说', en: 'Hello and welcome! Ask us anything' },
  62301203: { cn: '[a001-001]', en: '[a001-001]' },
} satisfies Texts;
