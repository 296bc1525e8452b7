import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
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
  if (server === PlayerProxy.getCurPlayerProxy().lsid) return tip(101441);
  const { roles } = accounts;
  if (!roles.has(server) && roles.size >= ConstVal('MAX_ROLES_AMOUNT', 0)) return tip(200539);
  const question = renderText(GameLanguage.getTextById(101442), { server: server + 1 });
  const buttons = [GameLanguage.getTextById(100059), GameLanguage.getTextById(100915)];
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
