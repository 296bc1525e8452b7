import { burst } from './kit/sparks';

/** What a wheel has brought bursts out of it. */
export default burst({
  variants: 1,
  sparks: 26,
  reach: 380,
  light: 1.5,
  strength: 0.5,
  length: 54,
  rays: true,
});
