/*
 * The yard's buttons are gathered in one flat list: shared entry groups from the UI kit, the
 * yard's own entries built from a table, and the chat and navigation along the bottom edge. The
 * last column of a table row becomes the button's var, under which the page reaches it, so a new
 * name there needs the same change in the code that uses it.
 */
import { worldChatTicker } from '#hud/kit';
import { chatEntry, commonEntry, entryButton, entrySlots, giftEntries, type Piece, tournamentEntries } from '#ui/kit';

const BIG = 124;
/**
 * The bottom row is laid out from the right: feidao stands at 124 + 12 = 136 and the tournament
 * entries at 124 + 104 + 2 * 12 = 252, so a new size moves whatever lies to the left of it.
 */
const [PLAY, GAP] = [104, 12];

/** The entries that only the yard has: the icon in `game/yard`, the caption, and the page's member. */
const OWN = [
  ['pet_handbook', 'handbook', '图鉴', 'Handbook', 'boxDogBook'],
  ['pet_achieve', 'achieve', '成就', 'Goals', 'boxSundoggroup'],
  ['pet_level', 'level', '等级', 'Levels', 'boxPetLevel'],
  ['pet_rank', 'rank', '名犬榜', 'Top Dogs', 'boxRank'],
  ['steal_food', 'visit', '串门', 'Visit', 'boxPetVisitor'],
  ['dog_arena', 'arena', '竞技场', 'Arena', 'boxDogBattle'],
  ['cute_house', 'stalls', '萌宠屋', 'Stalls', 'boxDogExchange'],
  ['summon_dog', 'summon', '召唤', 'Summon', 'boxChallengesVirovu'],
  ['backyard_pet_clothes', 'clothes', '服装', 'Clothes', 'boxPetClothes'],
  ['dog_accessory', 'accessory', '配饰', 'Accessory', 'boxAccessories'],
  ['super_breed', 'super_breed', '超级繁育', 'Super', 'boxSupperBreed'],
  ['final_breed', 'final_breed', '终极繁育', 'Final', 'boxFinalBreed'],
] as const;

/** The buttons around the yard. */
export const bars: Piece[] = [
  ...entrySlots(),
  ...OWN.map(([name, icon, cn, en, member]) => entryButton(name, `game/yard/${icon}.png`, { cn, en }, { var: member })),
  ...giftEntries(),
  commonEntry('first_charge', { var: 'boxFirstCharge' }),
  commonEntry('open_server', { var: 'box_open_server' }),
  commonEntry('little_activities', { var: 'boxActivities' }),
  // Not above the way home: on a short screen it would cover a puppy bed.
  ...tournamentEntries({ right: BIG + PLAY + 2 * GAP, bottom: 8 }),
  entryButton('breed_help', 'game/icons/question.png', '', { var: 'btnHelp', size: 64, left: 116, top: 152 }),
  chatEntry({ var: 'boxChat', left: 8, bottom: 4 }),
  worldChatTicker({ var: 'worldchatBox', left: 116, right: 350, bottom: 10 }),
  commonEntry('rotary', { var: 'feidao', size: PLAY, right: BIG + GAP, bottom: 8 }),
  commonEntry('home', { var: 'btnBack', size: BIG, right: 8, bottom: 8 }),
];
