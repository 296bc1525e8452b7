import type { TextId } from '#config/TextId';
import type { Ctrl } from '#net/Requests';

/** Rejects a request that the rules don't allow. The client gets the reason and the details. */
export class Refused extends Error {
  constructor(
    readonly reason: string,
    readonly details: object = {},
  ) {
    super(reason);
  }
}

/** Makes the server reply with a control packet instead of a result. */
export class Controlled extends Error {
  constructor(readonly ctrl: Ctrl) {
    super(`${ctrl.type}/${ctrl.sub_type}`);
  }
}

export const notAuthed = (): Controlled => new Controlled({ type: 'auth', sub_type: 'not_auth' });
export const wrongFormat = (): Controlled => new Controlled({ type: 'sys', sub_type: 'format_error' });

/** A reason that the client shows in the player's language: a text id and its values. */
export function textReason(text_id: TextId, meta: object = {}): string {
  return JSON.stringify({ text_id, meta });
}
