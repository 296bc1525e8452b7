/** Rows by id. */
export type Rows<R> = { readonly [id: string]: R | undefined };

/**
 * Every configuration table by its name, `folder/table`. A feature adds the tables that it reads beside its code:
 *
 *     declare module '#config/Tables' {
 *       interface Tables { 'mail/system_mail': Rows<{ cTitle: string }> }
 *     }
 *
 * A multi-language table stands here once, under its base name.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Tables {}

export type TableName = keyof Tables & string;
