import { buildContent, buildDataOnly } from './build';

// The build as a program of its own, so that each run reads the sources anew: all of it, or with `data` only
// pages, texts and tables.
await (process.argv.includes('data') ? buildDataOnly() : buildContent());
