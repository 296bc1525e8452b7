// PixiJS reads `navigator` and `performance` while it loads; Node.js 20 and some game hosts lack them.
const scope = globalThis as { navigator?: unknown; performance?: unknown };
scope.navigator ??= { userAgent: '', platform: '', language: 'en' };
scope.performance ??= { now: Date.now };

export {};
