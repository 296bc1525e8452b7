// PixiJS reads `navigator` while it loads; Node.js 20 and some game hosts have none.
const scope = globalThis as { navigator?: unknown };
scope.navigator ??= { userAgent: '', platform: '', language: 'en' };

export {};
