/*
 * Describes the page on which the next house is bought, with its three faces stacked in one frame
 * and the timelines that NewHouseView plays by name. The before and after faces share boxReform
 * and its Back button; the building face has a box and a Back button of its own. Numeric ids
 * connect the moving pieces to their tracks.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, chip, FRAME, image, label, MASK, move, moved, NIGHT_ALPHA, nightMask, type Piece, ribbon, timeline } from '#ui/kit';

export const path = 'game/home/Newhouse';
export const bundle = 'NewHouse';
export const assets = ['game/ani/lihuaLeft.ani', 'game/ani/lihuaRight.ani'];

/**
 * Each id must be unique on the page and match between a piece and its timeline track.
 */
const [OLD, NEW, RAYS, LOCK] = [10, 11, 12, 13];
/**
 * The centre of a picture, as both anchors are 0.5; 360 is half the page's width of 720. Pieces
 * that sit lower override y after the spread.
 */
const middle = { x: 360, y: 560, anchorX: 0.5, anchorY: 0.5 };
const title = (text: Words) => ribbon(text, { width: 560, x: 80, y: 130 });
const note = (text: Words) => label('number', text, { x: 60, width: 600, y: 862, align: 'center', fontSize: 30 });
/**
 * Sets its compId directly, where the images receive their id from moved.
 */
const house = (member: string, compId: number): Piece => ({ type: 'ItemIcon', props: { var: member, side: 620, ...middle }, compId });
const back = (member: string) => button('calm', { cn: '返回', en: 'Back' }, { var: member, size: 'medium', width: 220, x: 250, y: 1116 });
/**
 * Shared by the buy and move-in buttons, of which showFace shows at most one. 170 plus half of 380
 * gives 360, the page's centre.
 */
const main = { width: 380, x: 170, y: 1004 };

/**
 * Grows a picture from half size to full by key 24, while it is opaque by key 8. One curve drives
 * both axes, which keeps the proportions.
 */
const enter = (name: string, id: number) => {
  const size = move(0.5, [24, 1, 'backOut']);
  return timeline(name, { [id]: { scaleX: size, scaleY: size, alpha: move(0, [8, 1]) } });
};
/**
 * Rises by 14 and returns, as in 600, 586, 600. It ends where it began, so the loop has no jump; y
 * must be the piece's own resting position.
 */
const float = (y: number) => ({ y: move(y, [60, y - 14, 'sineInOut'], [120, y, 'sineInOut']) });
/**
 * Fades the frame and the night mask together. The mask starts from NIGHT_ALPHA, since starting
 * from 1 would darken the screen first.
 */
const leave = (name: string) => timeline(name, { [FRAME]: { alpha: move(1, [10, 0]) }, [MASK]: { alpha: move(NIGHT_ALPHA, [10, 0]) } });

const faces = box(
  { width: 720, height: 1280 },
  box(
    { var: 'boxReform' },
    box(
      { var: 'boxBefore' },
      image('game/effect/glow_blue.png', { ...middle, width: 900, height: 900 }),
      house('imgBefore', OLD),
      moved(LOCK, image('game/icons/lock.png', { ...middle, y: 600, width: 140, height: 140 })),
      title({ cn: '新房子在等你', en: 'A new house awaits!' }),
      note({ cn: '更多房间，更多星星！', en: 'More rooms, and more stars!' }),
      chip('game/icons/coin.png', { width: 260, x: 236, y: 928 }, { var: 'coinNumLabel', fontSize: 32 }),
    ),
    box(
      { var: 'boxAfter' },
      moved(RAYS, image('game/effect/rays.png', { ...middle, width: 1000, height: 1000, blendMode: 'lighter', tint: '#ffc866' })),
      house('imgAfter', NEW),
      title({ cn: '乔迁之喜！', en: 'It’s yours!' }),
      note({ cn: '带上狗狗，搬进新家吧', en: 'Fetch the dogs, we’re moving in!' }),
    ),
    button('primary', { cn: '买下它', en: 'Buy it' }, { var: 'btnReformDone', ...main }),
    button('primary', { cn: '去新家', en: 'Move in' }, { var: 'btnGo', ...main }),
    back('btnReformBack'),
  ),
  box(
    { var: 'boxClose' },
    image('game/effect/glow_blue.png', { ...middle, width: 900, height: 900 }),
    image('game/home/houses/house4.png', { ...middle, width: 620, height: 620, tint: '#a99cb4' }),
    image('game/housePages/barrier.png', { ...middle, y: 760, width: 420, height: 164 }),
    title({ cn: '建造中', en: 'Under Construction' }),
    note({ cn: '下一座房子还在建造，敬请期待', en: 'The next house is still being built' }),
    back('btnBuildingBack'),
  ),
);

/** The next house: for sale, bought, or not yet built. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [nightMask(), moved(FRAME, faces)],
  animations: [
    enter('before1', OLD),
    timeline('before2', { [LOCK]: float(600) }),
    leave('before3'),
    enter('after1', NEW),
    timeline('after2', { [NEW]: float(560), [RAYS]: { rotation: move(0, [120, 30]) } }),
    leave('after3'),
  ],
} satisfies PageLayout<Words>;
