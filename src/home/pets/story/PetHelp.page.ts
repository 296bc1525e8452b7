/*
 * Lays out the page that `PetHelpView` fills in. Each `var` becomes a field of that view, so
 * renaming one here can mean changing it there; `time` and the text of `btnPetHelp` start empty
 * and are set by the view.
 */
import { button, colors, image, label, move, moved, panel, popup, timeline } from '#ui/kit';

export const path = 'game/home/PetHelp';

/**
 * Ties the picture to its track in `BoxPet2`: the dog lies still until 50, rocks by 1.5 each way
 * and is level again at 70.
 */
const DOG = 10;
const line = { left: 20, right: 20, align: 'center' } as const;

/** The sick dog, and the choice between asking for help and letting it rest. */
export default popup({
  width: 620,
  height: 800,
  colour: 'blue',
  title: { cn: '小狗生病了', en: 'A Sick Puppy' },
  close: false,
  child: [
    image('game/effect/glow_blue.png', { centerX: 0, y: -50, width: 460, height: 460 }),
    moved(DOG, image('game/petStory/sick.png', { x: 282, y: 330, anchorX: 0.5, anchorY: 1 })),
    label('heading', { cn: '它冻得直发抖……', en: 'It can’t stop shivering…' }, { ...line, y: 340 }),
    label('body', { cn: '有好友帮忙，它马上就能好起来', en: 'A friend can cure it right away' }, { var: 'labelFriendSave', ...line, y: 388 }),
    panel(
      { var: 'boxTime', centerX: 0, y: 434, width: 500, height: 64 },
      label('body', { cn: '自己休息还需要', en: 'Or let it rest for' }, { var: 'labelMsg', fontSize: 24, left: 24, width: 300, centerY: 0 }),
      label('heading', '', { var: 'time', color: colors.gold, right: 24, width: 150, align: 'right', centerY: 0 }),
    ),
    button('primary', '', { var: 'btnPetHelp', centerX: 0, y: 514, width: 380 }),
    button('calm', { cn: '让它休息', en: 'Let it rest' }, { var: 'btnPetIgnore', size: 'small', centerX: 0, y: 620, width: 220 }),
  ],
  animations: [timeline('BoxPet2', { [DOG]: { rotation: move(0, [50, 0], [54, -1.5], [58, 1.5], [62, -1.5], [66, 1.5], [70, 0]) } })],
});
