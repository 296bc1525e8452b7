import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { ResManager } from '#res/ResManager';

const DOGS = ['chaiquan', 'hashiqi', 'taidi'] as const;
const PEOPLE = ['girl', 'boy'] as const;

/** The titles of a shared red bag, each with the images that suit it. */
const CARDS: readonly (readonly [TextId, readonly (typeof DOGS | typeof PEOPLE)[number][]])[] = [
  [30000092, DOGS],
  [30000093, [...DOGS, ...PEOPLE]],
  [30000094, ['girl']],
  [30000095, PEOPLE],
  [30000096, PEOPLE],
  [30000097, PEOPLE],
  [30000098, ['hashiqi', 'taidi']],
  [30000099, PEOPLE],
  [30000100, ['girl']],
  [30000101, PEOPLE],
];

const anyOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!;

/** Draws the title and image of one share. */
export function genShareText(): { title: string; imagePath: string } {
  const [title, images] = anyOf(CARDS);
  return {
    title: GameLanguage.getTextById(title),
    imagePath: ResManager.getShareDir(`main_share/${anyOf(images)}.jpg`),
  };
}
