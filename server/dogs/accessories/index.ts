/*
 * Serves two collections, accessories and toys, through the same functions, with the rules, gift
 * sale and guide flag looked up by kind. Requests to draw, buy tickets or see the shop go through
 * `opened`, which throws for a closed kind before any diamonds are taken. Fragments kept in the
 * player's collections are turned into progress by the rules, and that progress is what the pages
 * list. Loading a page can also change state: `statusOf` grants the weekly tickets and `nextGuide`
 * records that an introduction was shown.
 */
import { NO_SUCH_PLAYER, OPENS_WITH_STARS } from '#config/TextId';
import type { KindRules } from '#dogs/accessories/rules';
import { GuideState, type KindStatus, MOST_TICKETS, SHOW_KINDS, type ShowKind } from '#dogs/accessories/wire';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { payDiamonds } from '#server/market/goods/purchases';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { startOfWeek, toSeconds, weekOf } from '#server/time/days';
import { adultsOf } from '../kennel/dogs';
import { equip, newCollection, openKinds, progressOf, rulesOf } from './collection';
import { GiftSale } from './GiftSale';
import { roll } from './roll';

declare module '#config/Tables' {
  interface Tables {
    'dog_develop/args': { WEEKLY_FREE_TICKETS: number };
  }
}

const GUIDE_FLAGS = { accessory: 'guide_dog_accessory', toy: 'guide_dog_toy' } as const;
/**
 * One sale per kind for the whole server, so what belongs to a single player is asked for with the
 * actor, as in `records(actor)`.
 */
const sales = { accessory: new GiftSale('accessory'), toy: new GiftSale('toy') };

/** Accessories and toys: drawn with tickets, levelled with fragments, and added to the worth of the dogs that they suit. */
export const accessories: Feature = {
  newPlayer: () => ({ collections: { accessory: newCollection(), toy: newCollection() } }),

  gates: { dog_accessory: true },
  badges: { ...sales.accessory.badges(), ...sales.toy.badges() },
  sellers: Object.values(sales),

  adultAdded: equip,
  // Adds up both kinds. The `progressOf` called here belongs to the rules and reads the dog
  // itself, unlike the imported one, which reads an owner's collection by key.
  dogWorthBonus: ({ server }, dog) =>
    SHOW_KINDS.map((kind) => rulesOf(server, kind)).reduce(
      (sum, rules) => sum + rules.worthOf(rules.progressOf(dog)),
      0,
    ),

  neighbours: {
    accessories: (neighbour) => {
      const { server, player } = neighbour;
      // Fragments must be set before `equip` runs on the adults below, or the dogs would be fitted
      // out from an empty collection. The upper bound grows with stars: 130 stars give 130 / 40,
      // rounded down to 3.
      for (const kind of openKinds(neighbour)) {
        for (const key of rulesOf(server, kind).keys)
          player.collections[kind].fragments[key] = server.random.int(0, Math.floor(player.star / 40));
      }
      for (const dog of adultsOf(player)) equip(neighbour, dog);
    },
  },

  handlers: {
    'dog_develop/open_kind': (_, actor) => ({ open_kind: openKinds(actor) }),

    'dog_accessory/get_dog_accessory_data': ({ userId }, actor) => {
      // This page can be asked for about another player, so it does not demand that the kind is
      // open. The countdown and the weekly tickets are added only when the id is the actor's own;
      // otherwise the spread of `false` adds nothing.
      const { server } = actor;
      const player = server.state.player(text(userId));
      if (!player) throw new Refused(textReason(NO_SUCH_PLAYER));
      const rules = rulesOf(server, 'accessory');
      const items = itemsOf({ server, player }, rules).map(([key, progress]) => [
        `accessory_${key}`,
        progress,
      ]);
      return { ...Object.fromEntries(items), ...(userId === actor.player.user_id && statusOf(actor, rules)) };
    },
    'dog_develop/dog_develop_data': ({ kind }, actor) => {
      // Throws for a closed kind, so `statusOf` below can rely on an open one.
      const rules = opened(actor, kind);
      return { kind, quality: Object.fromEntries(itemsOf(actor, rules)), ...statusOf(actor, rules) };
    },

    'dog_accessory/guide_state': (_, actor) => ({ guide_state: nextGuide(actor, 'accessory') }),
    'dog_develop/guide_state': ({ kind }, actor) => ({ kind, guide_state: nextGuide(actor, kind) }),

    'dog_accessory/roll': ({ mode }, actor) => roll(actor, opened(actor, 'accessory'), mode),
    'dog_develop/roll': ({ kind, mode }, actor) => ({ kind, ...roll(actor, opened(actor, kind), mode) }),

    'dog_accessory/purchase_ticket': ({ count }, actor) => sellTickets(actor, 'accessory', count),
    'dog_develop/purchase_ticket': ({ kind, count }, actor) => sellTickets(actor, kind, count),

    'dog_accessory/shop': (_, actor) => ({ data: sales[opened(actor, 'accessory').kind].records(actor) }),
    'dog_develop/shop': ({ kind }, actor) => ({ kind, data: sales[opened(actor, kind).kind].records(actor) }),
  },
};

/** The rules of a kind. Refuses the request unless that kind is open to the player. */
function opened(actor: Actor, kind: ShowKind): KindRules {
  // `kind` comes from the request, so this check also stops values that are no kind at all before
  // they are used to index the sales or the collections.
  if (!openKinds(actor).includes(kind)) throw new Refused(textReason(OPENS_WITH_STARS));
  return rulesOf(actor.server, kind);
}

/**
 * Keeps every key of the rules in the reply; one without a quality yet is sent as null instead of
 * being left out.
 */
function itemsOf(owner: Actor, rules: KindRules) {
  return rules.keys.map((key) => {
    const progress = progressOf(owner, rules, key);
    return [key, progress.quality > 0 ? progress : null] as const;
  });
}

/** Also grants the week's free tickets, if they are due. */
function statusOf(actor: Actor, { kind, args }: KindRules): KindStatus {
  const { server, player } = actor;
  const [collection, week] = [player.collections[kind], weekOf(server.time.now())];
  const countdown = toSeconds(startOfWeek(week + 1));
  // A closed kind leaves `ticket_week` alone, so a player who opens it later in the same week
  // still gets that week's tickets.
  if (collection.ticket_week === week || !openKinds(actor).includes(kind)) return { countdown };
  const amount = server.table('dog_develop/args').WEEKLY_FREE_TICKETS;
  // Stores the current week instead of counting up, so missed weeks are not made good: a player
  // last seen in week 10 who returns in week 13 gets one grant.
  collection.ticket_week = week;
  give(server, player, [{ type: args.TICKET_ITEM_TYPE, amount }]);
  return { countdown, extra_ticket_count: amount };
}

/** Each introduction is reported once: the first when the kind opens, then one in each later week. */
function nextGuide(actor: Actor, kind: ShowKind): GuideState {
  // Returns before anything is written, so asking too early does not use up the first
  // introduction.
  if (!openKinds(actor).includes(kind)) return GuideState.NOT_OPEN;
  const { collections, guide } = actor.player;
  // The old week and the flag must both be read before the two writes below. With `guide_week` 10
  // in week 12 the first call returns WEEKLY and stores 12; the next call finds 12 and returns
  // FINISH.
  const [lastWeek, week] = [collections[kind].guide_week, weekOf(actor.server.time.now())];
  const isFirst = !guide[GUIDE_FLAGS[kind]];
  collections[kind].guide_week = week;
  guide[GUIDE_FLAGS[kind]] = 1;
  if (isFirst) return GuideState.READY;
  return lastWeek > 0 && lastWeek < week ? GuideState.WEEKLY : GuideState.FINISH;
}

function sellTickets(actor: Actor, kind: ShowKind, count: number) {
  const { TICKET_ITEM_TYPE: type, TICKET_COST } = opened(actor, kind).args;
  // `count` comes from the request and is checked before the price is worked out, so the price is
  // based on at least one ticket and at most MOST_TICKETS.
  const amount = whole(count, 1, MOST_TICKETS);
  payDiamonds(actor, amount * TICKET_COST);
  return { item_list: give(actor.server, actor.player, [{ type, amount }]) };
}
