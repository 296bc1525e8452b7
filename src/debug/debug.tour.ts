import wizard from '#content/tables/wizard/wizard';
import { debugMode } from '#log/debugMode';
import { useTables } from '#testing/testTables';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { ShowDebugPanel } from './ShowDebugPanel';
import { showWizardView } from './WizardView';

const STACK = `TypeError: Cannot read properties of undefined (reading 'coat')
    at DogView.draw (assets/index-3f2a.js:812:17)
    at List.render (assets/index-3f2a.js:97:5)`;

async function commands(language: 'cn' | 'en'): Promise<void> {
  await tourScene(language);
  const rows = Object.values(wizard).map((row) => ({ ...row, cDesc: row.cDesc[language] }));
  useTables({ 'wizard/wizard': Object.fromEntries([...rows, ...rows, ...rows, ...rows, ...rows].entries()) });
  showWizardView();
}

export default {
  'debug/commands': () => commands('cn'),
  'debug/commands/en': () => commands('en'),
  'debug/log': async () => {
    await tourScene();
    debugMode.IS_DEBUG = true;
    for (const text of [STACK, 'a report was lost: status 503', STACK]) ShowDebugPanel(text);
  },
} satisfies TourStops;
