/*
 * Describes the sheet that FamilyNoteView fills; the title has no text here because the view sets
 * it for each note, and the `var` names are the fields the view uses.
 */
import { button, colors, image, popup } from '#ui/kit';

export const path = 'game/union/Note';

/** A sheet on which the leader writes something for the family. */
export default popup({
  width: 620,
  height: 470,
  title: { var: 'labTitle' },
  child: [
    image(
      'game/common/input.png',
      { name: 'inputBg', x: 12, y: 16, width: 540, height: 210 },
      {
        type: 'TextInput',
        props: { var: 'note_input', multiline: true, fontSize: 26, color: colors.text, left: 24, right: 24, top: 16, height: 178 },
      },
    ),
    button('primary', { cn: '保存', en: 'Save' }, { var: 'commitAnnouce', centerX: 0, y: 246, width: 280 }),
  ],
});
