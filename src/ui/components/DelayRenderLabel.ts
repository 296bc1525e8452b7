import { Label, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.DelayRenderLabel': DelayRenderLabel;
  }
}

/** A label that renders immediately instead of being queued, unless its layout enables the delay. */
export class DelayRenderLabel extends Label {
  constructor() {
    super();
    this.delayRender = false;
  }

  get isDelayRender(): boolean {
    return this.delayRender;
  }
  set isDelayRender(value: boolean) {
    this.delayRender = value;
  }
}

registerKind('uibehavior.DelayRenderLabel', DelayRenderLabel);
