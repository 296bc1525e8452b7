import type { Tables } from '#config/Tables';

/** The owner asks, then warns or pleads. The story ends with the pet adopted (0) or sent away (-1). */
export default {
  1: { iText: 61700051, iAgree: 2, iRefuse: 3 },
  2: { iText: 61700052, iAgree: 0, iRefuse: -1 },
  3: { iText: 61700053, iAgree: 2, iRefuse: -1 },
  0: { iText: 61700054 },
  '-1': { iText: 61700055 },
} satisfies Tables['pet_event/foster'];
