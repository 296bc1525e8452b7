import { stage } from '#engine';
import { silenceConsole } from '#engine/host/plain';
import { paintBudget } from '#engine/text/paintBudget';
import type { PageClass } from '#scene/view/BaseUIView';
import type { OpenOptions } from '#scene/view/openView';
import { listStops, showStop, useManualClock } from '../../tour/allStops';
import { emptyScene } from '../../tour/tourScene';
import { useLightGraphics } from './lightGraphics';
import { type PagesPage, SLOWDOWN } from './PagesPage';
import { reopen } from './reopen';
import { timeOpenings } from './timeOpenings';
import { warmUp } from './warmUp';

declare global {
  var pages: PagesPage;
}

const openings = new Map<string, [PageClass, OpenOptions<never>]>();
stage.on('pageOpening', openings, (Page, options) => openings.set(Page.name, [Page, options]));
stage.on('SCENE_LEFT', openings, () => openings.clear());

// As in a release. Sending every log line to the runner would slow down both.
silenceConsole();
useManualClock();
timeOpenings();
useLightGraphics();
emptyScene.started = warmUp;
// A slower CPU gets less done within the budget.
paintBudget.ms /= SLOWDOWN;

globalThis.pages = {
  stops: listStops,
  show: showStop,
  opened: () => [...openings.keys()].reverse(),
  reopen: (page) => reopen(...openings.get(page)!),
};
