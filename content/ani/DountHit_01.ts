import { burst } from './kit/sparks';

/** A hit in a good run. */
export default burst({ variants: 3, sparks: 10, reach: 150, light: 0.55, strength: 0.6, length: 24 });
