/*
 * Runs the sick dog's page in one of two forms, chosen by the `DOG_SAVING_SHARE_OPEN` switch. With
 * sharing on, it shows a countdown, and asking friends starts a timer that saves the dog even
 * after the page has closed. With sharing off, the button sends the requests that save it straight
 * away. Letting it rest, or the first call for help, asks for `WAITING_SAVE`, the state in which
 * the countdown runs.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { PetInitStatus } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { getHourMinuteSecondText } from '#util/time/durations';
import { homePets, petSavedTimer, sendReqPetInitChange } from '../requests';
import { recoveryLeft } from './DogStory';

const TEXT = { askFriends: 300363, helpNow: 101170, timeLeft: 101036, shareTitle: 30000001 } as const;
const shareType = SHARE_TYPE.SHARE_HELP_SAVE_PET;

/**
 * Compares by the order of the states, so the later ones count as waiting too.
 */
const isWaiting = () => homePets().getPetInitStatus()! >= PetInitStatus.WAITING_SAVE;

/** Offers to ask friends for help for the sick dog. Where that is switched off, the player saves it at once. */
export class PetHelpView extends ui.game.home.PetHelpUI {
  private readonly canShare = getModuleSwitch('DOG_SAVING_SHARE_OPEN') > 0;

  override init(): void {
    super.init();
    this.labelFriendSave.visible = this.boxTime.visible = this.canShare;
    this.btnPetHelp.label = getTextById(this.canShare ? TEXT.askFriends : TEXT.helpNow);
    this.btnPetHelp.onClick(this, this.canShare ? this.askFriends : this.saveAtOnce, { throttle: 1000 });
    this.btnPetIgnore.onClick(this, this.ignore);
    this.BoxPet2.play(0, true);
    clock.loop(1000, this, this.updatePetSaveTime);
    this.updatePetSaveTime();
  }

  private updatePetSaveTime(): void {
    // Until the rest has begun there is no time to count from, so the full wait is shown.
    const left = isWaiting() ? recoveryLeft() : ConstVal('PET_SELF_SAVED_TIME', 0);
    // Whole seconds are split into the three values of the text: 3725.8 becomes 1 hour, 2 minutes
    // and 5 seconds.
    const [val0, val1, val2] = getHourMinuteSecondText(Math.floor(left)).split(':');
    this.time.text = GameLanguage.getFormatTextByTextID(TEXT.timeLeft, { val0, val1, val2 });
  }

  private askFriends(): void {
    notify('PLAY_EFFECT', 'common_click');
    shareHelp();
    petSavedTimer(ConstVal('PET_AUTO_SAVED_TIME_AFTER_SHARE', 3) * 1000);
    this.closeView();
    // The first time, the feedback follows the dialogue.
    if (isWaiting()) notify('SHARE_FEED_BACK', { feedBackType: 'sharePet' });
    else changeInitStatus('PET_SEND_HELP');
  }

  /** The second reply closes the page. */
  private saveAtOnce(): void {
    sendReqPetInitChange(PetInitStatus.WAITING_SAVE);
    // `ONE_HUNDRED` isn't kept on the client: on its reply `responsePetInitChange` stores `SAVE`,
    // and `DogStory` goes on from there.
    sendReqPetInitChange(PetInitStatus.ONE_HUNDRED);
  }

  private ignore(): void {
    notify('PLAY_EFFECT', 'common_click');
    this.closeView();
    changeInitStatus(this.canShare ? 'PET_IGNORE_HELP' : undefined);
  }
}

/** Lets the dog start to rest. There is no dialogue where sharing is switched off. */
function changeInitStatus(dialog?: 'PET_SEND_HELP' | 'PET_IGNORE_HELP'): void {
  // The page may be used while the dog is resting already, and then neither the dialogue nor the
  // request is repeated.
  if (isWaiting()) return;
  if (dialog) notify(dialog);
  notify('REQ_PET_INIT_CHANGE', PetInitStatus.WAITING_SAVE);
}

function shareHelp(): void {
  sdkPlatform()?.share({
    title: getTextById(TEXT.shareTitle),
    imagePath: ResManager.getShareDir('home_share/00006.jpg'),
    query: shareQuery(shareType),
    shareId: String(TEXT.shareTitle),
  });
  logShare('HomeShareView', shareType, { component: 'pet help btn' });
}
