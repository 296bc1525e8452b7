/*
 * Shared pieces for the layouts of dialogue pages. The var and names set here, such as
 * labelContent and labelClick, are those by which the page's code finds the nodes, so they must
 * change together.
 */
import { colors, image, label, mask, type Piece, type Props } from '#ui/kit';

export const backdrop = (): Piece => mask({ var: 'dialogFullBg', alpha: 0.6 });

/**
 * The caller's props come last and override the default width.
 */
export const bubble = (props: Props<'Image'>, ...child: Piece[]): Piece => image('game/dialog/bubble.png', { width: 688, ...props }, ...child);

export const content = (props: Props<'Label'>): Piece =>
  label('body', '', { name: 'labelContent', fontSize: 30, leading: 10, color: colors.ink, wrap: true, ...props });

/** Tall, so that it is easy to hit. */
export const tapLabel = (props: Props<'Label'> = {}): Piece =>
  label(
    'caption',
    { cn: '点击继续', en: 'Tap to continue' },
    { name: 'labelClick', right: 86, bottom: 16, width: 300, height: 72, align: 'right', ...props },
  );

export const paw = (): Piece => image('game/dialog/next.png', { right: 36, bottom: 32, anchorX: 0.5, anchorY: 0.5 });
