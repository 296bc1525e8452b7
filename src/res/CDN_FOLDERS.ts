/** The folders on a configured CDN, deliberately hard to guess. */
export const CDN_FOLDERS = { game: 'cdn_res_k7w2mq9xv4tzj5hb3nrd', share: 'wx_share_p3yd8cz6ukf2gae9swh4mq' };
