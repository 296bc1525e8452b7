/** A measurement and its uncertainty. */
export interface Figure {
  value: number;
  noise?: number;
  /** Lines to print below it, such as the worst cases. */
  details?: string[];
}

export interface Benchmark {
  /** The highest acceptable value. */
  aim: number;
  unit?: string;
  run(): number | Figure | Promise<number | Figure>;
}

/**
 * What a `*.bench.ts` file has as its default export: benchmarks by name. They run in the browser, those of a
 * `*.node.bench.ts` in Node.js.
 */
export type Benchmarks = Record<string, Benchmark>;

/** The interface through which the runner controls the browser page. */
export interface BenchPage {
  list(): Promise<{ file: string; name: string; aim: number; unit?: string }[]>;
  run(file: string, name: string): Promise<number | Figure>;
}
