import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** The crown challenge. It costs no strength, so its rewards are given once a day. */
export default {
  ...rewards({
    11020: { coin: 10_000 },
    11021: { coin: 1000 },
    11022: { coin: 2000 },
    11023: { coin: 3000 },
    11024: { coin: 5000 },
    11025: { coin: 8000 },
  }),
  'crown/reward_info': {
    0: 11020,
    1: 11021,
    4: 11022,
    7: 11023,
    11: 11024,
    15: 11025,
  } satisfies Tables['crown/reward_info'],
  'crown/hard_config': [
    { iFromLevel: 1, iHard: 1, iSpareKnife: 2 },
    { iFromLevel: 3, iHard: 2, iSpareKnife: 2 },
    { iFromLevel: 6, iHard: 3, iSpareKnife: 1 },
    { iFromLevel: 10, iHard: 4, iSpareKnife: 1 },
    { iFromLevel: 15, iHard: 5, iSpareKnife: 1 },
    { iFromLevel: 21, iHard: 5, iSpareKnife: 0 },
  ] satisfies Tables['crown/hard_config'],
};
