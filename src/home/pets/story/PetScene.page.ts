/*
 * Lays out a celebration over a night mask: turning rays, four rising hearts and three titled
 * pictures that all start hidden. PetSceneView makes one picture visible by its name and plays
 * `cheer`, whose end closes the view. The timeline reaches its nodes by number, so the ids given
 * to `moved` must match its keys.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { box, image, middle, move, moved, nightMask, page, ribbon, timeline } from '#ui/kit';

export const path = 'game/home/PetScene';

const RAYS = 10;
/**
 * The starts come out as 6, 29, 12 and 35, so the hearts don't rise in step. The ids 11 to 14 must
 * not meet RAYS, and `start + 8` must stay below `LENGTH - 20` to keep the alpha keys in order.
 */
const HEARTS = [-250, -170, 180, 250].map((x, i) => ({ id: 11 + i, x: 360 + x, start: 6 + ((i * 23) % 40) }));
const LENGTH = 100;

const moment = (name: string, pet: PicturePath, title: Words) =>
  box(
    { var: name, width: 720, height: 720, visible: false },
    image(pet, { centerX: 0, y: 70, width: 460, height: 460 }),
    ribbon(title, { width: 600, centerX: 0, y: 530 }),
  );

const rising = HEARTS.map(({ id, start }) => [
  id,
  { y: move(460, [start, 460], [LENGTH, 90, 'quadOut']), alpha: move(0, [start, 0], [start + 8, 1], [LENGTH - 20, 1], [LENGTH, 0]) },
]);

/** A moment of a pet's story, celebrated for two seconds. */
export default page(
  nightMask({ var: 'blackBg' }),
  box(
    { width: 720, height: 720, ...middle, centerX: 0, centerY: -40 },
    moved(RAYS, image('game/effect/rays.png', { x: 360, y: 320, width: 900, height: 900, ...middle })),
    ...HEARTS.map(({ id, x }) => moved(id, image('game/petStory/heart.png', { x, ...middle, rotation: (x - 360) / 12, alpha: 0 }))),
    moment('saveBox', 'game/petStory/saved.png', { cn: '小狗得救啦！', en: 'All better!' }),
    moment('adoptBox', 'game/petStory/adopted.png', { cn: '欢迎回家！', en: 'Welcome home!' }),
    moment('adoptCatBox', 'game/petStory/cat.png', { cn: '猫咪住下啦！', en: 'The cat moves in!' }),
  ),
  timeline('cheer', { [RAYS]: { rotation: move(0, [LENGTH, 40]) }, ...Object.fromEntries(rising) }),
);
