import type { PicturePath } from '#content/art/paths';
import { box, type Piece, type Props, type Text, withSkin } from './pieces';
import { tabTexts, textStyles } from './texts';

export interface TabOptions extends Props<'Box'> {
  width: number;
}

/** A framed row of tabs for `CustomTab`. Each entry is a text or a button's properties. */
export function tabs({ width, ...props }: TabOptions, ...entries: (Text | Props<'TwoWayButton'>)[]): Piece {
  const [share, last] = [width / entries.length, entries.length - 1];
  const buttons = entries.map((entry, index): Piece => {
    const own = typeof entry === 'string' || 'cn' in entry ? { label: entry } : entry;
    const part = last === 0 ? 'whole' : index === 0 ? 'left' : index === last ? 'right' : 'middle';
    return tab({ width: share, x: index * share, ...own }, part);
  });
  return box({ width, height: 68, ...props }, ...buttons);
}

const PARTS = {
  left: ['btn_tab_left_0', 'btn_tab_left_1'],
  middle: ['btn_tab_middle_0', 'btn_tab_middle_1'],
  right: ['btn_tab_right_0', 'btn_tab_right_1'],
  whole: ['btn_tab02', 'btn_tab01'],
} as const;

/** A single tab, such as the cell of a list of them. */
export function tab(props: Props<'TwoWayButton'>, part: keyof typeof PARTS = 'whole'): Piece {
  const [off, on] = PARTS[part];
  const place = { left: 12, right: 12, bottom: 8 };
  return twoWay(`game/common/${off}.png`, `game/common/${on}.png`, {
    height: 68,
    pressScale: 1,
    selectedLabelStyle: tabTexts.on,
    ...props,
    labelStyle: {
      ...textStyles.heading,
      fontSize: 28,
      ...tabTexts.off,
      ...place,
      ...props.labelStyle,
    },
  });
}

/** A switch in a list of settings; `selected` turns it on. */
export function toggle(props: Props<'TwoWayButton'> = {}): Piece {
  return twoWay('game/common/switch_off.png', 'game/common/switch_on.png', props);
}

/** A checkbox. */
export function checkBox(props: Props<'TwoWayButton'> = {}): Piece {
  return twoWay('game/common/check_off.png', 'game/common/check_on.png', props);
}

function twoWay(skin: PicturePath, selectedSkin: PicturePath, props: Props<'TwoWayButton'>): Piece {
  return { type: 'TwoWayButton', props: { selectedSkin, ...withSkin(skin, props) } };
}
