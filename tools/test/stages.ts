import { readFile, rm } from 'node:fs/promises';
import { buildContent } from '../content/build';
import { runTool } from '../shared/command';
import { progress } from '../shared/progress';

export interface StageResult {
  passed: number;
  failed: number;
  /** What the tool printed; shown only when something failed. */
  output: string;
}

/** Builds the content; any problem in its sources is a failure. */
export async function checkContent(): Promise<StageResult> {
  const problems: string[] = [];
  await progress('Building the content', () => buildContent((problem) => problems.push(problem)));
  return verdict(problems.length, problems.join('\n'), problems.length);
}

export async function checkTypes(): Promise<StageResult> {
  const { code, output } = await runTool('typescript/bin/tsc', ['--noEmit', '--pretty', 'false']);
  return verdict(code, output, output.match(/error TS\d+/g)?.length);
}

export async function lint(): Promise<StageResult> {
  const args = ['check', '--error-on-warnings', '--max-diagnostics=50', '--colors=off', '.'];
  const { code, output } = await runTool('@biomejs/biome/bin/biome', args);
  return verdict(code, output, Number(output.match(/Found (\d+) (?:error|warning)/)?.[1]));
}

/** A check counts as one pass, or as one failure per error. */
function verdict(code: number, output: string, errors?: number): StageResult {
  return code === 0 ? { passed: 1, failed: 0, output } : { passed: 0, failed: errors || 1, output };
}

interface VitestReport {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { status: string; assertionResults: { status: string }[] }[];
}

export async function runTests(config: string): Promise<StageResult> {
  const report = `dist/test/${config.replaceAll('/', '-')}.json`;
  await rm(report, { force: true });
  const args = ['run', '--config', config, '--reporter=default', '--reporter=json', `--outputFile=${report}`];
  const { code, output } = await runTool('vitest/vitest.mjs', args, { NO_COLOR: '1' });
  const counts = await readFile(report, 'utf8').then(JSON.parse, () => undefined);
  if (!counts) return { passed: 0, failed: 1, output };
  const { numPassedTests, numFailedTests, testResults } = counts as VitestReport;
  // A file that throws while loading has no failed tests, but still counts as a failure.
  const broken = testResults.filter(
    ({ status, assertionResults }) =>
      status === 'failed' && assertionResults.every((test) => test.status !== 'failed'),
  ).length;
  const failed = numFailedTests + broken;
  return { passed: numPassedTests, failed: code === 0 ? failed : Math.max(failed, 1), output };
}
