import { events } from './events';
import { items } from './items';
import { people } from './people';
import { places } from './places';

/** Pictures whose paths are built or stored by the game's code and tables, drawn from the shared pieces. */
export default [...items, ...people, ...places, ...events];
