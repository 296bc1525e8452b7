export enum VisitRecordType {
  Stolen = 1,
  AlarmBellBlocked,
  Like,
}

/** Whether the player may steal from the visited yard, or why not. */
export enum PetVisitStealStatus {
  DisableErr,
  DisableCD,
  DisableDogprice,
  Enable,
}
