/*
 * Declares the arguments and replies of the avatar, title and bubble requests by merging them into
 * Requests, which other files extend too; it adds nothing at run time.
 */
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'avatar/query_avatar_list': { args: NoArgs; reply: { avatar_list: string[] } };
    'title/query_title_list': { args: NoArgs; reply: { title_list: string[] } };
    'title/select_title': { args: { title: string }; reply: { title: string } };
    'bubble/query_bubble_list': { args: NoArgs; reply: { selected_bubble: string; bubble_list: string[] } };
    'bubble/select_bubble': { args: { bubble: string }; reply: { bubble: string } };
  }
}
