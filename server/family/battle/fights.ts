/*
 * Plays out duels between a player's dogs and one pack on a rival's floor. An attack resolves its
 * target and both line-ups, pays the ticket, rolls against the win chance, then stores the hp of
 * both dogs and grants the rewards. The line-ups are built afresh for each request, so a duel
 * lasts only through what is written back: the rival's hp into the battle's pack, the player's
 * into family_pk.tired. One ticket opens a whole pack, and the fighter's targets remember which
 * packs are paid for and the coins they brought.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import {
  DOG_ALREADY_BEATEN,
  DOG_TOO_TIRED,
  FLOOR_LOCKED,
  NO_BATTLE_NOW,
  NO_BATTLE_TICKETS,
  type TextId,
} from '#config/TextId';
import { winChance } from '#family/battle/rules';
import {
  type FamilyPkFightPet,
  FIGHTERS,
  type S2CFamilyPkAttack,
  type S2CFamilyPkFightPets,
} from '#family/battle/wire';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { HOUR, SECOND } from '#server/time/days';
import { adultsOf } from '../../dogs/kennel/dogs';
import { fighterOf, isFighting, requireBattle } from './battles';
import { fightPoint, isBeaten, maxHp, openFloors } from './house';
import { battleSeason, isPeak } from './phases';
import type { Pack } from './state';

/** A dog's index in a fight is unique among all kinds. */
const PER_KIND = 100_000;
const TICKET = [{ type: T.FAMILY_PK_TICKET, amount: 1 }];

interface Target {
  player_id: string;
  type: string;
}

/** The dogs that a request wants to fight. Refuses it unless they stand, on an open floor, while the battle runs. */
export function requireTarget(actor: Actor, player_id: unknown, type: unknown): Target & { pack: Pack } {
  const { server } = actor;
  const target = { player_id: text(player_id), type: text(type) };
  const refuse = (reason: TextId) =>
    new Refused(textReason(reason), { player_id: target.player_id, pet_type: target.type });
  const { family, battle } = requireBattle(actor);
  if (!isFighting(server, family)) throw refuse(NO_BATTLE_NOW);
  const floor = battle.floors.find((one) => one.player_id === target.player_id);
  const pack = floor?.packs.find((one) => one.type === target.type);
  // An unknown player or kind gets the same answer as a beaten pack, so past this line both floor
  // and pack exist and at least one dog stands.
  if (!floor || !pack || isBeaten(pack)) throw refuse(DOG_ALREADY_BEATEN);
  if (!openFloors(server, battle.floors).includes(floor)) throw refuse(FLOOR_LOCKED);
  return { ...target, pack };
}

/**
 * The pk_fight_result handler builds the same string by hand to find a target, so the two formats
 * must change together.
 */
const keyOf = ({ player_id, type }: Target) => `${player_id}/${type}`;

/** Refuses the request if the player has neither paid for this target nor a ticket. */
export function requireTicket(actor: Actor, target: Target): void {
  const isPaid = fighterOf(actor).targets.some(({ key }) => key === keyOf(target));
  if (!isPaid && amountOf(actor.server, actor.player, T.FAMILY_PK_TICKET) === 0)
    throw new Refused(textReason(NO_BATTLE_TICKETS), { player_id: target.player_id, pet_type: target.type });
}

/** Both line-ups. The player's fittest dogs come first, then the strongest. */
export function lineUps(actor: Actor, pack: Pack): S2CFamilyPkFightPets {
  const { server, player } = actor;
  const { contribution } = fighterOf(actor);
  const low = constant(server, 'PK_LOW_HP_RATIO', 20);
  // Dogs above the limit sort before the others, and price decides within each group. With a limit
  // of 20, a dog at 100 hp and price 500 comes before one at 0 hp and price 900. Tired dogs are
  // moved back, not removed.
  const own = adultsOf(player)
    .map((dog) => ({ dog, hp: hpOf(actor, dog) }))
    .sort((a, b) => Number(b.hp > low) - Number(a.hp > low) || b.dog.price - a.dog.price)
    .slice(0, FIGHTERS);
  const self_pets = own.map(({ dog, hp }) => ({
    type: dog.type,
    evaluate: dog.evaluate,
    clothes_id: dog.clothes_id ?? 0,
    tag: Number(dog.tag),
    hp,
    lv: dog.level ?? 0,
    fight_point: fightPoint(dog.price),
    pet_index: Number(dog.type) * PER_KIND + dog.index,
  }));
  // A rival dog's pet_index is its position in pack.dogs, which attack uses to write the hp back.
  // The spread makes copies, so changing these entries leaves the battle untouched.
  const other_pets = pack.dogs.map((dog, pet_index) => ({ ...dog, type: pack.type, pet_index }));
  return { self_pets, other_pets, contribution, recover_time: recoverTime(actor) };
}

function hpOf({ server, player }: Actor, dog: { type: string; index: number }): number {
  const now = server.time.now();
  // Reading a dog's hp also drops the entries that have run out. A dog doesn't recover bit by bit:
  // it keeps its stored hp until then and is back at the maximum afterwards.
  player.family_pk.tired = player.family_pk.tired.filter(({ until }) => until > now);
  const tired = player.family_pk.tired.find(({ type, index }) => type === dog.type && index === dog.index);
  // A fallen dog is stored with 0 hp, which ?? keeps and || would turn into full health.
  return tired?.hp ?? maxHp(server);
}

/** Seconds until the last tired dog has recovered. */
function recoverTime({ server, player }: Actor): number {
  const last = Math.max(0, ...player.family_pk.tired.map(({ until }) => until));
  return Math.max(0, Math.ceil((last - server.time.now()) / SECOND));
}

/** A duel: one of the two dogs falls, and the other is hurt. */
export function attack(actor: Actor, args: Record<string, unknown>): S2CFamilyPkAttack {
  const { server, player } = actor;
  const target = requireTarget(actor, args.player_id, args.pet_type);
  const { pack } = target;
  const refusal = { player_id: target.player_id, pet_type: target.type };
  const { self_pets, other_pets } = lineUps(actor, pack);
  const own = self_pets.find(({ pet_index }) => pet_index === whole(args.user_pet_index));
  const other = other_pets[whole(args.player_pet_index)];
  if (!other || other.hp === 0) throw new Refused(textReason(DOG_ALREADY_BEATEN), refusal);
  // A dog outside the current line-up is refused as too tired as well, because only the line-up is
  // searched.
  if (!own || own.hp < constant(server, 'PK_LOW_HP_RATIO', 20))
    throw new Refused(textReason(DOG_TOO_TIRED), refusal);
  const fighter = fighterOf(actor);
  // Paying comes after every refusal above, so a refused attack costs no ticket.
  spendTicket(actor, target);
  const { hp } = other;

  const chance = winChance(own, other, maxHp(server));
  const success = server.random.chance(chance);
  const hit_type = own.tag === other.tag ? 3 : chance > 0.5 ? 2 : 1;
  // A weaker winner is hurt more, and so is the one that a better loser fought. Even a hopeless attack wears a rival down.
  const hurt = (share: number, least: number, hp: number) =>
    Math.min(hp - 1, Math.round(maxHp(server) * share * 0.6) + least);
  if (success) {
    // With 100 hp at most and a chance of 0.75, the winner loses 15 + 5 = 20. The cap at hp - 1
    // leaves it at least 1.
    own.hp -= hurt(1 - chance, 5, own.hp);
    other.hp = 0;
    fighter.wins++;
    if (isPeak(battleSeason(server))) addPoints(server, player, 'peak_family_battle', 1);
  } else {
    own.hp = 0;
    // With 100 hp at most and a chance of 0.2, the rival loses 12 + 18 = 30, but keeps at least 1
    // hp, so a lost duel can't finish a pack.
    other.hp -= hurt(chance, 18, other.hp);
    fighter.losses++;
  }
  // Whoever wears a dog down has their share in beating it.
  const share = (hp - other.hp) / maxHp(server);
  fighter.contribution += Math.ceil(other.evaluate * share);
  tire(actor, own);
  pack.dogs[other.pet_index]!.hp = other.hp;
  // The pack still had a standing dog when the target was checked, so this is true just for the
  // duel that fells the last one. The hp must be stored before this test.
  const isLast = isBeaten(pack);
  if (isLast) {
    pack.killer = player.user_id;
    fighter.packs++;
  }
  const rewards = rewardsFor(actor, other, share, isLast);
  // The entry exists because spendTicket has either found or added it.
  const paid = fighter.targets.find(({ key }) => key === keyOf(target))!;
  for (const { type, amount } of [...rewards.reward_list, ...rewards.big_reward_list])
    if (type === T.COIN) paid.coin += amount;
  return {
    hit_type,
    success,
    self_pet: own,
    other_pet: other,
    contribution: fighter.contribution,
    recover_time: recoverTime(actor),
    ...rewards,
    conquer_pet_num: pack.dogs.filter(({ hp }) => hp === 0).length,
    conquer_type_num: fighter.packs,
  };
}

function spendTicket(actor: Actor, target: Target): void {
  requireTicket(actor, target);
  const { targets } = fighterOf(actor);
  const key = keyOf(target);
  if (targets.some((one) => one.key === key)) return;
  pay(actor.server, actor.player, TICKET);
  targets.push({ key, coin: 0 });
}

function tire({ server, player }: Actor, { type, pet_index, hp }: FamilyPkFightPet): void {
  // Undoes the sum made in lineUps: kind 3 with index 12 is sent as 300012, and the remainder
  // gives 12 again.
  const index = pet_index % PER_KIND;
  const until = server.time.now() + server.table('family_pk/args').RECOVER_HOURS * HOUR;
  const { tired } = player.family_pk;
  // The old entry is replaced, so a dog has one entry, and each duel starts its full recovery time
  // anew.
  const others = tired.filter((one) => one.type !== type || one.index !== index);
  player.family_pk.tired = [...others, { type, index, hp, until }];
}

/** Grants a share of what a dog brings, and more if it was the last one. */
function rewardsFor({ server, player }: Actor, rival: FamilyPkFightPet, share: number, isLast: boolean) {
  const { DOG_COIN, KIND_COIN, KIND_FOOD } = server.table('family_pk/args');
  const coins = (amount: number): ItemAmount[] => [{ type: T.COIN, amount }];
  const reward_list = share > 0 ? coins(Math.round(DOG_COIN * rival.evaluate * share)) : [];
  const food = [{ type: T.DOG_FOOD, amount: KIND_FOOD }];
  // The bonus for the last dog depends on the kind's number: even kinds bring food, the others
  // coins.
  const big_reward_list = !isLast ? [] : Number(rival.type) % 2 === 0 ? food : coins(KIND_COIN);
  give(server, player, [...reward_list, ...big_reward_list]);
  return { reward_list, big_reward_list };
}
