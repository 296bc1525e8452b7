import type args from '#content/tables/global/args';
import { getGeneralConfig } from './getGeneralConfig';

/** The tuned constants of the game. */
export type GlobalArgs = typeof args;
/** The name of a constant. */
export type CA = keyof GlobalArgs;

declare module './Tables' {
  interface Tables {
    'global/args': { readonly [C in CA]?: GlobalArgs[C] };
    'global/args_uncommon': {
      readonly STAR_FOR_MARKET_OPEN?: number;
      readonly GET_VIP_AD_FREE_PROB?: number;
    };
  }
}

export function getGlobalArgsConfig(): Partial<GlobalArgs> | undefined {
  return getGeneralConfig('global/args');
}

/** Returns the server's value of a constant, or the given default if it has none. */
export function ConstVal<C extends CA>(name: C): GlobalArgs[C] | undefined;
export function ConstVal<C extends CA>(name: C, defaultVal: GlobalArgs[C]): GlobalArgs[C];
export function ConstVal<C extends CA>(name: C, defaultVal?: GlobalArgs[C]): GlobalArgs[C] | undefined {
  const constants = getGlobalArgsConfig();
  const key = name.toUpperCase() as C;
  return constants && key in constants ? constants[key] : defaultVal;
}
