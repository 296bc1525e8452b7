/*
 * Lays out the rating popup: a picture, five stars, a request and two buttons. The ids in STARS
 * tie each star image to its track in the loop animation, so images and tracks have to be built
 * from the same list.
 */
import { button, image, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/Comment';

const STARS = [10, 11, 12, 13, 14];

const stars = STARS.map((compId, i) =>
  moved(compId, image('game/icons/star.png', { x: 112 + i * 80, y: 330, width: 76, height: 76, anchorX: 0.5, anchorY: 0.5 })),
);

/**
 * Each star swells 8 later than the one before. Star 2 rests until 26, peaks at 1.3 at 36 and is
 * back at 48. The shared last key at 120 gives every track the same length, so the stars stay in
 * step when the animation loops.
 */
const wave = (i: number) => {
  const size = move(1, [10 + i * 8, 1], [20 + i * 8, 1.3, 'quadOut'], [32 + i * 8, 1, 'quadIn'], [120, 1]);
  return { scaleX: size, scaleY: size };
};

/** Asks for a rating in the app store. */
export default popup({
  width: 600,
  height: 780,
  title: { cn: '喜欢我们吗？', en: 'Having fun?' },
  props: { var: 'BoxComment' },
  child: [
    image('game/share/rating.png', { centerX: 0, y: 6 }),
    ...stars,
    label(
      'body',
      { cn: '给我们一个好评吧，\n狗狗会开心得摇尾巴！', en: 'A good rating sets\nevery tail wagging!' },
      { fontSize: 28, left: 30, right: 30, y: 390, align: 'center', wrap: true, leading: 8 },
    ),
    button('primary', { cn: '去评分', en: 'Rate us' }, { var: 'btnAccept', width: 340, centerX: 0, y: 488 }),
    button('calm', { cn: '不了，谢谢', en: 'No, thanks' }, { var: 'btnNo', size: 'small', width: 220, centerX: 0, y: 596 }),
  ],
  animations: [timeline('loop', Object.fromEntries(STARS.map((id, i) => [id, wave(i)])))],
});
