/*
 * Checks how an avatar, a gender badge and a name label turn the values set on them into what the
 * player sees. The avatar test plays the mediator's part: `Ear` answers the register notification
 * with a frame image and collects what it hears in `heard`, in order. Avatar notifications and
 * label placement are checked after a clock tick, so the tests tick before they look.
 */
import { beforeAll, expect, it } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { Box, clock, Image, Label, stage } from '#engine';
import { drag, tap } from '#engine/input/testing';
import { VexaMediator } from '#scene/VexaMediator';
import { testScene } from '#testing/testScene';
import { GENDER } from '#util/gender';
import { GenderImage } from './GenderImage';
import { NameLabel } from './NameLabel';
import { NO_AVATAR, PlayerHeadBox } from './PlayerHeadBox';

beforeAll(() => void testScene());

it('an avatar requests its frame, frame updates and its player’s card', () => {
  const heard: string[] = [];
  class Ear extends VexaMediator {
    override readonly notifications = {
      register_head: ({ target }: { target: PlayerHeadBox }) => {
        heard.push('register');
        if (target.autoHeadFrame) target.frameBox = target.addChild(new Image());
      },
      update_head_frame: ({ target }: { target: PlayerHeadBox }) => heard.push(target.frameType),
      show_basic_info: ({ player_id }: PlayerHeadBox) => heard.push(`card of ${player_id}`),
    };
  }
  GameFacade.getInstance().registerMediator(new Ear(stage, 'Ear'));
  const head = stage.addChild(new PlayerHeadBox().size(100, 100));
  expect([head.skin, head.realHeadImage]).toEqual(['', null]);
  // No child named 'head' exists yet, so there is no picture to receive this skin. The one set
  // after the picture is added must reach it.
  head.skin = 'nobody.png';
  const picture = head.addChild(Object.assign(new Image(), { childName: 'head' }));
  head.skin = 'data:,ann';
  Object.assign(head, { player_id: 'ann', frameType: '70001' });
  clock.tick(16);
  tap(head);
  // A drag of 12 must not count as a tap: the list below holds one card, from the tap before.
  drag(head, 12, 0);
  expect([heard, picture.skin]).toEqual([['register', '70001', 'card of ann'], 'data:,ann']);
  expect(picture.defaultSkin).toBe(NO_AVATAR);
  head.skin = '';
  expect(head.skin).toBe(NO_AVATAR);

  heard.length = 0;
  // `Ear` gives this box no frame because `autoHeadFrame` is false, so its frame type is not
  // announced. `head` is destroyed before the tick, which drops its pending 70002.
  Object.assign(new PlayerHeadBox(), { autoHeadFrame: false, frameType: '70001' });
  head.frameType = '70002';
  head.destroy();
  clock.tick(16);
  expect(heard).toEqual(['register']);
  GameFacade.getInstance().removeMediator('Ear');
});

it.each([
  [GENDER.MAN, 3, 'game/common/icon_vip_03.png'],
  [GENDER.WOMAN, 12, 'game/common/icon_vip_07.png'],
  [GENDER.MAN, 0, 'game/commonColorful/icon_gender01.png'],
  [GENDER.WOMAN, undefined, 'game/commonColorful/icon_gender02.png'],
  [9 as GENDER, 0, 'game/commonColorful/icon_gender00.png'],
])('the badge for gender %i and card level %s is %s', (gender, level, skin) => {
  const badge = new GenderImage();
  badge.setGender(gender, level);
  expect(badge.skin).toBe(skin);
  // An empty root does not stick: reading it back gives the folder of the current skin, such as
  // 'game/common/'.
  badge.srcRoot = '';
  expect(badge.srcRoot).toBe(skin.replace(/[^/]+$/, ''));
});

// A Chinese character takes one unit of `maxLength` and a Latin one half. With room for 4, 'abc狗狗'
// takes 3.5 and a third 狗 would make 4.5, so the rest becomes dots. Without a limit nothing is
// cut.
it.each([
  ['Biscuits', 4, 'Biscuits'],
  ['Biscuits!!', 4, 'Biscuits...'],
  ['狗狗狗狗狗', 4, '狗狗狗狗...'],
  ['abc狗狗狗狗', 4, 'abc狗狗...'],
  ['狗狗狗狗狗', undefined, '狗狗狗狗狗'],
])('a name "%s" with room for %s is shown as "%s"', (name, maxLength, shown) => {
  const label = Object.assign(new NameLabel(), { maxLength });
  label.text = name;
  expect(label.text).toBe(shown);
});

it('a name is placed after the node that it follows', () => {
  const row = new Box();
  const badge = row.addChild(
    Object.assign(new Box().size(40, 20).pos(100, 0), { childName: 'badge', anchorX: 0.5 }),
  );
  badge.scale(2);
  const name = row.addChild(new NameLabel());
  Object.assign(name, { relativeTarget: 'badge', direct: 'right', offset: 8 });
  name.changeText('Ann');
  clock.tick(16);
  // The badge is 40 × 2 = 80 wide and centred on 100, so it ends at 140; the offset of 8 gives
  // 148.
  expect(name.x).toBe(148);
  // A target that can't be found leaves the label where it was.
  name.relativeTarget = 'nobody';
  name.text = 'Bob';
  clock.tick(16);
  expect([name.x, name instanceof Label]).toEqual([148, true]);
});
