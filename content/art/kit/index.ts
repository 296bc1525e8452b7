/** What every drawing is made with: one palette, one outline, one light from the upper left. */
export * from './light';
export * from './paint';
export * from './palette';
export * from './picture';
export * from './shapes';
