/*
 * Lays out both forms of the worth popup over the same area, `tipsOdds` for a trait and
 * `tipsPrice` for a dog. The view shows one and hides the other, which is why they may overlap.
 * The total plate and the button lie outside both boxes and serve either form.
 */
import { box, button, colors, label, type Piece, popup, row, type Text } from '#ui/kit';
import { dogAssets, traitTile, worthPlate } from '../../kit';
import { centred } from '../layout/parts';

export const path = 'game/petBreed/petOdds';
export const assets = dogAssets;

/**
 * The popup adds 56 to this, 580 in all, and a factor row takes 24 off, which leaves 500.
 */
const WIDTH = 524;

/** One factor of a worth: its name, and its value in the label `adds`. */
function factor(name: string, y: number, text: Text): Piece {
  // The value label has the same name in each row, so the view looks it up inside the row with
  // `getChildByName`.
  return row(
    'plain',
    { var: name, x: 12, y, width: WIDTH - 24, height: 76 },
    label('body', text, { x: 24, y: 18, width: 240 }),
    label('heading', '', { name: 'adds', right: 24, y: 16, width: 300, align: 'right', fontSize: 30, color: colors.gold }),
  );
}

/** Explains one trait's worth, or a dog's whole worth. */
export default popup({
  width: WIDTH + 56,
  height: 590,
  title: { var: 'title' },
  mask: { var: 'balck' },
  child: [
    box(
      { var: 'tipsOdds', width: WIDTH },
      traitTile({ var: 'btnChar', x: 40, y: 22 }),
      label('heading', '', { var: 'labValue01', x: 196, y: 44, width: 310, fontSize: 30 }),
      label('caption', { cn: '每次培养，会有一个特质升1级', en: 'Each raise levels up one trait.' }, { x: 196, y: 92, width: 300, wrap: true }),
      factor('boxLevel', 192, { cn: '等级加成', en: 'Level bonus' }),
    ),
    box(
      { var: 'tipsPrice', width: WIDTH },
      factor('boxAtt01', 22, { cn: '特质合计', en: 'All traits' }),
      factor('boxAtt02', 106, { cn: '纯度', en: 'Purity' }),
      label('caption', { cn: '高评级、等级和装扮还会增加身价', en: 'High grades, levels and outfits add more.' }, { ...centred, y: 214 }),
      factor('boxAtt03', 190, ''),
    ),
    worthPlate({ var: 'part3', centerX: 6, y: 288 }),
    button('primary', { cn: '知道了', en: 'Got it' }, { var: 'btnOk', centerX: 0, y: 372, width: 280 }),
  ],
});
