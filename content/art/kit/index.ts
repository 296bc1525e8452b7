/** The tools shared by all drawings: one palette, one outline style, and light from the top left. */
export * from './light';
export * from './paint';
export * from './palette';
export * from './picture';
export * from './shapes';
