/*
 * Compares what the client holds about the current player with the server's record and words each
 * difference as one line. Each fact is a pair of lists, the client's first, which small helpers
 * bring to the same form by turning entries into strings. A fact whose client list is undefined is
 * skipped, so that data not loaded yet doesn't count as stale.
 */
import { playerId } from '#core/playerChange';
import { Wardrobe } from '#dogs/clothes/Wardrobe';
import { PetManager } from '#dogs/model/PetManager';
import type { PetBreedInfo } from '#dogs/model/wire';
import { RedPointType } from '#hud/badges/enums';
import type { GuideTaskData } from '#player/Guides';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ViewData } from '#player/Views';
import { viewOf } from '#server/gates/index';
import { badgeOf } from '#server/hud/badges/index';
import { EmailMgr } from '#social/mail/EmailMgr';
import type { Mail } from '#social/mail/wire';
import type { TestGame } from '../testConnection';

/** What the client knows, unless it hasn't loaded that, and what is true. */
type Fact = readonly [known: readonly unknown[] | undefined, actual: readonly unknown[]];

/** Describes what the client knows of the player that is no longer true on the server. */
export function staleFacts({ server }: TestGame): string[] {
  const player = server!.state.player(playerId());
  if (!player) return [];
  const actor = { server: server!, player };
  const { userIcon, gender, family_id, title, bubble, ...known } = PlayerProxy.getCurPlayerProxy();
  const { badges, guides, views, vip } = known;
  // `vip_end_time` is in seconds and the clock in milliseconds. Once it has passed, the expected
  // card level is 0, whatever the record still holds.
  const isVip = player.vip_end_time * 1000 > server!.time.now();
  // The client itself judges whether the family has news.
  const keys = Object.keys(badges.redPointsData).filter((key) => key !== RedPointType.HomeFamily);
  const kennel = PetManager.getInstance();
  // The kennel can hold another owner's dogs. The fact then counts as not loaded, or those dogs
  // would be compared with this player's.
  const ownDogs = kennel.getOwnerId() === playerId() ? kennel.getPetListInProxy() : undefined;
  const facts: Record<string, Fact> = {
    profile: [
      [userIcon, gender, family_id, title, bubble],
      [player.icon, player.gender, player.family_id, player.title, player.bubble],
    ],
    'monthly card': [[vip.monthVIPLevel], [isVip ? player.month_card_lv : 0]],
    'tutorial steps': [stepsIn(guides.guideTaskData), stepsIn(player.guide_task)],
    'hidden entries': [hiddenIn(views.viewData), hiddenIn(viewOf(actor))],
    badges: [
      keys.map((key) => `${key} ${badges.redPointsData[key]?.status}`),
      keys.map((key) => `${key} ${badgeOf(actor, key)?.status}`),
    ],
    mail: [EmailMgr.getInstance().mail_list?.map(stateOf), player.mails.map(stateOf)],
    clothes: [
      Wardrobe.getInstance()
        .getWardrobeInfo()
        ?.clothes.map(({ type }) => type),
      player.clothes.wardrobe,
    ],
    dogs: [ownDogs?.map(({ breedInfo }) => looksOf(breedInfo)), player.dogs.map(looksOf)],
  };
  return Object.entries(facts).flatMap(([name, [known, actual]]) => {
    // Sorts copies, as `sort` would reorder the client's and the server's own arrays. Order is
    // ignored, but duplicates count: [5, 5] differs from [5], and both sides then read "nothing
    // else".
    if (!known || String([...known].sort()) === String([...actual].sort())) return [];
    const onlyIn = (some: readonly unknown[], others: readonly unknown[]) =>
      some.filter((one) => !others.includes(one)).join(', ') || 'nothing else';
    return `${name}: ${onlyIn(known, actual)} shown, ${onlyIn(actual, known)} on the server`;
  });
}

/**
 * The status is part of the string, so a step that differs only in status appears on both sides,
 * as in `7/1 shown, 7/2 on the server`.
 */
const stepsIn = (steps: GuideTaskData): string[] =>
  Object.entries(steps).map(([id, step]) => `${id}/${step?.status}`);

const hiddenIn = (view: ViewData): string[] => Object.keys(view).filter((flag) => view[flag]?.visible === 0);

const stateOf = ({ mail_id, reward_state }: Mail): string => `${mail_id}/${reward_state}`;

/**
 * Joined into a string because `includes` compares objects by identity and would find no dog on
 * the other side.
 */
const looksOf = ({
  type,
  index,
  evaluate,
  level,
  price,
  clothes_id,
  accessory_quality,
}: PetBreedInfo): string => [type, index, evaluate, level, price, clothes_id, accessory_quality].join('/');
