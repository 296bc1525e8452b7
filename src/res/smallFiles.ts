import { keepSmallFiles, loadOne } from '#engine';
import { ResManager } from './ResManager';

/** Fetches the small texts of all scenes at once. Nobody waits for them: one that isn't there yet is fetched by itself. */
export function loadSmallFiles(): void {
  loadOne(ResManager.getResDir('smallFiles.json'), ResManager, keep, { cache: false });
}

function keep(files: unknown): void {
  if (files) keepSmallFiles(files as Record<string, string>);
}
