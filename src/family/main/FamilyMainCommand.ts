/*
 * Answers the notifications that open and close the family's page and some of the pages above it.
 * Opening the main page hides the views beneath it and picks a tab; when the page ends, the pages
 * above close too, and the views beneath return. The layers count down from the popups': the
 * family's page lies at -10, members and settings at -5, and applications at -4, so these can open
 * over the members.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { NotificationName } from '#core/Notifications';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import type { PageClass } from '#scene/view/BaseUIView';
import { closeView, findView, openView } from '#scene/view/openView';
import { MainFamilyView } from './MainFamilyView';
import { FamilyApplicationsView } from './members/FamilyApplicationsView';
import { FamilyMembersView } from './members/FamilyMembersView';
import { FamilyNoteView } from './notes/FamilyNoteView';
import { FamilySettingsView } from './settings/FamilySettingsView';

/**
 * Merges two names into the shared notification map; `void` means that they carry no payload.
 */
declare module '#core/Notifications' {
  interface Notifications {
    SHOW_FAMILY_APPLICANTS: void;
    SHOW_FAMILY_SETTINGS: void;
  }
}

/**
 * `as const` keeps the literal names, from which `Handles` takes its type. Each has its method
 * below, `_do_` and the name in lower case, so odd spellings have to match in both places.
 */
const names = [
  'SHOW_FAMILY_MAIN_UI',
  'HIDE_FAMILY_MAIN_UI',
  'SHOW_MEMEBER_VIEW',
  'SHOW_FAMILY_APPLICANTS',
  'SHOW_FAMILY_SETTINGS',
] as const;

/** The pages that open over the family's, and close with it. */
const PAGES_ABOVE: readonly PageClass[] = [
  FamilyMembersView,
  FamilyApplicationsView,
  FamilyNoteView,
  FamilySettingsView,
];

/** Opens the family's page, and closes it when the player has no family any more. */
export class FamilyMainCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * With a value for `battle` the page opens on the battles, without one on the chat.
   */
  _do_show_family_main_ui(battle: NotificationName | undefined): void {
    // Read before `openView`, which would change the answer. A page that is already open was given
    // `onFamilyClosed` when it first opened, so a repeated request only switches the tab.
    const isOpen = findView(MainFamilyView)?.isOpen;
    openView(MainFamilyView, {
      layer: UI_ZORDER_POPUP - 10,
      opened: (view) => {
        notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: false });
        view.showBox(battle ? 'boxBattle' : 'boxChat');
      },
      ended: isOpen ? undefined : onFamilyClosed,
    });
  }

  _do_hide_family_main_ui(): void {
    closeView(MainFamilyView);
  }

  _do_show_memeber_view(): void {
    // Without a family there are no members to list, and the request is dropped.
    if (PlayerProxy.getCurPlayerProxy().family_id)
      openView(FamilyMembersView, { layer: UI_ZORDER_POPUP - 5 });
  }

  _do_show_family_applicants(): void {
    openView(FamilyApplicationsView, { layer: UI_ZORDER_POPUP - 4 });
  }

  _do_show_family_settings(): void {
    openView(FamilySettingsView, { layer: UI_ZORDER_POPUP - 5 });
  }
}

function onFamilyClosed(): void {
  for (const Page of PAGES_ABOVE) closeView(Page);
  notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: true });
  // The player may have claimed what the entry's badge stood for.
  notify('PULL_RED_POINT_DATA', RedPointType.HomeFamily);
}
