import { clock, Node, registerKind, type Touch } from '#engine';
import { getMediator } from '#scene/VexaMediator';
import { getCompParentView } from '#util/display/pages';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.AutoCloseComp': AutoCloseComp;
  }
}

/** Taps are ignored this long after opening: they were probably meant for the previous page. */
const GRACE_MS = 1000;

type Members = Record<string, unknown>;

/** Closes its page when the mask around it is tapped. */
export class AutoCloseComp extends Node {
  /** Names of page members or of child nodes. */
  closeTriggerName = 'blackBg';
  clickAreaName = 'clickArea';
  /** The method that closes the page: the mediator's if it has one, otherwise the page's. */
  closeHandlerName = 'closeView';

  constructor() {
    super();
    this.on('SET_COMP_VALUE_FINISHED', this, () => clock.once(GRACE_MS, this, this.bindTrigger));
  }

  private bindTrigger(): void {
    const page = getCompParentView(this) as Node & { mediatorName?: string };
    partOf(page, this.clickAreaName)?.on('click', this, (touch) => touch.stopPropagation());
    const trigger = partOf(page, this.closeTriggerName);
    const mediator = page.mediatorName ? getMediator(page.mediatorName) : null;
    const closer = [mediator, page].find((one) => this.handlerOf(one));
    if (!trigger || !closer) return;
    trigger.onClick(this, (touch) => this.handlerOf(closer)?.call(closer, touch), { throttle: 500 });
  }

  private handlerOf(closer: object | null): ((touch: Touch) => void) | undefined {
    const handler = (closer as Members | null)?.[this.closeHandlerName];
    return typeof handler === 'function' ? (handler as (touch: Touch) => void) : undefined;
  }
}

function partOf(page: Node, name: string): Node | null {
  const member = (page as unknown as Members)[name];
  return member instanceof Node ? member : page.getChildByName(name);
}

registerKind('uibehavior.AutoCloseComp', AutoCloseComp);
