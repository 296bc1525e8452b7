/*
 * Expands a compact list of rounds into the rows of two goal tables. Each goal is joined with its
 * breed, trait and grade to make the texts, and with one of the voices that speak them. The rows
 * come out as pairs of key and row, which the export turns into objects. Grades, traits and rounds
 * count from 1 in the data but from 0 in the arrays, so the lookups subtract 1.
 */
import type { TableName, Tables } from '#config/Tables';
import { breeds, type DogKind, GRADES, TRAITS } from '../art/dogs/breeds';
import type { Words, Written } from '../Words';

/**
 * The kind is a string because it is the key into `breeds`. It becomes a number only in the
 * finished row.
 */
type Goal = [kind: DogKind, grade: number, trait: number, count: number];

/** Four goals to a round. They ask only for kinds that every player has, and for rarer traits as the grades rise. */
// biome-ignore format: a table reads best in columns
const ROUNDS: { stars: number; food: number; goals: Goal[] }[] = [
  { stars: 1, food:  60, goals: [['1001', 2, 4, 1], ['1003', 3, 5, 1], ['1004', 3, 6, 1], ['1002', 3, 4, 1]] },
  { stars: 1, food: 100, goals: [['1001', 4, 5, 2], ['1002', 4, 6, 2], ['1003', 5, 4, 1], ['1004', 5, 5, 1]] },
  { stars: 1, food: 160, goals: [['1002', 5, 7, 2], ['1001', 6, 8, 1], ['1004', 5, 5, 2], ['1003', 6, 7, 1]] },
  { stars: 2, food: 240, goals: [['1003', 6, 8, 2], ['1004', 7, 9, 1], ['1002', 6, 6, 2], ['1001', 7, 7, 2]] },
  { stars: 2, food: 400, goals: [['1002', 7, 7, 2], ['1003', 8, 8, 1], ['1004', 8, 9, 1], ['1001', 9, 9, 1]] },
];

/** What the four neighbours of a round say: their wish, and two lines of thanks. */
const VOICES: [wish: (dog: Words) => Words, thanks: Words, more: Words][] = [
  [
    ({ cn, en }) => ({
      cn: `听说你很会养狗，能让我看看${cn}吗？`,
      en: `I hear you’re good with dogs. Can you show me a ${en}?`,
    }),
    { cn: '太可爱了，果然名不虚传！', en: 'Adorable! You really are good.' },
    { cn: '下次再来看它！', en: 'I’ll be back to see it!' },
  ],
  [
    ({ cn, en }) => ({
      cn: `我从小就梦想着见到一只${cn}。`,
      en: `I’ve dreamed of meeting a ${en} since I was small.`,
    }),
    { cn: '和我梦里的一模一样，谢谢你！', en: 'Just as I dreamed it. Thank you!' },
    { cn: '今晚一定能做个好梦。', en: 'I’ll sleep well tonight.' },
  ],
  [
    ({ cn, en }) => ({
      cn: `狗狗秀就要开始了，还缺一只${cn}！`,
      en: `The dog show is about to start, and we need a ${en}!`,
    }),
    { cn: '全场都在为它鼓掌！', en: 'The whole hall is applauding!' },
    { cn: '明年也要来参加哦。', en: 'Do enter again next year.' },
  ],
  [
    ({ cn, en }) => ({
      cn: `我打赌你养不出${cn}，敢试试吗？`,
      en: `I bet you can’t raise a ${en}. Care to try?`,
    }),
    { cn: '我输得心服口服，这是你的奖励！', en: 'You win, fair and square. Here’s your prize!' },
    { cn: '下次我可要出难题了。', en: 'Next time I’ll make it harder.' },
  ],
];

/**
 * `round` and `i` count from 0. They make the row's key and also choose the voice.
 */
const rows = ROUNDS.flatMap(({ stars, food, goals }, round) =>
  goals.map(([kind, grade, iQualityID, iCount], i) => {
    // Grade 4 reads `GRADES[3]` and trait 5 reads `TRAITS[4]`. A number beyond either list would
    // fail here, while the tables are built.
    const [breed, trait, letters] = [breeds[kind], TRAITS[iQualityID - 1]!, GRADES[grade - 1]!.toUpperCase()];
    const dog = { cn: `${trait.cn}的${breed.cn}`, en: `${trait.en} ${breed.en}` };
    // Adding the round shifts the order of the voices: the first goal of round 1 has voice 0, that
    // of round 2 voice 1, and round 5 starts with voice 0 again. With four goals and four voices,
    // no voice speaks twice in a round.
    const [wish, cFinishTalk1, cFinishTalk2] = VOICES[(round + i) % VOICES.length]!;
    const cDesc = { cn: `获得${letters}级以上${dog.cn}`, en: `Get a ${dog.en}, grade ${letters} or up` };
    const texts = { cDesc, cTalk: wish(dog), cFinishTalk1, cFinishTalk2 };
    const goal = { iRound: round + 1, iBreedID: Number(kind), iLevelID: grade, iQualityID, iCount };
    // The first goal of round 2 gets key 201. Keys of two rounds would meet if a round had 100
    // goals.
    return [(round + 1) * 100 + i + 1, { ...goal, ...texts, iStar: stars, iDogFood: food }];
  }),
);

export default {
  'breed_pet_achieve/round': Object.fromEntries(ROUNDS.map((_, i) => [i + 1, { iRoundName: i + 1 }])),
  'breed_pet_achieve/info': Object.fromEntries(rows),
} satisfies { [N in TableName]?: Written<Tables[N]> };
