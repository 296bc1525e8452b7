import { StandIn } from '#testing/hosts/StandIn';

/** The account that is signed in to every host. */
export const ACCOUNT = 'released';

// A mini-game host removes the global.
const fetch = globalThis.fetch.bind(globalThis);

export async function post(path: string, body: object): Promise<unknown> {
  return (await fetch(path, { method: 'POST', body: JSON.stringify(body) })).json();
}

/** A host whose player agrees to everything. */
export const standIn = new StandIn({
  account: ACCOUNT,
  post,
  confirm: () => true,
  showButton: (_style, tapped) => {
    const tap = setTimeout(tapped);
    return () => clearTimeout(tap);
  },
});
