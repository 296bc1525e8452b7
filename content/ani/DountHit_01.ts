import { burst } from './kit/sparks';

/** A hit during a combo. */
export default burst({
  variants: 3,
  sparks: 12,
  pictures: ['game/effect/star.png', 'game/effect/sparkle.png'],
  reach: 170,
  light: 0.55,
  strength: 0.6,
  length: 28,
});
