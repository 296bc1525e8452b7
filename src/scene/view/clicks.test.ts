/*
 * Checks two helpers for click handling: one closes a page from its mask, the other silences a
 * handler while its bar is dimmed.
 */
import { expect, it } from 'vitest';
import { Node, stage } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { BindCLickMaskForHandler } from './BindCLickMaskForHandler';
import { controllerNotBlack } from './controllerNotBlack';

it('closes a page on a click outside its content', () => {
  const page = Object.assign(new Node(), { clickMask: new Node(), clickArea: new Node(), closed: false });
  page.clickMask.size(720, 1280);
  // The content spans x 100 to 620 and y 300 to 900, so 300, 500 is inside it and 50, 50 is
  // outside.
  page.clickArea.pos(100, 300).size(520, 600);
  BindCLickMaskForHandler(page, function () {
    this.closed = true;
  });
  stage.addChild(page).addChild(page.clickMask);
  touch('down', { x: 300, y: 500 });
  touch('up', { x: 300, y: 500 });
  expect(page.closed).toBe(false);
  tap(page.clickMask, { x: 50, y: 50 });
  expect(page.closed).toBe(true);
});

it('disables the buttons of a dimmed bar', () => {
  const bar = {
    controlView: { showBlack: true },
    onBtnShop: controllerNotBlack((shop: string) => `opens ${shop}`),
  };
  // The wrapper returns undefined without calling the handler, and reads `showBlack` anew at each
  // call.
  expect(bar.onBtnShop('bones')).toBeUndefined();
  bar.controlView.showBlack = false;
  expect(bar.onBtnShop('bones')).toBe('opens bones');
});
