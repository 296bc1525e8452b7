import { NAME_MISSING, NAME_REFUSED } from '#config/TextId';
import { text, whole } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { Refused, textReason } from '../refusals';
import type { Session } from '../Session';

/** The width to which the client shortens a name, including the ellipsis. */
const LONGEST_NAME = 17;
/** The folder under which the client finds all images. */
const IMAGE_ROOT = 'game/';

/** Editing the player's own profile. */
export const profile: Feature = {
  handlers: {
    'user/edit_basic_info': ({ name, gender, icon }, session) => {
      const { player } = session;
      const changed = {
        name: checkName(name, session),
        gender: whole(gender, 0, 2),
        icon: checkIcon(icon, session),
      };
      Object.assign(player, changed);
      return changed;
    },

    'user/edit_gender': ({ gender }, { player }) => {
      player.gender = whole(gender, 0, 2);
      return { gender: player.gender };
    },
  },
};

/** An unchanged name is accepted whatever its length. */
function checkName(value: unknown, { player }: Session): string {
  const name = text(value).trim();
  if (name === player.name) return name;
  if (!name) throw new Refused(textReason(NAME_MISSING));
  const width = [...name].reduce((sum, letter) => sum + (letter.charCodeAt(0) <= 128 ? 1 : 2), 0);
  if (width > LONGEST_NAME || withoutMarkup(name) !== name) throw new Refused(textReason(NAME_REFUSED));
  return name;
}

/** Removes control characters, and anything that could be parsed as markup or JSON. */
export const withoutMarkup = (text: string): string => text.replace(/[\p{C}<>{}]/gu, '');

/** The avatars that a player can choose from. */
export function offeredIcons(server: GameServer): string[] {
  return Object.values(server.table('channel/head_icon')).flatMap((row) =>
    row?.isOpen === 1 ? IMAGE_ROOT + row.cRes : [],
  );
}

/** Only an offered avatar or the current one: other clients load whatever address is stored here. */
function checkIcon(value: unknown, { player, server }: Session): string {
  const icon = text(value, 1000);
  if (icon !== player.icon && !offeredIcons(server).includes(icon))
    throw new Refused('there is no such avatar');
  return icon;
}
