import type { Words } from './Words';

/** A house of the home, area by area: what a player builds there, and in which order. */
export interface House {
  /** The coins needed to unlock it. */
  price: number;
  areas: readonly Area[];
}

interface Area {
  name: Words;
  /** The middle of the area on the house's map. */
  at: readonly [x: number, y: number];
  tasks: readonly Task[];
}

interface Task {
  name: Words;
  /** The building spots, one per step. */
  builds: readonly string[];
  /** The reward for the whole task. */
  reward?: number;
}

const task = (cn: string, en: string, builds: string, reward?: number): Task => ({
  name: { cn, en },
  builds: builds.split(' '),
  reward,
});

export const houses: Readonly<Record<number, House>> = {
  1: {
    price: 0,
    areas: [
      {
        name: { cn: '狗狗小屋', en: 'Dog house' },
        at: [620, 900],
        tasks: [
          task('收拾小屋', 'Tidy the dog house', 'roof door'),
          task('舒服的窝', 'A cosy bed', 'bed bowl', 3101),
          task('玩耍的角落', 'A corner to play', 'ball rug sign', 3102),
        ],
      },
      {
        name: { cn: '客厅', en: 'Living room' },
        at: [1100, 700],
        tasks: [
          task('明亮的客厅', 'A bright room', 'window curtain'),
          task('坐下来休息', 'Sit down', 'sofa table lamp', 3101),
          task('墙上的回忆', 'Memories on the wall', 'picture clock shelf', 3102),
        ],
      },
      {
        name: { cn: '花园', en: 'Garden' },
        at: [1500, 1100],
        tasks: [
          task('修好篱笆', 'Mend the fence', 'fence gate'),
          task('种花', 'Plant flowers', 'flowers tree bench', 3101),
          task('喷泉', 'The fountain', 'path lantern fountain', 3102),
        ],
      },
    ],
  },
  2: {
    price: 200_000,
    areas: [
      {
        name: { cn: '海边小院', en: 'Yard by the sea' },
        at: [700, 900],
        tasks: [
          task('清理沙滩', 'Clear the beach', 'pier boat'),
          task('遮阳的地方', 'A shady place', 'parasol deckchair cooler', 3101),
          task('灯塔', 'The lighthouse', 'stairs light flag', 3102),
        ],
      },
    ],
  },
};
