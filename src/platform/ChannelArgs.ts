import { SDK_ARGS_TYPE, type Tessik } from './Tessik';

const { INT, STRING } = SDK_ARGS_TYPE;

/** Maps channel arguments to the property names of the publisher's SDK. */
const TESSIK_KEY_MAP: Readonly<Record<string, readonly [property: string, type: SDK_ARGS_TYPE]>> = {
  gameid: ['JF_GAMEID', STRING],
  app_channel: ['APP_CHANNEL', STRING],
  login_channel: ['LOGIN_CHANNEL', STRING],
  aid: ['USERINFO_AID', INT],
  platform: ['PLATFORM', STRING],
  pay_channel: ['PAY_CHANNEL', STRING],
  roleid: ['USERINFO_UID', STRING],
  hostid: ['USERINFO_HOSTID', INT],
  sdk_version: ['SDK_VERSION', STRING],
  udid: ['UDID', STRING],
  app_version: ['GAME_VERSION', STRING],
  currency: ['CURRENCY', STRING],
  deviceid: ['DEVICE_ID', STRING],
  username: ['USERINFO_USERNAME', STRING],
  old_accountid: ['ORIGIN_GUEST_UID', STRING],
};

export type ChannelValue = string | number;

/**
 * Identifies the player, build and host. Sent with every order, and mirrored to the publisher's SDK if the host has it.
 */
export class ChannelArgs {
  private readonly values: Record<string, ChannelValue> = {};

  constructor(private readonly tessik: Tessik | null = null) {}

  get(key: string): ChannelValue | undefined {
    return this.values[key];
  }

  set(key: string, value: ChannelValue): void {
    this.values[key] = value;
    const [property, type] = TESSIK_KEY_MAP[key] ?? [];
    if (!this.tessik || property === undefined) return;
    if (type === INT) this.tessik.setPropInt(property, Number(value));
    else this.tessik.setPropStr(property, String(value));
  }

  all(): Record<string, ChannelValue> {
    return { ...this.values };
  }
}
