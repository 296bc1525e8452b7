import { GameFacade } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { app, clock, type Node, stage } from '#engine';
import { claimCount } from '#engine/kernel/ownership';
import { textTextures } from '#engine/text/TextTextures';
import type { PageClass } from '#scene/view/BaseUIView';
import { closeView, findView, type OpenOptions, openView } from '#scene/view/openView';
import { nextFrame } from '../../tour/time';
import { heap } from '../heap';
import { type Leftovers, OPENINGS } from './PagesPage';

/** Half a second in long frames: enough for an animation and two responses. */
const WAIT = { frames: 5, ms: 100 };

/** Every page built by `reopen`; the garbage collector empties the references. */
let built: WeakRef<object>[] = [];

/** Opens and closes a page ten times, as it was opened before, and returns what that has left behind. */
export async function reopen(Page: PageClass, options: OpenOptions<never>): Promise<Leftovers> {
  await close(Page);
  // Fills the caches, and compiles the code for closing.
  await openAndClose(Page, options);
  const before = await takeStock();
  for (let count = 0; count < OPENINGS; count++) await openAndClose(Page, options);
  const after = await takeStock();
  const growth = Object.entries(after.objects).map(([kind, count]) => [kind, count - before.objects[kind]!]);
  return { heapBytes: after.heapBytes - before.heapBytes, objects: Object.fromEntries(growth) };
}

async function openAndClose(Page: PageClass, options: OpenOptions<never>): Promise<void> {
  // Whatever waited for the first opening to end has gone on already.
  openView(Page, { ...(options as OpenOptions<unknown>), ended: undefined });
  await wait();
  const view = findView(Page);
  if (view) built.push(new WeakRef(view));
  await close(Page);
}

async function close(Page: PageClass): Promise<void> {
  closeView(Page);
  await wait();
  // Some pages only hide, or end by themselves.
  findView(Page)?.destroy();
}

async function wait(): Promise<void> {
  for (let frame = 0; frame < WAIT.frames; frame++) await nextFrame(WAIT.ms);
}

async function takeStock(): Promise<Leftovers> {
  // This cache has a limit of its own.
  textTextures.trim();
  // A weak reference holds its target until the running task ends.
  await new Promise((resolve) => setTimeout(resolve));
  const heapBytes = heap();
  built = built.filter((page) => page.deref());
  const objects = {
    pages: built.length,
    nodes: countNodes(stage),
    textures: app.renderer!.texture.managedTextures.filter(Boolean).length,
    listeners: countListeners(),
    timers: clock.timerCount,
    claims: claimCount(stage) + claimCount(getRunningScene()!),
  };
  return { heapBytes, objects };
}

function countNodes(node: Node): number {
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}

/** The listeners of the two global buses: the stage's events and the facade's notifications. */
function countListeners(): number {
  const { view } = GameFacade.getInstance() as unknown as { view: { observerMap: Record<string, object[]> } };
  return [...stage.listenersNow().values(), ...Object.values(view.observerMap)].flat().length;
}
