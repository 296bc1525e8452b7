import { getGeneralConfig } from '#config/getGeneralConfig';
import { type Node, Timeline } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';

/** The ways in which furniture moves: each has a default action, and its own for some kinds of furniture. */
const ACTIONS = {
  leave: { plain: 'changeColorOld', own: forKinds([1, 2, 3, 4, 6, 8], 'change_before') },
  arrive: { plain: 'changeColorNew', own: forKinds([1, 2, 3, 4, 6, 8], 'change_after') },
  build: { plain: 'newHousePosFurnitureAni', own: forKinds([1, 2, 3, 4, 6, 9], 'get') },
  clean: { plain: 'cleanAni', own: { ...forKinds([5, 8], 'clean'), 7: 'lost' } },
  tap: { plain: 'clickAni', own: {} },
} satisfies Record<string, { plain: string; own: Record<number, string> }>;
export type Motion = keyof typeof ACTIONS;

/** The smoke that goes with a motion, by kind of furniture. */
const SMOKE: { readonly [M in Motion]?: Readonly<Record<number, string>> } = {
  build: { 1: '1_yanwu', 2: '2_yanwu' },
  clean: { 5: '5_yanwu', 7: '7_yanwu', 8: '5_yanwu' },
};

/** Walls, garden floors and stairs fade where they are. */
const SURFACE = /_qiang|huayuan_di|_louti/;

/** The timeline of a motion for a piece of furniture, not yet playing. */
export function furnitureTimeline(target: Node, posId: string, motion: Motion): Timeline {
  const kind = kindOf(posId);
  const { plain, own } = ACTIONS[motion];
  const action = (own as Record<number, string | undefined>)[kind];
  if (!action) return homeTimeline(target, motion === 'clean' && SURFACE.test(posId) ? 'wallpaper' : plain);
  const file = AniProxy.HOME_SCENE_NEW_ANI_URL;
  return (
    AniProxy.getHomeSceneAniTimeline(target, `${kind}_${action}`, `${kind}_furnitureNode`, file) ??
    new Timeline()
  );
}

/** An action of the home's animation file, bound to a node. */
export function homeTimeline(target: Node, action: string): Timeline {
  return AniProxy.getHomeSceneAniTimeline(target, action, 'furnitureNode') ?? new Timeline();
}

export function smokeOf(posId: string, motion: Motion): string | undefined {
  return SMOKE[motion]?.[kindOf(posId)];
}

function kindOf(posId: string): number {
  return getGeneralConfig('home/task_pos')?.[posId]?.iTag ?? 0;
}

function forKinds(kinds: readonly number[], action: string): Record<number, string> {
  return Object.fromEntries(kinds.map((kind) => [kind, action]));
}
