import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    /** The settings of fruit orders. */
    'order/args': { readonly OPEN_STAR?: number };
    'donut/fruit': Rows<FruitRow>;
  }
}

/** A fruit that sits on the rim of wheels. */
export interface FruitRow {
  cRes: string;
}

/** The fruits, from '1' to '6'. */
export function getFruitConfig(): Rows<FruitRow> {
  return getGeneralConfig('donut/fruit') ?? {};
}
