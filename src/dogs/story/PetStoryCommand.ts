import type { INotification } from '@puremvc/puremvc-typescript-multicore-framework';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetStatus } from '#player/records/homePet';
import { LogicStack } from '#scene/LogicStack';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { GuideDog } from './GuideDog';

declare module '#core/Notifications' {
  interface Notifications {
    /** The steps of the home dog's story. Each shows its dialogue. */
    PET_FIRST_MET_DIALOG: void;
    PET_FIRST_CLICK_DIALOG: void;
    PET_SEND_HELP: void;
    PET_IGNORE_HELP: void;
    PET_BE_SAVED: void;
    PET_NAME_IT: void;
    /** The dialogue of a step has ended. */
    PET_END_DIALOG: 'PET_FIRST_MET_DIALOG' | 'PET_FIRST_CLICK_DIALOG' | 'PET_BE_SAVED' | 'PET_AFTER_NAMED';
    /** Opens the page on which a home pet gets its first name. The body is the pet's id. */
    SHOW_PET_NAME_VIEW: string;
    /** Continues the tutorial's first mating. Also runs the home's entry step `GUIDE_BREED_PET`. */
    PET_BREED_GUIDE_CHECK: void;
    /** The player has tapped the chosen mate on the home's map. */
    PET_BREED_GUIDE_MATE_CLICK: void;
  }
}

const reportEnd = (step: Notifications['PET_END_DIALOG']) =>
  ({ endNotification: 'PET_END_DIALOG', args: step }) as const;

const DIALOGS = {
  PET_FIRST_MET_DIALOG: { mainId: '1001', ...reportEnd('PET_FIRST_MET_DIALOG') },
  PET_FIRST_CLICK_DIALOG: { mainId: '1002', ...reportEnd('PET_FIRST_CLICK_DIALOG') },
  PET_SEND_HELP: { mainId: '1003', endNotification: 'SHARE_FEED_BACK', args: { feedBackType: 'sharePet' } },
  PET_IGNORE_HELP: { mainId: '1004', endNotification: 'TRY_OPEN_TASK_LIST' },
  PET_BE_SAVED: { mainId: '1005', ...reportEnd('PET_BE_SAVED') },
  PET_NAME_IT: { mainId: '1006', endNotification: 'SHOW_PET_NAME_VIEW', args: PetID.DEFAULT_DOG },
} as const satisfies Record<string, DialogTrigger>;
type Step = keyof typeof DIALOGS;

/** The kinds that the dialogue offers as a mate. */
const MATES = [1003, 1004];
const CHOICE_DELAY_MS = 1000;

/** Tells the story of the home's dog, up to its first puppy. */
export class PetStoryCommand extends FeatureCommand {
  static override readonly commands = [
    ...(Object.keys(DIALOGS) as Step[]),
    'PET_AFTER_NAMED',
    'PET_BREED_GUIDE_CHECK',
    'PET_BREED_GUIDE_MATE_CLICK',
  ] as const;

  override execute(notification: INotification): void {
    if (notification.name in DIALOGS) notify('TRIGGER_DIALOG', DIALOGS[notification.name as Step]);
    else super.execute(notification);
  }

  _do_pet_after_named({ petId, name }: Notifications['PET_AFTER_NAMED']): void {
    if (petId !== PetID.DEFAULT_DOG) return;
    notify('TRIGGER_DIALOG', { mainId: '1007', ...reportEnd('PET_AFTER_NAMED'), meta: { petname: name } });
  }

  _do_pet_breed_guide_check(): void {
    const { pets, guides } = PlayerProxy.getCurPlayerProxy();
    const guide = GuideDog.getInstance();
    const stage = guides.guideData.guide_breed_pet;
    const hasDog = (pets.getPetData()?.petStatus ?? PetStatus.NONE) > PetStatus.NONE;
    if (hasDog && stage === 0) return void clock.once(CHOICE_DELAY_MS, getRunningScene(), offerMates);
    if (stage === 1) {
      if (guide.breed_guide_pet_info) notify('PET_BREED_TRIGGER_GUIDE_DOG', guide.breed_guide_pet_info);
      else guide.sendReqGuideDogInfo();
    }
    LogicStack.removeStack('HOME_SCENE_PRECHECK', 'GUIDE_BREED_PET');
  }

  _do_pet_breed_guide_mate_click(): void {
    GuideDog.getInstance().sendReqPickGuideDog();
  }
}

function offerMates(): void {
  const choose = (kind: number) => () => {
    GuideDog.getInstance().sendReqChooseGuideDog(kind);
    LogicStack.removeStack('HOME_SCENE_PRECHECK', 'GUIDE_BREED_PET');
  };
  notify('TRIGGER_DIALOG', {
    mainId: '4001',
    bindChoice: { 1: MATES.map(choose) },
    endNotification: 'TRY_OPEN_TASK_LIST',
  });
}
