/** How far a reward is that is claimed once, when its requirement is met. */
export enum CLAIM_STATE {
  NOT_REACHED,
  READY,
  CLAIMED,
}
