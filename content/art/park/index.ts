import { artSet } from '../kit';
import { partsOf } from '../login/cast';

/** The dog that watches the knives fly. */
export default artSet({ pictures: partsOf('shiba') });
