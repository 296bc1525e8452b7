import type { DefinedTextId } from './DefinedTextId';

export * from './DefinedTextId';

/** The id of a text. A number that `content/texts/` doesn't define doesn't compile. */
export type TextId = DefinedTextId | ExternalTextId;

type ExternalTextId = string & { readonly external: true };

/** Accepts an id that arrives at run time, from a server or a table. Its text may be missing. */
export function externalTextId(id: string | number): TextId {
  return String(id) as ExternalTextId;
}
