/** The record that the client reads first of all: which build this is and where its servers are. */
export interface GameConfig {
  clientVer: string;
  /** Game servers by environment: inner, testing, production. */
  addr_list: string[];
  /** CDN roots by environment. */
  cdn_list: string[];
  /** Game servers of single app channels, by environment. */
  app_channel_addr_list: Record<string, string[]>;
  isPCDebug: boolean;
  /** Pushes come on a stream that the client registers after its login. */
  isRegStream: boolean;
  /** The name of a language, or "auto": the channel knows. */
  default_language: string;
  /** The CDN has a folder for each language. */
  enable_cdn: boolean;
  app_channel: string;
  app_id: string;
  auto_check_debug: boolean;
  /** Compressed textures may be used where the device draws them. */
  use_tex_compress: boolean;
  /** "0" hides the engine's statistics from testers; the device may have stored a choice of its own under this name. */
  debug_show_enable: string;
}

/** The client's own values, which start-up overwrites once; read-only for everyone else. */
export const gameConfig: GameConfig = {
  clientVer: '1.0.0',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  app_channel_addr_list: {},
  isPCDebug: false,
  isRegStream: true,
  default_language: 'auto',
  enable_cdn: false,
  app_channel: '',
  app_id: '',
  auto_check_debug: false,
  use_tex_compress: false,
  debug_show_enable: '1',
};
