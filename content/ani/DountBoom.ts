import { burst } from './kit/sparks';

/** The burst of rewards when a wheel breaks. */
export default burst({
  variants: 2,
  sparks: 30,
  pictures: ['game/icons/coin.png', 'game/effect/star.png', 'game/effect/sparkle.png'],
  reach: 420,
  light: 1.4,
  strength: 0.35,
  length: 54,
  rays: true,
});
