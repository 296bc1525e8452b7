/** Receives every unexpected error of a server in this process. Tests set it, so that such an error fails the test. */
export const failures: { listener?: (error: unknown) => void } = {};
