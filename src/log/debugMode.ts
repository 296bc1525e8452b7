/** Set by the login scene for the whole client. */
export const debugMode = {
  /** Console output, the debug log panel and the QA panel are on. */
  IS_DEBUG: false,
  /** Whether this is an app store review build. */
  IS_TESTING: false,
};
