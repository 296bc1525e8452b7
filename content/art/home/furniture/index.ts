/** The furniture kit. Every piece takes its colours from the look that it is drawn in. */
export * from './appliances';
export * from './garden';
export * from './holiday';
export * from './leisure';
export * from './plants';
export * from './props';
export * from './seats';
export * from './tables';
export * from './walls';
