/*
 * Lays out the party popup as a tree of pieces, in which each `var` is a name that the view's code
 * reaches the piece by. The three banners share one spot, so one of them at a time is meant to
 * show. The heading, time, progress and action button start with no text here and get it at run
 * time. The two gift panels differ in caption and name only.
 */
import { banner, bar, box, button, chip, colors, image, label, type Piece, panel, playerHead, popup, slot } from '#ui/kit';

export const path = 'game/party/Party';
export const bundle = 'InvitationActivity';
export const assets = ['game/getprops.atlas', 'game/icons.atlas'];

/**
 * Shared by the members' box and both gift panels, so that they line up. The five seats fit in it:
 * the last begins at 4 * 118 = 472 and ends at 580, within the 588 of `seats`.
 */
const WIDTH = 604;
/**
 * Stretches a label between its parent's edges: 584 wide in a panel of 604. `as const` keeps
 * `align` the literal 'center' when this is spread into a label's options.
 */
const line = { left: 10, right: 10, align: 'center' } as const;

/** A place at the table: a friend, or a sign that invites one. */
const seat = (i: number): Piece =>
  box(
    { x: i * 118, width: 108, height: 112 },
    playerHead({ name: 'head', size: 84, x: 12, y: 12 }),
    {
      type: 'Button',
      props: { name: 'btnAdd', skin: 'game/common/btn_plus.png', x: 27, y: 27, width: 54, height: 54 },
    } as Piece,
    image(
      'game/common/badge.png',
      { name: 'imgNew', x: 58, y: -2, width: 54, height: 40 },
      label('number', { cn: '新', en: 'New' }, { left: 2, right: 2, top: 6, fontSize: 17, stroke: 0, align: 'center' }),
    ),
  );

/** Three items, with what they are above. */
const gifts = (name: string, caption: Piece): Piece =>
  panel(
    { var: name, width: WIDTH, height: 168 },
    caption,
    box({ name: 'items', centerX: 0, y: 48, width: 378 }, ...[0, 1, 2].map((i) => slot({ x: i * 134, scaleX: 0.84, scaleY: 0.84 }))),
  );

/** The party of five friends. Code stacks the parts that a state needs. */
export default popup({
  width: 660,
  height: 1000,
  colour: 'pink',
  closeOnMask: true,
  title: { cn: '好友派对', en: 'Party of Five' },
  child: [
    banner('game/team/party.png', { var: 'imgParty', y: 4 }),
    banner('game/team/prizes.png', { var: 'imgPrizes', y: 4 }),
    banner('game/team/late.png', { var: 'imgLate', y: 4 }),
    label('heading', '', { var: 'labText', ...line, fontSize: 28, wrap: true, valign: 'middle' }),
    box(
      { var: 'boxMembers', width: WIDTH, height: 166 },
      box({ var: 'seats', x: 8, width: 588, height: 112 }, ...[0, 1, 2, 3, 4].map(seat)),
      bar('pink', { x: 102, y: 120, width: 400 }, { var: 'progress' }, { var: 'labProgress' }),
    ),
    gifts('boxRewards', label('caption', { cn: '人人有奖', en: 'A gift for each' }, { ...line, top: 10 })),
    gifts(
      'boxBetter',
      label('caption', { cn: '有新朋友参加时的奖励', en: 'With a new player at the party' }, { ...line, top: 10, color: colors.good }),
    ),
    chip('game/icons/clock.png', { var: 'boxTime', centerX: 0, width: 230 }, { var: 'labTime' }),
    button('primary', '', { var: 'btnAction', centerX: 0, width: 340 }),
  ],
});
