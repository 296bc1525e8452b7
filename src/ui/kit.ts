/** The building blocks of page layouts. Runtime code imports colours and styles from `kit/` directly. */
export * from './kit/amounts';
export * from './kit/buttons';
export * from './kit/choices';
export * from './kit/colors';
export * from './kit/entries';
export * from './kit/gifts';
export * from './kit/motion';
export * from './kit/pieces';
export * from './kit/players';
export * from './kit/popup';
export * from './kit/ranks';
export * from './kit/rows';
export * from './kit/sparkles';
export * from './kit/texts';
export * from './kit/track';
export * from './kit/wheel';
