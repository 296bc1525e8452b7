/*
 * Translates between the game's share data and the SDK's. Outgoing cards become a `ShareInfo`
 * whose link parameters come from the query text; incoming launch data becomes `LaunchOptions`.
 * Both depend on what the SDK offers at run time.
 */
import { gameConfig } from '#core/gameConfig';
import { GameLogger } from '#log/GameLogger';
import type { LaunchOptions } from '../../miniHost';
import { getquery } from '../../share/query';
import { type Tessik, tessikHost } from '../../Tessik';
import type { ShareCard } from '../hostInterface';

/** Opens the share sheet through the publisher's SDK. Returns false without it. Only QQ calls `outcome`. */
export function shareByTessik(
  tessik: Tessik | null,
  { title, query, imageUrl }: ShareCard,
  outcome?: { success(): void; fail(): void },
): boolean {
  const { ShareInfo, SdkMgr } = tessikHost();
  if (!tessik || !ShareInfo) return false;
  const params = getquery(query);
  // Drops any fraction: '1700000000.5' becomes '1700000000'.
  if (params.share_timestamp) params.share_timestamp = String(Number.parseInt(params.share_timestamp, 10));
  const info = new ShareInfo();
  info.setType(SdkMgr?.SHARE_TYPE?.TYPE_IMAGE);
  info.setTitle(title);
  info.setText(title);
  info.setImage(imageUrl);
  info.setTemplateId('share');
  info.setLink(gameConfig.channel_settings.share_link);
  info.setLinkParams(params);
  if (outcome) info.setExtJson(outcome);
  tessik.tsShare(info);
  return true;
}

interface ShareInfoResult {
  extJson?: LaunchOptions;
  linkParams?: Record<string, string>;
}

/** Requests the options that the game was opened with. `done` isn't called if the request fails. */
export function readLaunchOptions(tessik: Tessik, done: (options: LaunchOptions) => void): void {
  // Link parameters override the launch query: `{a: '1'}` with link parameters `{a: '2'}` gives
  // '2'. Missing parts become empty values, but `scene` may stay undefined.
  const read = ({ extJson = {}, linkParams }: ShareInfoResult) => {
    const { scene, query, shareTicket = '', referrerInfo = {} } = extJson;
    done({ scene, query: { ...query, ...linkParams }, shareTicket, referrerInfo });
  };
  const request = tessik.tsExtendFunc({ methodId: 'getShareInfo' }) as Promise<ShareInfoResult> | undefined;
  // A failed request is only logged, so the caller has no options yet and may ask again. Without a
  // request, `done` runs before this function returns.
  if (request) request.then(read, (error) => GameLogger.Log(`getShareInfo fail:${JSON.stringify(error)}`));
  else read({});
}
