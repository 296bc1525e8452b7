import { burst } from './kit/sparks';

/** A hit in a great run. */
export default burst({ variants: 3, sparks: 18, reach: 250, light: 0.75, strength: 0.6, length: 30, rays: true });
