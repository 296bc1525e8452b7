/** Maps elapsed time to progress, both from 0 to 1. */
export type Ease = (t: number) => number;

const OVERSHOOT = 1.70158;

const linear: Ease = (t) => t;
const power = (exponent: number): Ease => {
  return (t) => t ** exponent;
};
const sine: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const expo: Ease = (t) => (t === 0 ? 0 : 2 ** (10 * (t - 1)));
const circ: Ease = (t) => 1 - Math.sqrt(1 - t * t);
const back: Ease = (t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT);

function out(ease: Ease): Ease {
  return (t) => 1 - ease(1 - t);
}

function inOut(ease: Ease): Ease {
  return (t) => (t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2);
}

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

function elasticOut(t: number): number {
  if (t === 0 || t === 1) return t;
  return 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3) + 1;
}

/** The three directions of an ease, such as `quadIn`, `quadOut` and `quadInOut`. */
function family<N extends string>(name: N, easeIn: Ease) {
  const members = { [`${name}In`]: easeIn, [`${name}Out`]: out(easeIn), [`${name}InOut`]: inOut(easeIn) };
  return members as Record<`${N}${'In' | 'Out' | 'InOut'}`, Ease>;
}

/** The eases by the names that layouts and animation files use. */
export const eases = {
  linearNone: linear,
  ...family('sine', sine),
  ...family('quad', power(2)),
  ...family('cubic', power(3)),
  ...family('quart', power(4)),
  ...family('quint', power(5)),
  ...family('strong', power(5)),
  ...family('expo', expo),
  ...family('circ', circ),
  ...family('back', back),
  ...family('bounce', out(bounceOut)),
  ...family('elastic', out(elasticOut)),
} satisfies Record<string, Ease>;

export type EaseName = keyof typeof eases;

/** Looks up an ease by name; unknown names are linear. */
export function easeOf(name: string | undefined): Ease {
  return Object.hasOwn(eases, name ?? '') ? eases[name as EaseName] : linear;
}
