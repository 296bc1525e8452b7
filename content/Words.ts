/** A text in the game's languages. Traditional Chinese is converted from `cn` unless it is given. */
export interface Words {
  cn: string;
  en: string;
  tra?: string;
}

/** What a file in `content/texts/` has as its default export: the texts of one feature, by id. */
export type Texts = Record<number, Words>;

/** A table as it is written here: any text in it may be given in the game's languages. */
export type Written<T> = T extends string
  ? T | Words
  : T extends object
    ? { [K in keyof T]: Written<T[K]> }
    : T;
