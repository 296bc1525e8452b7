import { buildDataOnly } from './build';

// A program of its own, run before headless tests and after an installation: each run reads the sources anew.
// Someone else's half-written page is no reason to stop, so faults are only told.
await buildDataOnly((problem) => console.warn(`Content: ${problem}`));
