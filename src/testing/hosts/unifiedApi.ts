import type { Tessik, TessikHost, TessikOrder, TessikShare } from '#platform/Tessik';
import type { StandIn } from './StandIn';

class FakeOrder implements TessikOrder {
  static isJFProductFetched = false;
  extInfo = '';

  constructor(readonly goodsId: string) {}

  setExtInfo(text: string): void {
    this.extInfo = text;
  }
  getProductPrice(): number {
    return 6;
  }
}

class FakeShare implements TessikShare {
  readonly fields: { title?: string; params?: object; outcome?: { success(): void; fail(): void } } = {};
  setTitle = (title: string) => Object.assign(this.fields, { title });
  setLinkParams = (params: object) => Object.assign(this.fields, { params });
  setExtJson = (outcome: object) => Object.assign(this.fields, { outcome });
  setType(): void {}
  setText(): void {}
  setImage(): void {}
  setTemplateId(): void {}
  setLink(): void {}
}

/** The globals of the publisher's unified SDK. Some hosts share the player's name only with their consent. */
export function unifiedApi(host: StandIn, needsConsent = false): TessikHost {
  // Without the name here, getProp('CHANNEL_USER_NAME') returns undefined until a setter supplies
  // it.
  const props: Record<string, unknown> = needsConsent ? {} : { CHANNEL_USER_NAME: host.around.account };
  const setProp = (name: string, value: unknown) => void Object.assign(props, { [name]: value });
  const extensions: Record<string, (() => unknown) | undefined> = {
    getShareInfo: () => ({ extJson: host.launch }),
    loadAd: () => {},
    showAd: () => host.show('ad'),
  };
  const sdk: Tessik = {
    tsInit: () => host.run('tsInit', {}, () => {}),
    // The session and UID appear in `props` together, once the host has given its code. If that
    // fails, neither is written.
    tsLogin: () =>
      host.run('tsLogin', {}, async () =>
        Object.assign(props, { SAUTH_JSON: { sessionid: await host.loginCode() }, UID: host.around.account }),
      ),
    getProp: (name) => props[name],
    setProp,
    setPropStr: setProp,
    setPropInt: setProp,
    tsGameLoginSuccess: () => void host.calls.push(['tsGameLoginSuccess', {}]),
    queryProduct: () => void host.calls.push(['queryProduct', {}]),
    tsCheckOrder: (order) =>
      host.run('pay', order, async () => {
        const { goodsId, extInfo } = order as FakeOrder;
        // The id is whatever a setter stored under USERINFO_UID, so that must happen before
        // paying. An empty extInfo is passed as undefined.
        await host.pay({ user_id: props.USERINFO_UID, goodsid: goodsId, ext_info: extInfo || undefined });
        return { orderId: goodsId };
      }),
    tsShare: (share) => {
      const { fields } = share as FakeShare;
      // The arrow function for failure handles the rejection even when the share carries no
      // outcome.
      host
        .run('share', fields, () => host.show('share'))
        .then(fields.outcome?.success, () => fields.outcome?.fail());
    },
    // A methodId without an entry above yields undefined, and the host records no run.
    tsExtendFunc: (request) => {
      const method = extensions[request.methodId];
      return method && host.run(request.methodId, request, method);
    },
    addEventListener: (name, listener) => host.on(name)(listener),
  };
  return { SdkMgr: { getInst: () => sdk }, OrderInfo: FakeOrder, ShareInfo: FakeShare };
}
