const GROUP = /.{1,3}/g;

/** Writes a code in groups of three characters. */
export const textFormat = (text: string): string => textDeformat(text).match(GROUP)?.join(' ') ?? '';

export const textDeformat = (text: string): string => text.replaceAll(' ', '');
