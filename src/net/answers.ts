import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { guard, type Handler, runForTap } from '#engine';
import { CMD } from './CMD';
import type { PendingRecord } from './Request';
import type { CtrlField, Refusal } from './Requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** The server may have changed the player's data without the client applying the change. */
    RESULT_MISSED: void;
  }
}

/** Completes a request: re-enables its controls and runs its handler, unless the handler's owner is gone. */
export function answer(record: PendingRecord, ok: boolean, details: unknown, ctrl: CtrlField): void {
  record.free();
  const handler = record.handler as Handler<[boolean, unknown, CtrlField]> | undefined;
  if (!handler) return;
  const run = () => guard(handler.owner, () => handler.run(ok, details, ctrl));
  if (record.isOfTap) runForTap(run);
  else run();
}

/** Fails a request that will get no result. */
export function lose(record: PendingRecord, lost: Refusal['lost']): void {
  // Streams are registered again and each connection has its own handshake, so neither is reported as a failure.
  const isRecreated = record.isStream || (record.main === CMD.MAIN.auth && lost === 'offline');
  if (isRecreated) return record.free();
  if (record.firstId !== 0) reportMissed(record);
  answer(record, false, { reason: '', lost }, '');
}

function reportMissed({ userId, userdata }: PendingRecord): void {
  if (!userdata?.isReadOnly && userId === playerId()) notify('RESULT_MISSED');
}
