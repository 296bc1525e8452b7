import { box, colors, image, label, list, type Piece, type Props, row, slot } from '#ui/kit';

const [WIDTH, GOODS, SLOT] = [604, 4, 138];
/** Amounts are equally large in slots of every size. */
const AMOUNT_SIZE = 22;

/** Slots for up to four rewards side by side, each of this size. */
export const goods = (size: number, props: Props<'Box'>): Piece =>
  box(
    { name: 'listGoods', width: GOODS * size, height: size, mouseEnabled: false, ...props },
    ...Array.from({ length: GOODS }, (_, i) =>
      slot(
        { x: i * size, scaleX: size / SLOT, scaleY: size / SLOT },
        {},
        { fontSize: (AMOUNT_SIZE * SLOT) / size },
      ),
    ),
  );

/** What a ranking pays: a row for each group of places, which `showTier` fills. 604 wide. */
export const tierList = (props: Props<'List'>): Piece =>
  list(
    {
      var: 'listRank',
      width: WIDTH,
      gapY: 4,
      extraCellOffset: 50,
      elasticDistance: 50,
      elasticBackTime: 150,
      ...props,
    },
    row(
      'plain',
      { width: WIDTH, height: 116 },
      image('game/icons/trophy.png', { x: 14, y: 20, width: 68, height: 68 }),
      label('heading', '', { name: 'labMsgTop', x: 92, y: 20, width: 168, fontSize: 28 }),
      label('caption', '', { name: 'labMsgBottom', x: 92, y: 60, width: 168, color: colors.gold }),
      goods(82, { x: 268, y: 13 }),
    ),
  );
