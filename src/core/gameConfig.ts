/** The build's configuration, read first at start-up: its version and server addresses. */
export interface GameConfig {
  clientVer: string;
  /** Game servers by environment: inner, testing, production. */
  addr_list: string[];
  /** CDN roots by environment. */
  cdn_list: string[];
  /** Game servers of single app channels, by environment. */
  app_channel_addr_list: Record<string, string[]>;
  isPCDebug: boolean;
  /** Debug builds only: the test login's credentials. If empty, they are requested from the local game server. */
  test_session_code: string;
  test_signature: string;
  /** Pushes come on a stream that the client registers after its login. */
  isRegStream: boolean;
  /** A language name, or "auto" to use the channel's language. */
  default_language: string;
  /** The CDN has a folder for each language. */
  enable_cdn: boolean;
  app_channel: string;
  app_id: string;
  auto_check_debug: boolean;
  /** Use compressed textures if the device supports them. */
  use_tex_compress: boolean;
  /** "0" hides the engine's statistics from testers. A stored value with the same key overrides it. */
  debug_show_enable: string;
  /** The URLs of the analytics and the performance service. */
  report_urls: { telvo: string; pellum: string };
  /** The invitation service, where five friends form a party. Empty turns parties off. */
  team_url: string;
  /** Sends the full text of private messages to the analytics service. */
  report_private_chats: boolean;
  /** The suffix of legacy guest account names in reports. */
  account_domain: string;
  channel_settings: ChannelSettings;
}

/** The values of the game's account on its host. A release build gets them from `--settings`. */
export interface ChannelSettings {
  /** The origin of the game's web services, such as the order service. Empty means the page's own. */
  web_host: string;
  package_name: string;
  /** The iOS app's ten-digit id in the store. */
  store_id: string;
  /** The host's ids for the game's payments, and for its billing in the publisher's SDK. */
  pay_id: string;
  billing_game_id: string;
  /** The rewarded video's ad unit, and those of single positions by their `AD_POS` name. */
  ad_unit: string;
  ad_units: Record<string, string>;
  ad_app_id: string;
  banner_unit: string;
  share_template: string;
  share_link: string;
  /** Properties for the publisher's SDK. Everybody who has the game can read them. */
  sdk_properties: Record<string, string>;
}

/** The defaults. Start-up overwrites them once; treat them as read-only everywhere else. */
export const gameConfig: GameConfig = {
  clientVer: '1.0.0',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  app_channel_addr_list: {},
  isPCDebug: false,
  test_session_code: '',
  test_signature: '',
  isRegStream: true,
  default_language: 'auto',
  enable_cdn: false,
  app_channel: '',
  app_id: '',
  auto_check_debug: false,
  use_tex_compress: false,
  debug_show_enable: '1',
  report_urls: { telvo: '/report/analytics', pellum: '/report/performance' },
  team_url: '',
  report_private_chats: false,
  account_domain: '',
  channel_settings: {
    web_host: '',
    package_name: '',
    store_id: '',
    pay_id: '',
    billing_game_id: '',
    ad_unit: '',
    ad_units: {},
    ad_app_id: '',
    banner_unit: '',
    share_template: '',
    share_link: '',
    sdk_properties: { JF_LOG_KEY: '' },
  },
};
