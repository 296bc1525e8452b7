/*
 * Describes the login page's controls as plain pieces of layout, with no behaviour attached. Small
 * factories hold the shared skins and sizes, and spread the caller's props last so that these win
 * over the defaults. The `var` names are the link to the code: a scene reaches the nodes through
 * them, as in `view.btnCommonLogin`, so a renamed one must change there too. The outer boxes and
 * the main button start hidden, and the page's code shows what the current state needs.
 */
import { box, button, image, label, type Piece, type Props } from '#ui/kit';

/** The controls of the login page. Their texts are set in code, because the page is shown before any download. */

const GREEN = '#2f7a2c';
/**
 * White with a dark green outline, for the texts that lie directly on the scenery instead of on a
 * panel.
 */
const onMeadow = { color: '#ffffff', stroke: 5, strokeColor: '#3c7a2e' } as const;

/** The main login button, 320 by 110. */
const loginKey = (name: string, props: Props<'Button'>): Piece =>
  button('primary', '', {
    var: name,
    skin: 'wxlocal/btn_login.png',
    sizeGrid: '',
    width: 320,
    height: 110,
    labelStyle: { fontSize: 46, stroke: 9, strokeColor: GREEN, bottom: 12 },
    ...props,
  });

/**
 * This skin replaces the default of loginKey, because the picture depends on the channel:
 * loginSkins lists it under the same node name.
 */
export const loginButton = loginKey('btnCommonLogin', { centerX: 0, y: 1064, skin: '', visible: false });

/**
 * The bar and its texts are separate boxes at the same y, so move them together. The frame covers
 * 1112 to 1152, progressLabel lies within it from 1116 to 1148, and labText begins below it at
 * 1166.
 */
export const loadingBar: Piece[] = [
  box(
    { var: 'boxProgress', width: 540, height: 40, centerX: 0, y: 1112, visible: false },
    image('wxlocal/login/progress_back.png', { left: 0, right: 0, height: 40 }),
    {
      type: 'ProgressBar',
      props: { var: 'progressBar', left: 6, right: 6, top: 6, height: 28, sizeGrid: '0,18,0,18', value: 0 },
    },
    image('wxlocal/login/runner.png', { var: 'imgRunner', anchorX: 0.5, anchorY: 1, y: 12 }),
  ),
  box(
    { var: 'progressValueItem', width: 720, height: 90, y: 1112, visible: false },
    {
      type: 'Label',
      props: {
        var: 'progressLabel',
        font: 'font_loading',
        fontSize: 26,
        text: '',
        left: 90,
        right: 90,
        top: 4,
        height: 32,
        align: 'center',
        valign: 'middle',
      },
    },
    label('body', '', {
      var: 'labText',
      ...onMeadow,
      bold: true,
      left: 60,
      right: 60,
      top: 54,
      align: 'center',
    }),
  ),
];

/** Shown while the channel signs the player in automatically. */
export const connecting = box(
  { var: 'boxInput', width: 720, height: 40, y: 1116, visible: false },
  label('body', '', { var: 'labConnecting', ...onMeadow, bold: true, left: 60, right: 60, align: 'center' }),
);

/**
 * `props` places the frame and `rules` limits the input inside it. The input is stretched by its
 * left and right margins, so the frame needs a width or both side margins.
 */
const field = (name: string, props: Props<'Image'>, rules?: Props<'TextInput'>): Piece =>
  image(
    'wxlocal/login/input.png',
    { height: 60, ...props },
    {
      type: 'TextInput',
      props: { var: name, fontSize: 26, color: '#6a4127', left: 22, right: 22, top: 6, height: 44, ...rules },
    },
  );

/** A field of the panel with its name above it. */
const named = (name: string, caption: string, y: number): Piece[] => [
  label('caption', '', { var: caption, x: 52, y, width: 300 }),
  field(name, { left: 44, right: 44, y: y + 30 }),
];

/**
 * The order fixes the index that the ChoiceGroup selects by, with 0 for the first. Buttons of 140
 * at a step of 152 end at 444, just inside the group's width of 450.
 */
const languages = ['中文', 'English', '繁體'].map((name, i) =>
  button('calm', name, {
    skin: 'wxlocal/login/btn_blue_s.png',
    width: 140,
    height: 58,
    x: i * 152,
    labelStyle: { fontSize: 24, stroke: 5, strokeColor: '#1f66b0' },
  }),
);

/** The testers' server selection, mostly collapsed by default. */
export const debugBox = box(
  { var: 'boxIP', width: 720, height: 1280, mouseThrough: true, visible: false },
  loginKey('btnDebugLogin', { centerX: 0, y: 1050 }),
  field('inputUserId', { x: 190, y: 1176, width: 270 }, { restrict: '\\p{L}\\p{M}\\p{N}_.-', maxChars: 40 }),
  {
    type: 'Button',
    props: { var: 'btnServer', skin: 'wxlocal/login/btn_round.png', x: 472, y: 1168, width: 70, height: 70 },
    child: [image('wxlocal/login/settings.png', { width: 50, height: 50, centerX: 0, centerY: -4 })],
  },
  image(
    'wxlocal/login/window.png',
    { var: 'boxServer', width: 580, height: 500, centerX: 0, y: 540, mouseEnabled: true, visible: false },
    ...named('inputIP', 'labAddress', 44),
    ...named('inputUrl', 'labCdn', 146),
    ...named('inputVersion', 'labVersion', 248),
    {
      type: 'ChoiceGroup',
      props: {
        var: 'inputLang',
        x: 68,
        y: 372,
        width: 450,
        height: 58,
        selectedIndex: 0,
        skin: 'wxlocal/login/btn_blue_s.png',
        chosenSkin: 'wxlocal/login/btn_green_s.png',
      },
      child: languages,
    },
  ),
);

/** For testers of the apps. */
export const appTools = box(
  { var: 'boxAppUtils', x: 20, y: 60, visible: false },
  button('calm', 'share', { var: 'btnTest', skin: 'wxlocal/login/btn_blue_s.png', width: 130, height: 58 }),
  button('calm', 'account', { var: 'btnUserCenter', skin: 'wxlocal/login/btn_blue_s.png', width: 130, height: 58, y: 70 }),
);
