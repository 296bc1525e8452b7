/** What the CDN serves, and the local server hands out. */
export const CDN = 'dist/cdn';
