import { buildClient } from '../client/build';
import { chromiumPath } from '../shared/chromium';
import { checkContent, checkTypes, lint, runTests, type StageResult } from './stages';

/** `npm test`: runs all checks and prints the totals last. */
export async function main(): Promise<void> {
  const content = await stage('content', checkContent);
  const browser = prepareBrowser();
  const checks = await Promise.all([
    stage('types', checkTypes),
    stage('lint', lint),
    stage('tests', () => runTests('vitest.config.ts')),
  ]);
  // The browser tests run alone, since software rendering needs the whole CPU.
  const journeys = await stage('journeys', async () => {
    const problem = await browser;
    return problem ? { passed: 0, failed: 1, output: problem } : runTests('e2e/vitest.config.ts');
  });
  const results = [content, ...checks, journeys];
  const failed = sum(results, 'failed');
  console.log(`\n${sum(results, 'passed')} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

/** Finds the browser and builds the client. Returns the problem if either fails. */
async function prepareBrowser(): Promise<string | undefined> {
  try {
    await Promise.all([chromiumPath(), buildClient()]);
  } catch (error) {
    return (error as Error).message;
  }
}

async function stage(name: string, run: () => Promise<StageResult>): Promise<StageResult> {
  const start = performance.now();
  const result = await run();
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  if (result.failed) console.log(`\n${result.output}\n`);
  console.log(`${name}: ${result.passed} passed, ${result.failed} failed (${seconds} s)`);
  return result;
}

function sum(results: StageResult[], key: 'passed' | 'failed'): number {
  return results.reduce((total, result) => total + result[key], 0);
}
