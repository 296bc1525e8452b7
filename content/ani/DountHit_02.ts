import { burst } from './kit/sparks';

/** A hit during a long combo. */
export default burst({
  variants: 3,
  sparks: 24,
  pictures: [
    'game/effect/star.png',
    'game/effect/confetti_1.png',
    'game/effect/star.png',
    'game/effect/confetti_4.png',
    'game/effect/heart.png',
    'game/effect/confetti_3.png',
  ],
  reach: 280,
  light: 0.75,
  strength: 0.6,
  length: 36,
  rays: true,
});
