/** The environments, as indices into the configured lists of addresses. */
export enum GET_CONF_ADD_TYPE {
  INNER = 0,
  TESTING = 1,
  PRODUCTION = 2,
  /** The App Store review environment. */
  REVIEW = 3,
}
