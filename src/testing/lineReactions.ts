/*
 * Ties three events of a connection to the game: a closed line is reopened after a delay, a
 * successful login sends the notice to resend, and control packets go to the message manager
 * together with their pending record.
 */
import { notify } from '#core/GameFacade';
import { GameConnection } from '#net/GameConnection';
import { GameCtrlMessageMgr } from '#net/GameCtrlMessageMgr';
import type { PendingRecord } from '#net/Request';
import type { Ctrl } from '#net/Requests';

const RECONNECT_DELAY = 500;

/** What the application does about its line, for tests that run without the application. */
export const lineReactions = {
  start(connection: GameConnection): void {
    connection.on('EVENT_DISCONNECTED', this, this.onDisconnected);
    connection.on('EVENT_LOGIN_SUCCEEDED', this, this.onSignedIn);
    connection.on('EVENT_CTRL_PACKET', this, this.onControl);
  },

  onDisconnected(type: string): void {
    // Other types of disconnection leave the line down, so a deliberate stop isn't undone here.
    if (type === GameConnection.DISCONNECT_TYPE.CLOSE)
      GameConnection.getInstance().reconnect(RECONNECT_DELAY);
  },

  onSignedIn(): void {
    notify('RECONNECT_TRY_TO_RESEND');
  },

  onControl({ type, sub_type }: Ctrl, record: PendingRecord): void {
    GameCtrlMessageMgr.onCtrlPacket(type, sub_type, record);
  },
};
