import { getGeneralConfig } from '#config/getGeneralConfig';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import type { Rows } from '#config/Tables';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { getRandomInt, pickOne, shuffle } from '#util/random';
import { renderText } from '#util/text/renderText';

declare module '#config/Tables' {
  interface Tables {
    /** Made-up names: a row has several. */
    'name/c_random_name': Rows<Readonly<Record<string, string>>>;
  }
}

const TEXTS = [200471, 101199] as const;
const MINUTE = 60_000;

/**
 * News on the scrolling banner about gifts between players who don't exist. It is off unless the server turns on
 * `WEEK_CARD_SEND_OPEN`.
 */
export class GiftNews {
  /** The first run only starts the wait. */
  first_delay = true;

  constructor(private readonly owner: object) {}

  readonly run = (): void => {
    if (!ModuleSwitchMgr.isModuleOpen('WEEK_CARD_SEND_OPEN')) return;
    if (!this.first_delay) announce();
    this.first_delay = false;
    const { FAKE_MESSAGE_TIME_RANGE_0: from = 0, FAKE_MESSAGE_TIME_RANGE_1: to = 0 } =
      getGeneralConfig('week_card/args') ?? {};
    const wait = getRandomInt(from * MINUTE, to * MINUTE);
    if (wait > 0) clock.once(wait, this.owner, this.run);
  };

  stop(): void {
    clock.clear(this.owner, this.run);
  }
}

/** Announces a gift. Does nothing if there are fewer than two names. */
function announce(): void {
  const [sender, receiver] = shuffle([...new Set(getRandomNames())]);
  if (!sender || !receiver) return;
  const text = renderText(getTextById(pickOne(TEXTS)), { sender, receiver });
  notify('TRIGGER_ROLLSCREEN_MSG', { type: 'text', meta: { text } });
}

/** One name of each row. */
function getRandomNames(): string[] {
  const rows = Object.values(getGeneralConfig('name/c_random_name') ?? {}).map((row) =>
    Object.values(row ?? {}),
  );
  return rows.filter((names) => names.length > 0).map((names) => pickOne(names));
}
