/*
 * Checks how a scene fits itself and its views to the stage, keeps track of the views' order, and
 * works with the lookup helpers and mediators. Each test gets a new scene that is both the running
 * one and the target of the last switch, on a stage of 720 by 1280, where one design unit is one
 * pixel.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameFacade, notify } from '#core/GameFacade';
import { setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { claimCount, clock, Node, stage } from '#engine';
import { getSceneCenter, getTopParentView } from './lookup';
import { UIScene } from './UIScene';
import { VexaMediator } from './VexaMediator';

declare module '#core/Notifications' {
  interface Notifications {
    TEST_HELLO: string;
  }
}

class HomeLikeScene extends UIScene {
  override readonly sceneType = SceneEnum.HOME_SCENE;
}

let scene: UIScene;
beforeEach(() => {
  stage.size(720, 1280);
  scene = new HomeLikeScene();
  stage.addChild(scene);
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, SceneEnum.HOME_SCENE);
});
// Also takes the scene off the static list `UIScene.scenes`, which a test below expects to hold
// just its own.
afterEach(() => scene.destroy());

it('lays out views on every screen size, and avoids the notch of tall screens', () => {
  const top = new Node().size(100, 100);
  const bar = new Node().size(720, 90);
  const page = new Node();
  scene.addChildToTop(top);
  scene.addChildToBottom(bar);
  scene.addChildRelativePos(page);
  expect([scene.scaleX, bar.y, page.height]).toEqual([1, 1280, 1280]);

  stage.size(1080, 2340);
  // 1080 / 720 gives the scale 1.5, and 2340 / 1.5 the height 1560.
  expect([scene.scaleX, scene.width, scene.height]).toEqual([1.5, 720, 1560]);
  expect([top.pivotY, top.y, bar.y]).toEqual([20, 312, 1560]);
  // The page starts 78 units down, below the notch, and fills the rest: 1560 - 78 = 1482.
  expect([page.y, page.height]).toEqual([78, 1482]);

  stage.size(2560, 1280);
  // On a wide stage the height sets the scale, and the scene gains width instead.
  expect([scene.scaleX, scene.width]).toEqual([1, 2560]);
});

it('moves a view added again to the top, and leaves views of other scenes alone', () => {
  const [a, b, elsewhere] = [new Node(), new Node(), new Node()];
  const other = stage.addChild(new HomeLikeScene());
  other.addChildToCenter(elsewhere);
  for (const view of [a, b, a]) scene.addChildToCenter(view);
  // Adding `a` again moves it behind `b` in the list, giving b, a. Index 0 is the top, and an
  // index past the end gives null.
  expect([scene.getSceneNumTopUi(0), scene.getSceneNumTopUi(1), scene.getSceneNumTopUi(2)]).toEqual([
    a,
    b,
    null,
  ]);
  scene.autoRemoveChild(elsewhere);
  expect(elsewhere.parent).toBe(other);
  other.destroy();
  b.destroy();
  // Destroying `b` directly is enough to unregister it.
  expect([UIScene.scenes, scene.views]).toEqual([[scene], [a]]);
});

it('finds the centre and the page of a nested node', () => {
  const page = new Node().pos(5, 5);
  const child = page.addChild(new Node()).addChild(new Node().size(100, 40).pos(10, 20));
  scene.addToScene(page);
  // The offsets of all ancestors add up, plus half the node's size: 5 + 0 + 10 + 50 = 65 and 5 + 0
  // + 20 + 20 = 45.
  expect(getSceneCenter(child)).toEqual({ x: 65, y: 45 });
  expect(getTopParentView(child)).toBe(page);
});

it('notifies a mediator only while its scene is current, and releases what it owns on removal', () => {
  const received: string[] = [];
  class HelloMediator extends VexaMediator {
    override readonly notifications = { TEST_HELLO: (text: string) => received.push(text) };
    override init(): void {
      clock.loop(100, this, this.tick);
    }
    private tick(): void {
      received.push('tick');
    }
  }
  const facade = GameFacade.getInstance();
  const mediator = new HelloMediator(new Node(), 'HelloMediator');
  facade.registerMediator(mediator);
  mediator.showView();
  notify('TEST_HELLO', 'one');
  // Only the target of the switch changes; the mediator stays registered, yet the second text must
  // not reach it.
  setFromScene(SceneEnum.HOME_SCENE, SceneEnum.LOGIN);
  notify('TEST_HELLO', 'two');
  expect(received).toEqual(['one']);
  facade.removeMediator('HelloMediator');
  clock.advance(200);
  // Two loop intervals have passed without a tick, so removal has ended the loop.
  expect([received.length, claimCount(mediator), mediator.view.parent]).toEqual([1, 0, null]);
});
