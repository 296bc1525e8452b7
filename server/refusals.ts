import type { Ctrl } from '#net/Requests';

/** The rules don't allow it: the client gets the reason, and whatever else its answer needs. */
export class Refused extends Error {
  constructor(
    readonly reason: string,
    readonly details: object = {},
  ) {
    super(reason);
  }
}

/** The server answers with a control packet in place of a result. */
export class Controlled extends Error {
  constructor(readonly ctrl: Ctrl) {
    super(`${ctrl.type}/${ctrl.sub_type}`);
  }
}

export const notAuthed = (): Controlled => new Controlled({ type: 'auth', sub_type: 'not_auth' });
export const wrongFormat = (): Controlled => new Controlled({ type: 'sys', sub_type: 'format_error' });

/** A reason that the client tells in the player's language: the id of a text, and its values. */
export function says(text_id: number, meta: object = {}): string {
  return JSON.stringify({ text_id, meta });
}
