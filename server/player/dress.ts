/*
 * Lets players list the cosmetic items they own and choose a title or bubble to wear. Ownership is
 * read from the bag on each request, by matching item categories in the server's item table, and a
 * choice is checked against that same list before it is stored on the player.
 */
import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import { ITEM_UNUSABLE } from '#config/TextId';
import { text } from '../check';
import type { Feature } from '../Feature';
import { Refused, textReason } from '../refusals';
import type { Session } from '../Session';

const { CATEGORY_AVATAR, CATEGORY_TITLE, CATEGORY_BUBBLE } = ITEM_CATEGORY;
/**
 * In seconds, like the time that `initialDress` adds it to.
 */
const WEEK = 7 * 24 * 3600;
export const NEWCOMER_FRAME = 70001;

/** A new player owns a few titles and bubbles, and wears the newcomer's frame for a week. */
export const initialDress = (seconds: number) => ({
  icon: 'game/heads/icon_1.png',
  avatar: String(NEWCOMER_FRAME),
  expire_date: seconds + WEEK,
  bag: Object.fromEntries([NEWCOMER_FRAME, 71001, 71002, 72001, 72002, 72003].map((item) => [item, 1])),
});

/** Avatar frames, titles and chat bubbles. They are items in the player's bag. */
export const dress: Feature = {
  handlers: {
    'avatar/query_avatar_list': (_, session) => ({ avatar_list: owned(session, CATEGORY_AVATAR) }),

    'title/query_title_list': (_, session) => ({ title_list: owned(session, CATEGORY_TITLE) }),
    'title/select_title': ({ title }, session) => {
      session.player.title = choose(session, CATEGORY_TITLE, title);
      return { title };
    },

    'bubble/query_bubble_list': (_, session) => ({
      selected_bubble: session.player.bubble,
      bubble_list: owned(session, CATEGORY_BUBBLE),
    }),
    'bubble/select_bubble': ({ bubble }, session) => {
      session.player.bubble = choose(session, CATEGORY_BUBBLE, bubble);
      return { bubble };
    },
  },
};

/**
 * Bag keys come back from `Object.keys` as strings, so they are turned into numbers to look up the
 * amount. Entries with an amount of 0 are left out, and so are ids that the item table doesn't
 * have.
 */
function owned({ player, server }: Session, category: ITEM_CATEGORY): string[] {
  const items = server.table('item/item');
  return Object.keys(player.bag).filter(
    (item) => player.bag[Number(item)]! > 0 && items[item]?.iCategory === category,
  );
}

/**
 * Throws before the caller assigns anything, so a refused choice leaves the old one in place.
 * Checking the category as well as ownership keeps a bubble such as 72001 from being worn as a
 * title.
 */
function choose(session: Session, category: ITEM_CATEGORY, item: unknown): string {
  const chosen = text(item);
  if (!owned(session, category).includes(chosen)) throw new Refused(textReason(ITEM_UNUSABLE));
  return chosen;
}
