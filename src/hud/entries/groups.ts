import { getGeneralConfig } from '#config/getGeneralConfig';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Node } from '#engine';
import { type EntryName, SLOTS_PER_SIDE } from '#scene/view/entryNames';
import { isEntryShown } from './visibility';

const SIDES = ['LEFT_TOP', 'RIGHT_TOP'] as const;
type Side = (typeof SIDES)[number];
type SceneKey = 'HOME' | 'ROTARY' | 'CROWN' | 'BACKYARD';
type SideRows = { readonly [N in EntryName]?: { readonly iPosOrder: number } };

declare module '#config/Tables' {
  interface Tables {
    /** The entries in the top corners of each scene, and their order. */
    'icon/icon_pos': { readonly [K in SceneKey]?: { readonly [S in Side]?: SideRows } };
  }
}

const SCENE_KEYS: { readonly [S in SceneEnum]?: SceneKey } = {
  [SceneEnum.HOME_SCENE]: 'HOME',
  [SceneEnum.GAME_SCENE]: 'ROTARY',
  [SceneEnum.NEW_CROWN_SCENE]: 'CROWN',
  [SceneEnum.PET_BREED_SCENE]: 'BACKYARD',
};

/** The visible entries of each corner, in the order of its slots. */
export type EntryGroups = Readonly<Record<Side, readonly EntryName[]>>;

/** The groups of the scene being switched to, or undefined if the table has no section for it. */
export function reorderPlayEntry(): EntryGroups | undefined {
  const key = SCENE_KEYS[getToScene()];
  const section = key && getGeneralConfig('icon/icon_pos')?.[key];
  if (!section) return undefined;
  return { LEFT_TOP: GetShowedPlayEntry(section.LEFT_TOP), RIGHT_TOP: GetShowedPlayEntry(section.RIGHT_TOP) };
}

/** On a full side the last entry takes the place of the one before it: it is a gift that the player has just triggered. */
function GetShowedPlayEntry(rows: SideRows = {}): EntryName[] {
  const names = (Object.keys(rows) as EntryName[]).filter(isEntryShown);
  names.sort((a, b) => rows[a]!.iPosOrder - rows[b]!.iPosOrder);
  return names.length > SLOTS_PER_SIDE ? [...names.slice(0, SLOTS_PER_SIDE - 1), names.at(-1)!] : names;
}

/** Moves an entry onto its slot. Returns false if it has none, because it is in neither group or the side is full. */
export function LocatePlayEntryGroup(page: Node, groups: EntryGroups, name: EntryName, node: Node): boolean {
  const side = SIDES.find((side) => groups[side].includes(name));
  if (!side) return false;
  const slot = page.getChildByName(`${side}_${groups[side].indexOf(name)}`);
  if (!slot) return false;
  for (const anchor of ['left', 'top', 'right', 'bottom'] as const) {
    if (!Object.is(node[anchor], slot[anchor])) node[anchor] = slot[anchor];
  }
  return true;
}
