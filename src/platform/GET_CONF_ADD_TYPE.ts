/** The environments, as indices into the configured lists of addresses. */
export enum GET_CONF_ADD_TYPE {
  INNER = 0,
  TESTING = 1,
  PRODUCTION = 2,
  /** Where the reviewers of the App Store play. */
  REVIEW = 3,
}
