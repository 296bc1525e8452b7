import { INVALID_CONTENT, TEXT_TOO_LONG } from '#config/TextId';
import type { ShareMeta } from '#platform/share/share';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { amountOf } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';

const LONGEST_TITLE = 100;
/** Every reader loads a share's image, so it must be one of the game's own. */
const OWN_IMAGE = /^game(\/[\w-]+)+\.(png|jpg)$/;
/** A share image, under whatever address the sender's channel serves it. Readers load the game's own copy. */
const SHARE_IMAGE = /(?:^|\/)((?:\w+_share(?:\/\w+)+|\w+\/\d{5})\.(?:png|jpg))$/;
const SHARER = /((?:^|&)user_id=)[^&]*/g;

/** Checks a text that a player wrote. `limit` counts Chinese characters; a printable ASCII character is half of one. */
export function writtenText(value: unknown, limit: number): string {
  const written = text(value, 1000)
    .replace(/[\p{Cc}\p{Zl}\p{Zp}]/gu, ' ')
    .trim();
  if (!written || isTextRecord(written)) throw new Refused(textReason(INVALID_CONTENT));
  const width = written.length + written.replace(/[ -~]/g, '').length;
  if (width > 2 * limit) throw new Refused(textReason(TEXT_TOO_LONG));
  return written;
}

/** Checks a share. An image from elsewhere is dropped, and the client shows its default. Its link is the sender's. */
export function writtenShare({ player }: Actor, meta: unknown): ShareMeta {
  const { title, url, query } = (meta ?? {}) as Record<string, unknown>;
  return {
    title: writtenText(title, LONGEST_TITLE),
    url: typeof url === 'string' ? ownImage(url) : '',
    ...(query !== undefined && {
      query: text(query, 1000).replace(SHARER, (_, key) => key + player.user_id),
    }),
  };
}

function ownImage(url: string): string {
  if (OWN_IMAGE.test(url)) return url;
  const path = SHARE_IMAGE.exec(url)?.[1];
  return path ? `game/${path}` : '';
}

/** The bubble of a player's text messages, if they have chosen one and still own it. */
export function bubbleOf({ server, player }: Actor): { chat_bubble?: string } {
  const { bubble } = player;
  return bubble && amountOf(server, player, Number(bubble)) > 0 ? { chat_bubble: bubble } : {};
}

/** Whether clients would take the text for one of the server's own, and show a system text in its place. */
function isTextRecord(written: string): boolean {
  try {
    return 'text_id' in JSON.parse(written);
  } catch {
    return false;
  }
}
