import { guard, type Handler } from '#engine';
import { CMD } from './CMD';
import type { PendingRecord } from './Request';
import type { CtrlField, Refusal } from './Requests';

/** Gives a request its one answer and its controls back. A handler whose owner is gone stays silent. */
export function answer(record: PendingRecord, ok: boolean, details: unknown, ctrl: CtrlField): void {
  record.free?.();
  const handler = record.handler as Handler<[boolean, unknown, CtrlField]> | undefined;
  if (handler) guard(handler.owner, () => handler.run(ok, details, ctrl));
}

/** Answers a request that will get no result. */
export function lose(record: PendingRecord, lost: Refusal['lost']): void {
  // Streams are registered again, and the next line has a handshake of its own.
  const isRecreated = record.isStream || (record.main === CMD.MAIN.auth && lost === 'offline');
  if (isRecreated) record.free?.();
  else answer(record, false, { reason: '', lost }, '');
}
