import { closeView } from '#scene/view/openView';
import { StarMessageView } from '#social/notices/StarMessageView';

/** Closes the notice of a new star bonus, which covers the middle of the screen whenever the stars jump. */
export function dismissStarNotice(): void {
  closeView(StarMessageView);
}
