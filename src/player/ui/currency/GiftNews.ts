import { getGeneralConfig } from '#config/getGeneralConfig';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import type { Rows } from '#config/Tables';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { getRandomInt } from '#util/random';
import { renderText } from '#util/text/renderText';

declare module '#config/Tables' {
  interface Tables {
    'week_card/args': {
      /** Between how many minutes the next news of a gift comes. */
      readonly FAKE_MESSAGE_TIME_RANGE_0?: number;
      readonly FAKE_MESSAGE_TIME_RANGE_1?: number;
    };
    /** Made-up names: a row has several. */
    'name/c_random_name': Rows<Readonly<Record<string, string>>>;
  }
}

const TEXTS = [200471, 101199];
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
    const text = makeUp();
    if (!this.first_delay && text) notify('TRIGGER_ROLLSCREEN_MSG', { type: 'text', meta: { text } });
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

/** Empty when there are no two names to tell of. */
function makeUp(): string {
  const names = getRandomNames();
  const sender = pick(names);
  const receiver = pick(names.filter((name) => name !== sender));
  return sender && receiver ? renderText(getTextById(pick(TEXTS)!), { sender, receiver }) : '';
}

/** One name of each row. */
function getRandomNames(): string[] {
  const rows = Object.values(getGeneralConfig('name/c_random_name') ?? {});
  return rows.flatMap((row) => pick(Object.values(row ?? {})) ?? []);
}

function pick<T>(list: readonly T[]): T | undefined {
  return list[getRandomInt(0, list.length - 1)];
}
