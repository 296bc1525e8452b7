import { board } from './board';
import { dogs } from './dogs';
import { pages } from './pages';
import type { Effects } from './pieces';
import { rewards } from './rewards';

export const effects: Effects = { ...board, ...pages, ...rewards, ...dogs };
