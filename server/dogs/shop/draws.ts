import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { SURE_FREE_BAG } from '#dogs/shop/rules';
import type { Actor } from '#server/Feature';
import { postWorldMessage } from '#server/social/world/channel';
import { SocialMessageType } from '#social/model/enums';
import { type Arrival, grantDog } from '../kennel/dogs';
import { hasLevels } from '../levels/index';
import { unlockedKinds } from '../unlock/index';

declare module '#server/State' {
  interface PlayerState {
    dog_shop: {
      /** The day of the last free dog. */
      free_day: number;
      free_cnt: number;
      paid_cnt: number;
      /** The paid dogs that count towards the next reward. */
      progress: number;
    };
  }
}

/** This bag always holds an SS dog or better, which starts the handbook. */
const LUCKY_BAG = 3;

/** Draws one dog of an unlocked kind, and counts it. A rare one is announced in the world chat. */
export function drawDog(owner: Actor, bag: 'free' | 'paid'): Arrival {
  const { server, player } = owner;
  const shop = player.dog_shop;
  const odds = server.table('pet_market/odds')[bag];
  shop[`${bag}_cnt`]++;
  if (bag === 'paid') shop.progress++;
  const drawn = Number(server.random.weighted(Object.keys(odds), (grade) => odds[grade]!));
  const grade = Math.max(drawn, leastGrade(owner, bag));
  const arrival = grantDog(owner, server.random.pick(unlockedKinds(player)), grade, { isChosen: false });
  if (grade >= Grade.SSS) {
    postWorldMessage(owner, {
      msg_type: SocialMessageType.PET_BOX_MSG,
      msg_meta: { pet_info: { ...arrival.dog } },
    });
  }
  return arrival;
}

/** The grade that a bag, which is already counted, holds however the odds fall. */
function leastGrade(owner: Actor, bag: 'free' | 'paid'): Grade {
  const { free_cnt, paid_cnt } = owner.player.dog_shop;
  if (bag === 'free' && free_cnt >= SURE_FREE_BAG && !hasLevels(owner)) return Grade.SSS;
  return free_cnt + paid_cnt === LUCKY_BAG ? Grade.SS : Grade.D;
}
