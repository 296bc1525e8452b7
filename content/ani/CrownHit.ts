import { burst } from './kit/sparks';

/** A crown is hit in the crown challenge. */
export default burst({
  variants: 3,
  sparks: 10,
  pictures: ['game/effect/sparkle.png', 'game/effect/star.png'],
  reach: 200,
  light: 0.6,
  strength: 0.5,
  length: 30,
});
