import type { PicturePath } from '#content/art/paths';

type PathIn<Folder extends string, Path> = Path extends `${Folder}/${infer Rest}` ? Rest : never;

/** An image for a share. Only the hosts load it, so a missing one would go unnoticed. */
export type ShareImage = PathIn<'game', PicturePath>;
