import { buildInSubprocess } from './subprocess';

/** Brings pages, texts and tables up to date before the headless tests read them. */
export default () => buildInSubprocess('data');
