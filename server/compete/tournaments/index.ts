export { familyTournament } from './family';
export { starTournament } from './star';
