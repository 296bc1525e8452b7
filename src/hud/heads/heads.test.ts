/*
 * Tests avatars from the outside: heads are built in a test scene, the clock is advanced, and the
 * resulting frame, effect, number and mask are checked. The last test taps avatars and compares
 * the notifications sent.
 */
import { beforeEach, expect, it } from 'vitest';
import { setPlayer } from '#core/playerChange';
import { buildNode, clock, type FrameAnimation, type Label, type LayoutNode } from '#engine';
import { tap } from '#engine/input/testing';
import type { UIScene } from '#scene/UIScene';
import { SocialCommand } from '#social/SocialCommand';
import { SocialMgr } from '#social/SocialMgr';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { playerHead } from '#ui/kit';
import '#ui/components';
import { HeadCommand } from './HeadCommand';

/**
 * Only the second has a row in the effect table below, so only its frame moves.
 */
const [PLAIN, MOVING] = ['70001', '70005'];

let scene: UIScene;
beforeEach(() => {
  scene = testScene();
  useTables({
    'item/item': { [PLAIN]: { cIcon: 'dress/plain.png' }, [MOVING]: { cIcon: 'dress/moving.png' } },
    'avatar/effect': { [MOVING]: { cAtlas: 'effect', cEffect: 'ani/headShine', cAniName: 'ani1' } },
  });
  // Registered before a head is built, because its handlers add the frame.
  HeadCommand.register();
});

function addHead(props: Partial<PlayerHeadBox> = {}): PlayerHeadBox {
  // 190 equals `FRAME_SIZE`, so the number's scale in the expectations is the bare 0.35 or 0.4.
  const head = scene.addChild(buildNode<PlayerHeadBox>(playerHead({ size: 190 }) as LayoutNode));
  Object.assign(head, props);
  // Gives updates that wait for the clock time to run before the head is inspected.
  clock.advance(40);
  return head;
}

// Each expectation lists the frame's picture, whether the effect shows, the number's text and its
// scale. Counts 2 and 11 lie on either side of the change in size.
it.each([
  [{ frameType: PLAIN }, ['game/dress/plain.png', false, '', 0.35]],
  [{ frameType: MOVING, extParam: 1 }, ['game/dress/moving.png', true, '', 0.35]],
  [{ frameType: PLAIN, extParam: 2 }, ['game/dress/plain.png', false, '2', 0.4]],
  [{ frameType: PLAIN, extParam: 11 }, ['game/dress/plain.png', false, '11', 0.35]],
  [{ frameType: '', extParam: 5 }, ['', false, '', 0.35]],
])('an avatar wears %o', (props, shown) => {
  // Starts with the moving frame, so the plain and empty cases also prove that a running effect is
  // hidden and stopped.
  const head = addHead({ frameType: MOVING });
  Object.assign(head, { extParam: null, ...props });
  clock.advance(40);
  const frame = head.frameBox!;
  const [effect, number] = ['frame_ani', 'labNum'].map((name) => frame.getChildByName(name)!);
  expect([frame.skin, effect!.visible, (number as Label).text, number!.scaleX]).toEqual(shown);
  expect((effect as FrameAnimation).isPlaying).toBe(effect!.visible);
});

it('an avatar can opt out of its decorations', () => {
  // The frame itself remains here; only its effect is left out.
  const head = addHead({ disableFrameAni: true, frameType: MOVING });
  expect(head.frameBox!.getChildByName('frame_ani')).toBe(null);
  expect(addHead({ autoHeadFrame: false }).frameBox).toBe(null);
  expect([head, addHead({ autoClip: false })].map((one) => one.realHeadImage!.isRound)).toEqual([
    true,
    false,
  ]);
});

it('a tap on another player’s avatar opens their card once their data has loaded', () => {
  const heard = recordNotifications('SOCIALDATA_BASICINFO', 'QUERY_GET_DEFENSE_INFO');
  setPlayer('me');
  SocialCommand.register();
  const ann = { id: 'ann', name: 'Ann' } as never;
  // Stored beforehand, so the card's data is at hand when the avatar is tapped.
  SocialMgr.getInstance().saveTempPlayerInfo(ann, [{ petId: '1001' } as never]);
  for (const [player_id, parentView] of [
    ['', ''],
    ['me', ''],
    ['ann', 'PeakArenaMainRank'],
    ['ann', 'FamilyRankView'],
  ]) {
    const head = addHead({ player_id, parentView });
    tap(head);
    head.destroy();
  }
  // Four taps give two notifications: the empty id and the player's own cause none. The last one
  // carries the parent view of the fourth case.
  expect(heard).toEqual([
    ['QUERY_GET_DEFENSE_INFO', 'ann'],
    ['SOCIALDATA_BASICINFO', [true, ann, 'FamilyRankView', 0, [{ petId: '1001' }]]],
  ]);
});
