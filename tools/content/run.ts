import { buildContent, buildDataOnly } from './build';

// The build as a program of its own, so that each run reads the sources anew: all of it, or with `data` only
// pages, texts and tables. Someone else's half-written page is no reason to stop, so faults are told and no more.
const tell = (problem: string) => console.warn(`Content: ${problem}`);

if (process.argv.includes('data')) await buildDataOnly(tell);
else await buildContent().catch((error: Error) => tell(error.message));
