/** Something that a neighbour writes, in the language of their name. */
export type Line = readonly [chinese: string, english: string];

export const REMARKS: readonly Line[] = [
  ['大家好呀，今天遛狗了吗？', 'Hello all! Walked your dogs yet?'],
  ['客厅终于装修好了，欢迎来玩', 'The living room is done at last. Come and visit!'],
  ['又是差一刀过关……', 'One knife short. Again…'],
  ['我家小狗刚刚长大啦！', 'My puppy has just grown up!'],
  ['谁来我家捣蛋了？站出来', 'Who played that trick on my house?'],
  ['[a001-002]', '[a001-002]'],
  ['求一块拼图，就差最后一块了', 'One piece missing from my puzzle'],
  ['狗粮永远不够吃', 'There is never enough dog food'],
  ['互相关注一下吧～', 'Follow me and I’ll follow you!'],
  ['柯基的小短腿太可爱了', 'Corgi legs are the best thing ever'],
  ['别忘了去银行收金币', 'Don’t forget the coins in your bank'],
  ['[a001-001]', '[a001-001]'],
  ['沙发选哪个颜色好呢', 'Which colour for the sofa, I wonder'],
  ['今天手气真不错', 'My lucky day today'],
  ['纯度高的狗狗身价真的高好多', 'Purity really does raise a dog’s worth'],
  ['体力用完了，先去喂狗', 'Out of energy. Off to feed the dog'],
  ['谢谢送我爪子的好心人', 'Thanks to whoever sent me that paw'],
];

export const ANSWERS: readonly Line[] = [
  ['你好呀！很高兴认识你', 'Hi! Nice to meet you'],
  ['有空来我家坐坐～', 'Drop by my house some time!'],
  ['[a001-001]', '[a001-001]'],
  ['哈哈，我家狗狗也是这样', 'Ha, my dog is just the same'],
  ['我先去遛狗啦，回头聊', 'Off to walk the dog. Talk later!'],
];

export const PRAISE: readonly Line[] = [
  ['你家越来越漂亮啦！', 'Your home is looking great!'],
  ['真有品味，改天去坐坐', 'Lovely! I must drop by'],
  ['装修得好快呀', 'That was quick work!'],
];
