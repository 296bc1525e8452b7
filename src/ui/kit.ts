/** The pieces that pages are composed of. For layouts: what runs in the game takes colours and styles from `kit/`. */
export * from './kit/amounts';
export * from './kit/buttons';
export * from './kit/choices';
export * from './kit/colors';
export * from './kit/gifts';
export * from './kit/motion';
export * from './kit/pieces';
export * from './kit/players';
export * from './kit/popup';
export * from './kit/rows';
export * from './kit/texts';
