/** Builds everything that the CDN serves into dist/cdn. */
export async function buildContent(): Promise<void> {}
