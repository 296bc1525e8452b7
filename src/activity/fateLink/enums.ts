/** The state of a fate link: a task that two players share. */
export enum FateLinkState {
  NoTask,
  Matching,
  ProcessingTask,
  FinishedTask,
}

/** The faces of the task page. */
export enum FateLinkTaskViewType {
  /** Offers to use the item that starts a search. */
  UsingItem,
  CreatedTask,
  ProcessTask,
  FinishedTask,
}
