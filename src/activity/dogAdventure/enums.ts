/**
 * Tells the treasure boxes apart; GOLD counts on to 2.
 */
export enum BoxType {
  SILVER = 1,
  GOLD,
}
