import { build } from 'vite';

/** Bundles the client into dist/client. */
export async function buildClient(): Promise<void> {
  await build({ logLevel: 'warn' });
}
