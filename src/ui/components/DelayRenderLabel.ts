import { Label, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.DelayRenderLabel': DelayRenderLabel;
  }
}

/** A label that is painted at once, while others wait for their turn, unless its layout lets it wait too. */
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
