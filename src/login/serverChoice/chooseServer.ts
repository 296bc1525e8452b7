import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ALREADY_ON_SERVER, CANCEL, CHARACTER_LIMIT, OK, SWITCH_SERVER } from '#config/TextId';
import { tip } from '#config/tip';
import { toLogin } from '#core/scene/toLogin';
import { Handler } from '#engine';
import { accounts } from '#net/accounts';
import { loginChannel } from '#net/LoginChannel';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import { renderText } from '#util/text/renderText';

/** Prompts to switch to another server, if the account is allowed a role there. */
export function chooseServer(server: number): void {
  if (server === PlayerProxy.getCurPlayerProxy().lsid) return tip(ALREADY_ON_SERVER);
  const { roles } = accounts;
  if (!roles.has(server) && roles.size >= ConstVal('MAX_ROLES_AMOUNT', 0)) return tip(CHARACTER_LIMIT);
  const question = renderText(GameLanguage.getTextById(SWITCH_SERVER), { server: server + 1 });
  const buttons = [GameLanguage.getTextById(OK), GameLanguage.getTextById(CANCEL)];
  ShowMsg(question, buttons, Handler.once(null, goTo, server), null, null, 2);
}

/** Selects the server for the next login, using the player's existing role there or a new one. */
function goTo(server: number): void {
  const role = accounts.roles.get(server);
  const channel = loginChannel();
  channel.setLocalArgs('select_lsid', role ? '' : server);
  channel.setLocalArgs('select_user_id', role?.user_id ?? '');
  toLogin();
}
