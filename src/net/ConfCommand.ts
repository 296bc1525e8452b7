/*
 * Turns configuration notifications into requests to the server and hands the replies to the
 * `ConfUpdate` of the current `ConfProxy`. An update first asks for the list of MD5 sums, then for
 * batches of the tables that differ. Its attempt number travels with both requests, so that a late
 * reply can be told from one of the current attempt. Without a current proxy, these notifications
 * do nothing.
 */
import { ConfProxy } from '#config/ConfProxy';
import type { ConfUpdate } from '#config/ConfUpdate';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { Handler } from '#engine';
import { CMD } from './CMD';
import { GameMessageMgr } from './GameMessageMgr';
import type { ReplyArgs } from './Requests';
import { sendTestLog } from './serviceRequests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads a stored table into memory. */
    LOAD_CONF: string;
  }
}

/** The update has its own retries, so a request that gets no reply fails without a reconnect. */
const ONCE = { maxTryCount: 1, isReadOnly: true, timeout: 10_000 };
/** Half a megabyte takes a while on a slow connection. */
const LARGE = { ...ONCE, timeout: 30_000 };

/**
 * One list feeds both `commands` and the `Handles` type, so a name added here also calls for its
 * `_do_` method.
 */
const names = ['PRE_GAME_CONF', 'BATCH_CONF', 'SPECIFIC_CONF', 'LOAD_CONF', 'SEND_TEST_LOG'] as const;

/** Requests configuration tables from the game server, and reports failures to the running update. */
export class ConfCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_pre_game_conf(): void {
    const update = ConfProxy.getCurConfProxy()?.update;
    // No update starts while `clearing_local_storage` is set.
    if (update && !ConfProxy.clearing_local_storage) sendReqGetConfMD5(update);
  }

  _do_batch_conf(files: readonly string[]): void {
    const update = ConfProxy.getCurConfProxy()?.update;
    if (update) sendReqGetBatchConf(update, files);
  }

  _do_specific_conf(file_name: string): void {
    const handler = Handler.once(null, responseGetSpecificConf);
    GameMessageMgr.send(CMD.MAIN.conf, CMD.SUB.get_specific_conf, { file_name }, handler, LARGE);
  }

  _do_load_conf(name: string): void {
    ConfProxy.getCurConfProxy()?.lazyLoadConf(name);
  }

  _do_send_test_log(text: string): void {
    sendTestLog(text);
  }
}

function sendReqGetConfMD5(update: ConfUpdate): void {
  // Starts a new attempt. If another has begun by the time the list arrives, the list is dropped.
  const attempt = update.start();
  const handler = Handler.once(null, (...[ok, list]: ReplyArgs<'conf/get_conf_md5'>) => {
    if (!ok) update.failed(attempt);
    else if (attempt === update.attempt) update.checkDiffConfs(list);
  });
  GameMessageMgr.send(CMD.MAIN.conf, CMD.SUB.get_conf_md5, {}, handler, ONCE);
}

function sendReqGetBatchConf(update: ConfUpdate, files: readonly string[]): void {
  // Joins the running attempt instead of starting one; `update` gets the number along with the
  // reply.
  const { attempt } = update;
  const handler = Handler.once(null, (...[ok, reply]: ReplyArgs<'conf/get_batch_conf'>) => {
    if (ok) update.updateBatchDiffConf(files, attempt, reply);
    else update.failed(attempt);
  });
  GameMessageMgr.send(CMD.MAIN.conf, CMD.SUB.get_batch_conf, { file_names: [...files] }, handler, LARGE);
}

/**
 * Belongs to no attempt, so a failure is not reported to the update.
 */
function responseGetSpecificConf(...[ok, reply]: ReplyArgs<'conf/get_specific_conf'>): void {
  if (ok) ConfProxy.getCurConfProxy()?.update.updateDiffConf(reply.file_name, reply.specific_conf);
}
