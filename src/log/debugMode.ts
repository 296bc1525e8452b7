/** Set by the login scene for the whole client. */
export const debugMode = {
  /** Console output, the debug log panel and the QA panel are on. */
  IS_DEBUG: false,
  /** The client runs for a store's review. */
  IS_TESTING: false,
};
