import { afterAll, vi } from 'vitest';

// Workers are reused between test files, which saves loading and compiling every module again. Each file still gets
// new instances of all modules, and leaves no mocks or globals behind.
vi.resetModules();

const globals = new Set(Reflect.ownKeys(globalThis));

afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  for (const name of Reflect.ownKeys(globalThis)) {
    if (!globals.has(name) && !String(name).includes('vitest')) Reflect.deleteProperty(globalThis, name);
  }
});
