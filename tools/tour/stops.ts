/**
 * What a `*.tour.ts` file exports as its default: by name, functions that bring something on show. Each runs in
 * a fresh page and may take its time; its picture is taken once it has ended.
 */
export type TourStops = Record<string, () => void | Promise<void>>;

export interface TourStop {
  /** The file that declares it. */
  file: string;
  name: string;
}

/** How the tour's runner steers the page. */
export interface TourPage {
  stops(): Promise<TourStop[]>;
  show(file: string, name: string): Promise<void>;
}
