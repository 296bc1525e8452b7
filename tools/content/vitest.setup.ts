import { buildAfresh } from './afresh';

/** Brings pages, texts and tables up to date before the headless tests read them. */
export default () => buildAfresh('data');
