/** The record that the client reads first of all. Addresses are relative to where the game is served. */
export const gameConfig = {
  clientVer: '1.0.0',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  default_language: 'auto',
  enable_cdn: false,
  use_tex_compress: false,
};
