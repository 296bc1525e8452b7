import { DOG_NO_LONGER_ON_LOAN } from '#config/TextId';
import { loanLeft } from '#dogs/mating/rules';
import type { Mate, Parent } from '#dogs/mating/wire';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey } from '#dogs/model/wire';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The dogs that the player has borrowed, each for one mating, with the time of the loan in seconds. */
    dog_loans: (Parent & { timestamp: number })[];
  }
}

/** Lets a player mate another player's dog once. Lending the same dog again renews the loan. */
export function grantLoan(borrower: Actor, ownerId: string, { type, index }: DogKey): void {
  const dog = { ownerId, type, index };
  dropLoan(borrower, dog);
  borrower.player.dog_loans.push({ ...dog, timestamp: toSeconds(borrower.server.time.now()) });
}

/** The borrowed dogs that their owners still have, including those whose loan has run out. */
export function borrowedDogs({ server, player }: Actor): Mate[] {
  return player.dog_loans.flatMap(({ ownerId, timestamp, ...key }) => {
    const breedInfo = server.state.player(ownerId)?.dogs.find((dog) => isSameDog(dog, key));
    return breedInfo ? [{ ownerId, breedInfo, timestamp }] : [];
  });
}

/** Whether the player has a loan of this dog that hasn't been used or run out. */
export function hasLoan(borrower: Actor, dog: Parent): boolean {
  return borrower.player.dog_loans.some((loan) => isSame(loan, dog) && isValid(borrower, loan.timestamp));
}

/** Uses up the loan of a dog. Refuses the request if there is no valid one. */
export function useLoan(borrower: Actor, dog: Parent): Mate {
  const mate = borrowedDogs(borrower).find(({ ownerId, breedInfo }) =>
    isSame({ ...breedInfo, ownerId }, dog),
  );
  if (!mate || !isValid(borrower, mate.timestamp)) throw new Refused(textReason(DOG_NO_LONGER_ON_LOAN));
  dropLoan(borrower, dog);
  return mate;
}

/** Removes a dog's loan, and those that have run out. */
function dropLoan(borrower: Actor, dog: Parent): void {
  const { player } = borrower;
  player.dog_loans = player.dog_loans.filter(
    (loan) => !isSame(loan, dog) && isValid(borrower, loan.timestamp),
  );
}

function isValid({ server }: Actor, timestamp?: number): boolean {
  return loanLeft(server.table('breed_pet/args'), timestamp, server.time.now() / 1000) > 0;
}

function isSame(a: Parent, b: Parent): boolean {
  return a.ownerId === b.ownerId && isSameDog(a, b);
}
