/*
 * Lays out the page on which a single gift is opened, together with its three animations. The view
 * fills in the giver and the rewards by child name, plays `loop` while the gift waits, and plays
 * `opencheck` once the rewards arrive. It closes itself when `opencheck` completes, so the length
 * of that timeline decides how long the burst is seen.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, colors, image, label, middle, move, moved, nightMask, playerHead, playerName, slot, timeline } from '#ui/kit';
import { MASK, NIGHT_ALPHA } from '#ui/kit/motion';

export const path = 'game/union/UnionGIftOpen';

/**
 * Numbers that tie a piece to its animation: moved() marks the piece, and the timelines use the
 * same number as a key. Each must be unique on this page.
 */
const [CARD, PRESENT, LID, RAYS, BURST, REST] = [10, 11, 12, 13, 14, 15];

/**
 * The lid lies inside the present, so it sways and stretches along with it. Its height of -216 is
 * also where `opencheck` starts to lift it; change both together, or the lid will jump.
 */
const present = moved(
  PRESENT,
  box(
    { x: 360, y: 700 },
    image('game/familyGifts/present.png', { x: 0, y: -96, ...middle }),
    moved(LID, image('game/familyGifts/lid.png', { x: 0, y: -216, ...middle })),
  ),
);

/**
 * The view centres this box by assuming 130 for each reward, the same step as here: two rewards
 * give x = (720 - 2 * 130) / 2 = 230. There is room for four, and the slots stay hidden until they
 * are filled.
 */
const holds = box(
  { name: 'boxAward', x: 104, y: 764, width: 512, height: 120 },
  ...[1, 2, 3, 4].map((i) =>
    slot({ name: `boxGoods0${i}`, x: (i - 1) * 130, width: 116, height: 116 }, { name: 'imgItem', side: 74, centerY: -6 }, { visible: false }),
  ),
);

/**
 * Shared by both axes, so that the card keeps its proportions as it grows from 0.6 to full size.
 */
const size = move(0.6, [16, 1, 'backOut']);

/** A present, the member who gave it, and what it holds. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    nightMask({ var: 'blackBg' }),
    moved(
      RAYS,
      image('game/effect/rays.png', { x: 360, y: 590, width: 1300, height: 1300, ...middle, alpha: 0.4, blendMode: 'lighter', tint: '#ffb84a' }),
    ),
    moved(
      CARD,
      box(
        { var: 'mainBox', x: 360, y: 640, width: 720, height: 1280, ...middle },
        moved(
          REST,
          box(
            { name: 'rest', width: 720, height: 1280 },
            box(
              { name: 'playerInfo2', x: 0, y: 180, width: 720, height: 170 },
              playerHead({ name: 'box_ava', size: 104, x: 308 }),
              playerName({ name: 'name', x: 160, y: 122, width: 400, align: 'center', fontSize: 32, color: colors.cream, maxLength: 10 }),
            ),
            holds,
            button('primary', { cn: '打开', en: 'Open' }, { name: 'done', centerX: 0, y: 930, width: 300 }),
            label(
              'body',
              { cn: '送给家人们的礼物', en: 'A gift for the family' },
              { left: 0, right: 0, y: 344, align: 'center', color: colors.cream },
            ),
          ),
        ),
        present,
      ),
    ),
    moved(BURST, image('game/effect/glow.png', { x: 360, y: 590, width: 900, height: 900, ...middle, alpha: 0, blendMode: 'lighter' })),
    { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20, width: 78, height: 78 } },
  ],
  animations: [
    timeline('open', { [MASK]: { alpha: move(0, [8, NIGHT_ALPHA]) }, [CARD]: { scaleX: size, scaleY: size, alpha: move(0, [6, 1]) } }),
    timeline('loop', {
      [PRESENT]: { rotation: move(0, [60, 0], [66, -4], [76, 4], [86, -3], [96, 0], [150, 0]) },
      [RAYS]: { rotation: move(0, [150, 20]) },
    }),
    timeline('opencheck', {
      [REST]: { alpha: move(1, [10, 0]) },
      [PRESENT]: { scaleX: move(1, [12, 1.14], [20, 0.94], [30, 1.06]), scaleY: move(1, [12, 0.84], [20, 1.16], [30, 1]), rotation: move(0, [4, 0]) },
      [LID]: { y: move(-216, [14, -206], [36, -620, 'quadOut']), rotation: move(0, [14, 0], [36, 40]), alpha: move(1, [26, 1], [38, 0]) },
      [BURST]: { alpha: move(0, [16, 0], [30, 1], [44, 0.9]) },
    }),
  ],
} satisfies PageLayout<Words>;
