/*
 * Lays out the test panel as a popup: a list in three columns that is filled from the command
 * table, an input for a product id with two order buttons, and a grid of client-side actions. The
 * mediator finds each action's button on the view by its `var`, so these names must match the keys
 * of its `actions`.
 */
import type { Words } from '#content/Words';
import { box, button, divider, input, list, type Props, panel, popup } from '#ui/kit';

export const path = 'game/main/Wizard';
export const bundle = 'Market';

/** Fits three buttons per row. */
const WIDTH = 188;
/**
 * A width of 188 and a gap of 14: columns start at 16, 218 and 420, and the last ends at 608,
 * level with the list panel.
 */
const STEP = 202;
const key = (look: Parameters<typeof button>[0], name: string, text: Words, column: number, y: number) =>
  button(look, text, { var: name, name, size: 'medium', x: 16 + column * STEP, y, width: WIDTH });

/**
 * Two per row: the first ends at 305, the second runs from 319 to 608.
 */
const wide: Props<'Button'> = { width: 289 };

export default popup({
  width: 680,
  height: 1074,
  colour: 'blue',
  title: { cn: '测试面板', en: 'Test Panel' },
  closeOnMask: true,
  child: [
    panel(
      { x: 16, y: 14, width: 592, height: 552 },
      list(
        { var: 'wizardList', x: 6, y: 12, width: 580, height: 522, columns: 3, gapX: 8, gapY: 10 },
        box({ width: 188, height: 58 }, button('secondary', '', { size: 'small', width: 188, labelStyle: { overflow: 'shrink' } })),
      ),
    ),
    input({ var: 'JellyTokenInput', width: 592, prompt: { cn: '充值商品编号', en: 'Charge id' } }, { x: 16, y: 584 }),
    button(
      'primary',
      { cn: '测试购买', en: 'Test purchase' },
      { var: 'doItemOrderTest', name: 'doItemOrderTest', size: 'medium', x: 16, y: 660, ...wide },
    ),
    button(
      'primary',
      { cn: '测试赠送', en: 'Test gift' },
      { var: 'doSendItemTest', name: 'doSendItemTest', size: 'medium', x: 319, y: 660, ...wide },
    ),
    divider({ x: 16, y: 750, width: 592 }),
    key('calm', 'goLogin', { cn: '返回登录', en: 'To login' }, 0, 772),
    key('calm', 'checkPay', { cn: '测试支付', en: 'Test payment' }, 1, 772),
    key('calm', 'btnShowLog', { cn: '显示日志', en: 'Show log' }, 2, 772),
    key('calm', 'btnLogSwitch', { cn: '关闭输出', en: 'Mute console' }, 0, 860),
    key('calm', 'btnGetSaveFileList', { cn: '缓存文件', en: 'Cached files' }, 1, 860),
    key('danger', 'doCrashTest', { cn: '崩溃测试', en: 'Crash' }, 2, 860),
  ],
});
