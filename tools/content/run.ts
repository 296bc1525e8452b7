import { buildContent, buildDataOnly } from './build';

// Runs the build as its own process, so that the sources are imported again. With `data`, it builds only pages, texts
// and tables.
await (process.argv.includes('data') ? buildDataOnly() : buildContent());
