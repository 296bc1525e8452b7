import type { GameLanguageSupport } from '#config/GameLanguageSupport';
import type { GameServer } from '../GameServer';
import { parseJson } from '../parseJson';
import { initialDress } from '../player/dress';
import { offeredIcons, withoutMarkup } from '../player/profile';
import type { PlayerState } from '../State';

/** What a player is called whose host gives no name. */
const NAMELESS = { cn: '玩家', en: 'Player' };
const ENGLISH: GameLanguageSupport.EN = 1;
const LONGEST_NAME = 40;
const LONGEST_ADDRESS = 1000;

type Fields = Record<string, unknown>;

/**
 * Fills in what the player hasn't chosen yet with what the host knows of them. Some hosts send it as fields of the login
 * record, others as JSON text inside it.
 */
export function keepHostProfile(player: PlayerState, record: object, server: GameServer): void {
  const { rawData, data, system_info } = record as Fields;
  const sources = [record as Fields, fieldsOf(rawData), fieldsOf(data)];
  const find = (...names: string[]) => {
    const values = sources.flatMap((source) => names.map((name) => source[name]));
    return values.find((value) => typeof value === 'string' && value !== '') as string | undefined;
  };

  if (Object.values(NAMELESS).includes(player.name)) {
    const nameless = namelessIn(fieldsOf(rawData).lang ?? (system_info as Fields)?.language);
    player.name = clean(find('name', 'nickName')) || nameless || player.name;
  }
  if (player.icon === initialDress(0).icon) {
    const icon = find('photo', 'avatarUrl', 'avatar')?.replace(/^http:/, 'https:');
    if (icon && isPicture(icon, server)) player.icon = icon;
  }
  const gender = sources.map((source) => source.gender).find((value) => value === 1 || value === 2);
  player.gender ||= (gender as number | undefined) ?? 0;
  for (const place of ['country', 'province', 'city'] as const) player[place] ||= clean(find(place));
}

/** Hosts allow names that couldn't be chosen in the game. */
const clean = (text = ''): string => [...withoutMarkup(text).trim()].slice(0, LONGEST_NAME).join('');

function fieldsOf(json: unknown): Fields {
  const value = typeof json === 'string' && json.length <= 4000 ? parseJson(json) : undefined;
  return { ...(value as object) };
}

/** The login says the language by its number, a host by its name. */
function namelessIn(language: unknown): string | undefined {
  if (language === ENGLISH) return NAMELESS.en;
  if (typeof language === 'number' || /^zh/i.test(String(language))) return NAMELESS.cn;
  return undefined;
}

/** Other clients load this address, so it must be an avatar of the game or a safe web address. */
const isPicture = (icon: string, server: GameServer): boolean =>
  (icon.length <= LONGEST_ADDRESS && /^https:\/\/[^\s"'<>\\]+$/.test(icon)) ||
  offeredIcons(server).includes(icon);
