import { events } from './events';
import { items } from './items';
import { people } from './people';
import { places } from './places';

/** Images whose paths are fixed by the game's code and tables, drawn from the shared pieces. */
export default [...items, ...people, ...places, ...events];
