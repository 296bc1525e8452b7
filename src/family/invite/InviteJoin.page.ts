/*
 * Lays out the contents of the invitation letter: the family's badge and name, the sender with
 * their stars, and the two answers. FamilyInviteView fills or wires the elements that have a var,
 * so renaming one here means renaming it there.
 */
import { button, colors, image, label, levelBadge, playerHead } from '#ui/kit';
import { letterPage } from '../letter/layout';

export const path = 'game/union/InviteJoin';
export const bundle = 'FamilyInvite';

/**
 * Margins on both sides instead of a fixed x keep a family name in the middle whatever its length.
 */
const CENTRED = { left: 50, right: 50, align: 'center' } as const;

/** An invitation to a family, from its leader or a vice leader. */
export default letterPage(
  760,
  label('heading', '', { var: 'invitePlayerName', x: 60, y: 54, width: 480, fontSize: 30 }),
  label(
    'body',
    { cn: '我们的小区就差你啦，快来做邻居吧！', en: 'Our family isn’t complete without you. Come and be our neighbour!' },
    { x: 60, y: 106, width: 480, wrap: true },
  ),
  levelBadge({ var: 'boxUnion', centerX: 0, y: 194, size: 176 }),
  label('heading', '', { var: 'familyname', ...CENTRED, y: 386, fontSize: 38 }),
  playerHead({ var: 'invitePlayerHead', x: 130, y: 462, size: 88 }),
  label('heading', '', { var: 'sayerLabel', x: 246, y: 466, width: 300, fontSize: 28 }),
  image('game/icons/star.png', { x: 246, y: 508, width: 40, height: 40 }),
  label('heading', '', { var: 'title', x: 294, y: 512, fontSize: 28, color: colors.gold }),
  button('calm', { cn: '下次吧', en: 'Not now' }, { var: 'btnRefuse', x: 52, y: 610, width: 232 }),
  button('primary', { cn: '欣然前往', en: 'I’ll come!' }, { var: 'btnOk', x: 316, y: 610, width: 232 }),
);
