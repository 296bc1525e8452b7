import { notify } from '#core/GameFacade';
import { Box, Button, Image, Node, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.GuideSprite': GuideSprite;
    'uibehavior.GuideImage': GuideImage;
    'uibehavior.GuideButton': GuideButton;
    'uibehavior.GuideBox': GuideBox;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A node that the tutorial can point to has come, or is about to go. */
    REGISTER_UI_NODE: GuideNode;
    UNREGISTER_UI_NODE: GuideNode;
  }
}

/** A node that the tutorial finds by a name. */
export interface GuideNode extends Node {
  nodeName: string;
}

/** What the kinds of guide nodes share. */
export class GuideNodeMixin {
  /** Has the tutorial know a node once it stands in its page. */
  static init(node: GuideNode): void {
    node.on('SET_COMP_VALUE_FINISHED', node, () => GuideNodeMixin.registerGuideNode(node));
  }

  static registerGuideNode(node: GuideNode): void {
    notify('REGISTER_UI_NODE', node);
  }

  /** Called before the node goes. */
  static unregisterGuideNode(node: GuideNode): void {
    if (!node.destroyed) notify('UNREGISTER_UI_NODE', node);
  }
}

export class GuideSprite extends Node implements GuideNode {
  nodeName = '';

  constructor() {
    super();
    GuideNodeMixin.init(this);
  }

  override destroy(): void {
    GuideNodeMixin.unregisterGuideNode(this);
    super.destroy();
  }
}

export class GuideImage extends Image implements GuideNode {
  nodeName = '';

  constructor() {
    super();
    GuideNodeMixin.init(this);
  }

  override destroy(): void {
    GuideNodeMixin.unregisterGuideNode(this);
    super.destroy();
  }
}

export class GuideButton extends Button implements GuideNode {
  nodeName = '';

  constructor() {
    super();
    GuideNodeMixin.init(this);
  }

  override destroy(): void {
    GuideNodeMixin.unregisterGuideNode(this);
    super.destroy();
  }
}

export class GuideBox extends Box implements GuideNode {
  nodeName = '';

  constructor() {
    super();
    GuideNodeMixin.init(this);
  }

  override destroy(): void {
    GuideNodeMixin.unregisterGuideNode(this);
    super.destroy();
  }
}

registerKind('uibehavior.GuideSprite', GuideSprite);
registerKind('uibehavior.GuideImage', GuideImage);
registerKind('uibehavior.GuideButton', GuideButton);
registerKind('uibehavior.GuideBox', GuideBox);
