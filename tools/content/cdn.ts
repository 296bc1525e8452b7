/** The folder that the CDN, or the local server, serves. */
export const CDN = 'dist/cdn';
