/*
 * Fills the hub's header with the player's own details and connects its buttons. It draws once
 * when bound and again whenever a notification reports changed details, each time reading
 * everything afresh from PlayerProxy. The two sound switches share one table for their button,
 * setting, icon and tip. Their state isn't kept here but read from GamePerformace, so an icon is
 * only right if it is drawn after the setting has changed.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { getCityNameCH, getProvinceNameCH } from '#config/places';
import { FUZHOU, SWITCHED_OFF, SWITCHED_ON } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { GamePerformace } from '#platform/GamePerformace';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { EFFECT_KEY, MUSIC_KEY } from '#res/sound/SoundDef';
import { showHead } from '#ui/components/showHead';
import { bindServiceBadge } from '#ui/serviceBadge';
import type { SocialChatView } from './SocialChatView';

/**
 * The button must be a node of the view with a child called icon. The icon name is the start of a
 * file name: music becomes icons/music_on.png or icons/music_off.png.
 */
const SWITCHES = {
  [MUSIC_KEY]: { button: 'btn_music', setting: 'sound_music_switch', icon: 'music', tip: 100106 },
  [EFFECT_KEY]: { button: 'btn_soundeffect', setting: 'sound_effect_switch', icon: 'sound', tip: 100103 },
} as const;
type SoundKey = keyof typeof SWITCHES;

/** The hub's header: the player's own card, the sound switches, and the ways to the profile and the account. */
export function bindHeader(view: SocialChatView): void {
  const draw = () => renderMyInfo(view);
  listen(view, {
    LOGIN_GET_USER_INFO_RET: draw,
    UPDATE_NICKNAME: draw,
    UPDATE_AVATAR: draw,
    UPDATE_TITLE: draw,
  });
  draw();
  // The head and btnbianji do the same. The throttle keeps quick repeated taps from each sending a
  // query.
  for (const node of [view.head, view.btnbianji])
    node.onClick(view, () => notify('QUERY_AVATAR_LIST'), { strict: true, throttle: 500 });
  view.btnUserCenter.onClick(view, () => notify('SHOW_USER_CENTER_VIEW'));
  bindServiceBadge(view.imgKefuRed);
  for (const key of [MUSIC_KEY, EFFECT_KEY] as const) {
    view[SWITCHES[key].button].onClick(view, () => switchSound(view, key));
    // Without this first drawing the icon would show the layout's picture until the first tap.
    drawSwitch(view, key);
  }
}

function renderMyInfo(view: SocialChatView): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const { userId, userIcon: icon, province, city, title } = player;
  // Without a platform object nothing can be edited, and the place is shown where the edit button
  // would be.
  const mayEdit = sdkPlatform()?.hasSpecialEntry(SPECIAL_ENTRY.EDIT_INFO) ?? false;
  const frame = { avatar: player.avatar(), avatar_ext_param: player.avatarExtParam() };
  showHead(view.head, userId, { icon, ...frame }, 'homeControlView');
  view.gender.setGender(player.gender, player.monthVIPLevel);
  view.labName.text = player.nickname;
  view.btnbianji.visible = mayEdit;
  view.lab_place.visible = !mayEdit;
  // This one city has a text of its own; the others come from the table of places.
  const cityName = city === 'Fuzhou' ? GameLanguage.getTextById(FUZHOU) : getCityNameCH(city);
  view.lab_place.text = `${getProvinceNameCH(province)} ${cityName}`;
  // Without a title the empty value itself becomes the skin, so no path is built for an item that
  // doesn't exist.
  view.titleSystem.skin = title && ResManager.getResDir(getItemIcon(title));
}

const isOn = (key: SoundKey): boolean => GamePerformace.PERFORMACE_SETTING[SWITCHES[key].setting];

function switchSound(view: SocialChatView, key: SoundKey): void {
  // Flips the tapped switch and keeps the other. With both on and music tapped, music gives true
  // !== true, which is false, and effects give true !== false, which is true.
  const next = (one: SoundKey) => isOn(one) !== (one === key);
  // The setter takes both values at once, so the untouched one has to be passed along unchanged.
  GamePerformace.setSoundSwitch(next(MUSIC_KEY), next(EFFECT_KEY));
  drawSwitch(view, key);
  // Read after the change, so the tip names the new state.
  const val0 = GameLanguage.getTextById(isOn(key) ? SWITCHED_ON : SWITCHED_OFF);
  notify('SHOW_TIPS', { text: GameLanguage.getFormatTextByTextID(SWITCHES[key].tip, { val0 }) });
}

function drawSwitch(view: SocialChatView, key: SoundKey): void {
  const { button, icon } = SWITCHES[key];
  view[button].getChildByName('icon').skin = ResManager.getResDir(
    `icons/${icon}_${isOn(key) ? 'on' : 'off'}.png`,
  );
}
