import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ShareImage } from '#config/ShareImage';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'donut/fruit': Rows<FruitRow>;
  }
}

/** A fruit that sits on the rim of wheels. */
export interface FruitRow {
  cRes: string;
  /** The bag item that counts it. */
  iItem: number;
  /** Above 0 if orders may ask for it. */
  iUse: number;
  /** The image of a share that asks for it. */
  cHelpRes: ShareImage;
}

/** The fruits, from '1' to '6'. */
export function getFruitConfig(): Rows<FruitRow> {
  return getGeneralConfig('donut/fruit') ?? {};
}
