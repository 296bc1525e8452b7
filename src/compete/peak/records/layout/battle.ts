import { dogTile } from '#dogs/kit';
import { box, label, list, type Piece, type Props, row } from '#ui/kit';

/** The size of a battle's row. */
export const BATTLE = { width: 604, height: 284 };

const cell = box({ width: 80, height: 98 }, dogTile({ name: 'boxHead', scaleX: 0.5, scaleY: 0.5 }));

const dogs = (name: string, x: number): Piece =>
  list({ name, x, y: 62, width: 248, height: 202, columns: 3, gapX: 4, gapY: 6, dragEnabled: false, mouseEnabled: false }, cell);

const outcome = (name: string, x: number): Piece => label('number', '', { name, x, y: 14, width: 160, height: 40, align: 'center', fontSize: 32 });

/** A battle of a match: the dogs of both sides as it left them, and a button that replays it. */
export const battleRow = (props: Props<'Image'> = {}): Piece =>
  row(
    'plain',
    { ...BATTLE, ...props },
    outcome('labLeft', 58),
    outcome('labRight', 386),
    label('heading', '', { name: 'labelName', x: 222, y: 16, width: 160, align: 'center', fontSize: 28 }),
    dogs('listDogMe', 14),
    dogs('listDogEnemy', 342),
    { type: 'Button', props: { name: 'btnWatch', skin: 'game/dogBattle/btn_bofang.png', x: 268, y: 116, width: 68, height: 68 } },
    label('caption', { cn: '观看', en: 'Watch' }, { x: 262, y: 186, width: 80, align: 'center' }),
  );
