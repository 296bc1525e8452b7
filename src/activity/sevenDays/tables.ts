import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The rewards of the seven days, by the dog of their round. */
    'seven_days/rewards': Rows<readonly number[]>;
  }
}
