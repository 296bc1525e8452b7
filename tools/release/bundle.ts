import { build, type InlineConfig, mergeConfig, type Plugin, type Rolldown } from 'vite';
import { checkFirstScript, checkSyntax } from '../client/bundleChecks';

/** The debug panels, the test login, the test sheets and the stand-in hosts. */
const FOR_TESTERS = /\/src\/(debug\/|testing\/|market\/test(Ad|Payment)\/)/;
/** The local server's routes and requests that need no account and no money. */
const TEST_SERVICES = /debug\/login|\/host\/(login|pay)|market\/test_pay/;

/** Fails the build when a release contains anything that is meant for testers. */
const checkRelease: Plugin = {
  name: 'check-release',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      if (file.type !== 'chunk') continue;
      const modules = Object.entries(file.modules).filter(
        ([id, { renderedLength }]) => renderedLength > 0 && FOR_TESTERS.test(id),
      );
      const found = [...modules.map(([id]) => id), ...(TEST_SERVICES.exec(file.code)?.slice(0, 1) ?? [])];
      if (found.length) this.error(`A release must not contain:\n${found.join('\n')}`);
    }
  },
};

function buildWith(config: InlineConfig) {
  // Without their side effects, the modules for testers are dropped along with the calls to them.
  const treeshake = { moduleSideEffects: [{ test: FOR_TESTERS, sideEffects: false }] };
  return build(
    mergeConfig({ mode: 'release', logLevel: 'warn', build: { rolldownOptions: { treeshake } } }, config),
  );
}

/** Bundles the page with its two scripts into a folder. */
export async function bundlePage(outDir: string): Promise<void> {
  await buildWith({
    build: { outDir, emptyOutDir: false },
    plugins: [checkFirstScript, checkSyntax, checkRelease],
  });
}

/** Bundles an entry and everything that it imports into one classic script, for hosts that load no modules. */
export async function bundleScript(input: string, plugins = [checkSyntax, checkRelease]): Promise<string> {
  const { output } = (await buildWith({
    build: {
      write: false,
      modulePreload: false,
      rolldownOptions: { input, output: { format: 'iife' }, transform: { define: { 'import.meta': '{}' } } },
    },
    plugins,
  })) as Rolldown.RolldownOutput;
  return output[0].code;
}
