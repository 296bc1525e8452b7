import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { CAT_OWNED } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Node } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { PetID } from '#player/records/homePet';

interface Choice {
  hold: Node;
  /** Runs once the cat is the player's. It calls `welcome` when the page is done with it. */
  chosen: (welcome: () => void) => void;
  refused: () => void;
}

/** Exchanges the player's fish for the cat. It moves in whatever has become of the page. */
export function sendReqExchangeCatChoose({ hold, chosen, refused }: Choice): void {
  const onReply = () => {
    syncItems([{ type: ITEM_PROP_TYPE.FISH_ITEM }]);
    notify('REQ_GET_PET');
    notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
    chosen(welcome);
  };
  const onRefused = (refusal: Refusal) => {
    if (MessageTextTransUitl.checkString(refusal.reason) === getTextById(CAT_OWNED)) return onReply();
    showReason(refusal);
    refused();
  };
  const options = { hold, needReSend: true, onRefused };
  GameMessageMgr.ask('exchangeCat/choose_cat', { pet_id: Number(PetID.DEFAULT_CAT) }, onReply, options);
}

/** Introduces the cat and asks for its name. In another scene that waits for the next visit to the home. */
function welcome(): void {
  if (getRunningScene()?.sceneType === SceneEnum.HOME_SCENE) notify('PET_SHOW_BE_ADOPTED', PetID.DEFAULT_CAT);
}
