// The views that other areas may show. Lint forbids importing them from their own files.
export { UserInfoView } from './currency/UserInfoView';
export type { UserInfoViewMediator } from './currency/UserInfoViewMediator';
export { StarBuffView } from './starBonus/StarBuffView';
