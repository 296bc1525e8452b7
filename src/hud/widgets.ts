// The views that other areas may show. Lint forbids importing them from their own files.

export type { MainControlMediator } from './control/MainControlMediator';
export { MainControlView } from './control/MainControlView';
export type { ThrowBoard } from './control/ThrowBoard';
export { UserInfoView } from './currency/UserInfoView';
export type { UserInfoViewMediator } from './currency/UserInfoViewMediator';
export { NotGoldView } from './notGold/NotGoldView';
export { GuangXiaoView } from './rays/GuangXiaoView';
