import { expect, it } from 'vitest';
import { Node } from '#engine';
import { BindCLickMaskForHandler } from './BindCLickMaskForHandler';
import { controllerNotBlack } from './controllerNotBlack';

it('closes a page on a click outside its content', () => {
  const page = Object.assign(new Node(), { clickMask: new Node(), clickArea: new Node(), closed: false });
  page.clickMask.size(720, 1280);
  page.clickArea.pos(100, 300).size(520, 600);
  BindCLickMaskForHandler(page, function () {
    this.closed = true;
  });
  const at = (x: number, y: number) => page.clickMask.covers(x, y);
  expect([at(50, 50), at(300, 500), at(719, 1279), at(720, 10)]).toEqual([true, false, true, false]);
  expect(page.clickMask.hasListener('click')).toBe(true);
});

it('disables the buttons of a dimmed bar', () => {
  const bar = {
    controlView: { showBlack: true },
    onBtnShop: controllerNotBlack((shop: string) => `opens ${shop}`),
  };
  expect(bar.onBtnShop('bones')).toBeUndefined();
  bar.controlView.showBlack = false;
  expect(bar.onBtnShop('bones')).toBe('opens bones');
});
