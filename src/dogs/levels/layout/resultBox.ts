/*
 * Lays out the box that compares a dog before and after a level, and the timelines that move it.
 * The box starts invisible and its value labels start empty, so the page has to fill them through
 * the var names before it shows the box. The timelines find their targets by the numbers given to
 * moved().
 */
import type { Words } from '#content/Words';
import { dogTile, dressedDog, gradeEmblem } from '#dogs/kit';
import { box, button, colors, dimmer, image, label, middle, move, moved, NIGHT, type Piece, ribbon, row, timeline } from '#ui/kit';

const [BOX, RAYS] = [30, 31];
/**
 * Turned by 90 degrees, the upward arrow points from the old value on the left to the new one on
 * the right.
 */
const arrow = (x: number, y: number, size: number) => image('game/common/arrow_up.png', { x, y, width: size, height: size, ...middle, rotation: 90 });

/**
 * The old value ends at 140 + 170 = 310 and the new one starts at 386, so the arrow at 348 sits
 * midway. The label names repeat in each row, so look them up within their row.
 */
const change = (name: string, caption: Words, y: number): Piece =>
  row(
    'plain',
    { var: name, x: 70, y, width: 580, height: 76 },
    label('heading', caption, { x: 26, y: 16, width: 110, fontSize: 28 }),
    label('heading', '', { name: 'labBefore', x: 140, y: 16, width: 170, fontSize: 28, align: 'right' }),
    arrow(348, 34, 32),
    label('heading', '', { name: 'labAfter', x: 386, y: 16, width: 170, fontSize: 28, color: colors.good }),
  );

/** Compares a dog before and after a gated level. */
export const resultBox: Piece = moved(
  BOX,
  box(
    { var: 'resultBox', x: 360, y: 640, width: 720, height: 1280, ...middle, visible: false },
    dimmer({ ...NIGHT, alpha: 0.96 }),
    moved(RAYS, image('game/effect/rays.png', { x: 360, y: 390, width: 700, height: 700, ...middle })),
    ribbon({ cn: '突破成功', en: 'Breakthrough!' }, { skin: 'game/common/ribbon_gold.png', centerX: 0, y: 90, width: 520 }),
    dressedDog(300, { var: 'resultTargetDog', x: 360, y: 550 }),
    gradeEmblem(200, { var: 'resultTargetLevel', x: 540, y: 290, rotation: 10 }),
    dogTile({ var: 'boxHead01', x: 140, y: 590 }),
    arrow(360, 690, 64),
    dogTile({ var: 'boxHead02', x: 420, y: 590 }),
    change('boxPro01', { cn: '等级', en: 'Level' }, 810),
    change('boxPro02', { cn: '身价', en: 'Worth' }, 890),
    change('boxPro03', { cn: '星级', en: 'Stars' }, 970),
    button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'btnAccept', centerX: 0, y: 1076, width: 320 }),
  ),
);

/**
 * Both scales share this move, which keeps the box in proportion while it grows from 0.7 to 1.
 */
const grows = move(0.7, [16, 1, 'backOut']);

/**
 * The rays turn by a full 360 degrees, so a repeated loop starts again without a visible jump.
 */
export const resultTimelines = [
  timeline('result_open', { [BOX]: { alpha: move(0, [8, 1]), scaleX: grows, scaleY: grows } }),
  timeline('result_loop', { [RAYS]: { rotation: move(0, [1200, 360]) } }),
  timeline('result_close', { [BOX]: { alpha: move(1, [8, 0]) } }),
];
