/** The companions in the player's home, as opposed to the dogs in the kennel. */
export enum PetID {
  DEFAULT_DOG = '1001',
  DEFAULT_CAT = '2001',
}

/** Up to `NONE` a pet isn't the player's yet. */
export enum PetStatus {
  NONE,
  OUTHOME,
  INHOME,
  BREEDING,
  BREED_FINISHED,
}

/** The progress of a pet's arrival story. */
export enum PetInitStatus {
  NOT_TRIGGER,
  IN_BOX,
  OUT_BOX,
  WAITING_SAVE,
  SAVE,
  SAVE_SEEN,
  ALREADY_GOT,
  /** The cat waits for fish. */
  WAITING_FISH,
  /** Requested to have the dog rescued immediately. */
  ONE_HUNDRED = 100,
}
