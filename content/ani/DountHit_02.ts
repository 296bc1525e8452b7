import { burst } from './kit/sparks';

/** A hit in a great run. */
export default burst({ variants: 3, sparks: 18, reach: 250, light: 1, length: 40, rays: true });
