/*
 * Lays out the final breed's page: the shared event page in pink, with a button on its stage that
 * switches the target.
 */
import { button, image, label } from '#ui/kit';
import { gradeEmblem } from '../../kit';
import { eventAssets, eventPage } from '../layout/eventPage';

export const path = 'game/petBreed/supperBreed1';
export const bundle = 'PetFinalBreed';
export const assets = eventAssets;

/**
 * The view fills this by its names: `btnChange` is shown, hidden or greyed, and `imgS` gets the
 * grade to switch to.
 */
const targetSwitch = {
  ...button('secondary', '', { var: 'btnChange', size: 'medium', centerX: 0, y: 300, width: 164 }),
  child: [
    image('game/icons/refresh.png', { x: 14, y: 12, width: 44, height: 44 }),
    gradeEmblem(96, { var: 'imgS', x: 106, y: 36 }),
    label('number', { cn: '切换目标', en: 'Switch to' }, { left: 0, right: 0, y: -30, align: 'center', fontSize: 22, stroke: 6 }),
  ],
};

export default eventPage(
  { title: { cn: '终极繁育', en: 'Final Breed' }, colour: 'pink', stage: 'game/breedEvents/stage_final.png', otherwise: 'SS' },
  targetSwitch,
);
