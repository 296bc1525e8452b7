export const LANGUAGES = ['cn', 'en'] as const;
export type TourLanguage = (typeof LANGUAGES)[number];

/**
 * The default export of a `*.tour.ts` file: functions, by name, that set up something to look at. Each runs in a freshly
 * loaded page, once per language. The screenshot shows the moment at which it returns.
 */
export type TourStops = Record<string, (language: TourLanguage) => unknown>;

export interface TourStop {
  /** The file that declares it. */
  file: string;
  name: string;
}

/** What the runner calls in the page. */
export interface TourPage {
  stops(): Promise<TourStop[]>;
  show(stop: TourStop, language: TourLanguage): Promise<void>;
  /** Draws one frame at the current size of the window. Returns it as a data URL, with the faults visible in it. */
  capture(): Promise<{ png: string; faults: string[] }>;
}
