import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs `tools/<tool>/main.ts`. Plain JavaScript, since a fresh clone has nothing installed that reads TypeScript. */
export async function launch(tool) {
  process.chdir(root);
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Node.js 20.19 or later is needed; this is ${process.version}.`);
    process.exit(1);
  }
  if (!installed()) install();
  // Loaded first, because tsx would spend over a second on transforming it.
  await import('vite');
  const { register } = await import('tsx/esm/api');
  // `paths` in tsconfig.json points at type declarations, which must not be run.
  register({ tsconfig: false });
  try {
    const { main } = await import(`./${tool}/main.ts`);
    await main(process.argv.slice(2));
  } catch (error) {
    console.error(process.env.DEBUG ? error : `\n${error.message}`);
    process.exit(1);
  }
}

/** Whether node_modules matches package-lock.json, according to npm's own record of the installation. */
function installed() {
  try {
    const { packages: wanted } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
    const { packages: found } = JSON.parse(readFileSync('node_modules/.package-lock.json', 'utf8'));
    return Object.entries(wanted).every(
      ([path, { version, optional, peer }]) =>
        path === '' || (found[path] ? found[path].version === version : optional || peer),
    );
  } catch {
    return false;
  }
}

function install() {
  console.log('Installing packages: once, about half a minute ...');
  try {
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
      stdio: ['ignore', 'inherit', 'inherit'],
      shell: process.platform === 'win32',
    });
  } catch {
    console.error(
      'The packages could not be installed. Is the npm registry reachable? Run "npm ci" for details.',
    );
    process.exit(1);
  }
}
