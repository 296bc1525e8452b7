/** A text in the game's languages. Traditional Chinese is converted from `cn` unless it is given. */
export interface Words {
  cn: string;
  en: string;
  tra?: string;
}

/** The default export of a file in `content/texts/`: one feature's texts, by id. */
export type Texts = Record<number, NamedWords>;

interface NamedWords extends Words {
  /** The constant for the text's id, which the build exports from `#config/TextId`. */
  name?: string;
}

/** A table in source form, where any text may be given per language. */
export type Written<T> = T extends string
  ? T | Words
  : T extends object
    ? { [K in keyof T]: Written<T[K]> }
    : T;
