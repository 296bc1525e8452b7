import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { homeDiary } from '#ui/entry/homeDiary';

declare module '#net/Requests' {
  interface Requests {
    /** The player has seen the day's page of the diary. */
    'home_diary/show_date': { args: NoArgs; reply: { showed: number } };
  }
}

/** Reports to the server which pages of the home's diary have been shown. */
export class HomeDiaryCommand extends FeatureCommand implements Handles<'HOME_DIARY_SHOWN'> {
  static override readonly commands = ['HOME_DIARY_SHOWN'] as const;

  _do_home_diary_shown(): void {
    GameMessageMgr.ask('home_diary/show_date', {}, ({ showed }) => {
      homeDiary.showed = showed;
    });
  }
}
