/** What was measured, and how far it may be off. */
export interface Figure {
  value: number;
  noise?: number;
}

export interface Benchmark {
  /** The figure is good up to here. */
  aim: number;
  unit?: string;
  run(): number | Figure | Promise<number | Figure>;
}

/**
 * What a `*.bench.ts` file has as its default export: benchmarks by name. They run in the browser, those of a
 * `*.node.bench.ts` in Node.js.
 */
export type Benchmarks = Record<string, Benchmark>;

/** How the runner steers the page in the browser. */
export interface BenchPage {
  list(): Promise<{ file: string; name: string; aim: number; unit?: string }[]>;
  run(file: string, name: string): Promise<number | Figure>;
}
