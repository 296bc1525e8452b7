import { GameLanguage } from '#config/GameLanguage';
import { PUPPIES_SHARE_TITLE } from '#config/TextId';
import { currentPlayer } from '#core/currentPlayer';
import { clock } from '#engine';
import type { MiniHost } from '../miniHost';
import { SHARE_TYPE } from '../share/enums';
import { shareImages } from '../share/shareImages';
import type { ShareCard } from './hostInterface';

/** Opens the host's share sheet. The share fails on a host that has none. */
export function openShareSheet(
  host: MiniHost | null | undefined,
  card: ShareCard & Record<string, unknown>,
  success?: () => void,
  fail?: () => void,
): void {
  if (!host?.shareAppMessage) return fail?.();
  host.shareAppMessage({ ...card, success: () => success?.(), fail: () => fail?.() });
}

/** Lets the player forward the game from the host's menu. `encode` writes the link's parameters as a query. */
export function offerForward(
  host: MiniHost,
  encode: (params: Record<string, string | number>) => string,
): void {
  host.onShareAppMessage?.(() => ({
    title: GameLanguage.getTextById(PUPPIES_SHARE_TITLE),
    imageUrl: shareImages.urlOf('home_share/00006.jpg'),
    query: encode({
      share_type: SHARE_TYPE.SHARE_FORWARD,
      user_id: currentPlayer()?.userId || 'user',
      share_timestamp: clock.wallTime() / 1000,
    }),
  }));
  host.showShareMenu?.({});
}
