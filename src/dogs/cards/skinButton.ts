import type { Button } from '#engine';

const READY = { skin: 'game/common/btn_green.png', strokeColor: '#2f7a2c' };
const WAITING = { skin: 'game/common/btn_grey.png', strokeColor: '#80756a' };

/** Shows a large button as ready or as waiting. It can be pressed either way. */
export function skinButton(button: Button, isReady: boolean, text: string): void {
  const { skin, strokeColor } = isReady ? READY : WAITING;
  Object.assign(button, { skin, label: text, labelStyle: { strokeColor } });
}
