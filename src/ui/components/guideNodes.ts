import { notify } from '#core/GameFacade';
import { Box, Button, Image, Node, registerKind } from '#engine';
import { GameLogger } from '#log/GameLogger';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.GuideSprite': GuideNode;
    'uibehavior.GuideImage': Image & GuideNode;
    'uibehavior.GuideButton': Button & GuideNode;
    'uibehavior.GuideBox': Box & GuideNode;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A node that the tutorial can point to was added, or is about to be destroyed. */
    REGISTER_UI_NODE: GuideNode;
    UNREGISTER_UI_NODE: GuideNode;
  }
}

/** A node that the tutorial looks up by name. */
export interface GuideNode extends Node {
  nodeName: string;
  /** The radius of the hole in the overlay. With 0, the hole fits the node. */
  radius: number;
  /** An animation to show at the node's top left corner, instead of the finger. */
  aniName: string;
  /** Mirrors the finger, which also happens by itself at the screen's right edge. */
  reverse: boolean;
  darkBackGround: boolean;
}

/**
 * Extends a node class so that instances register with the tutorial once in their page, and unregister when destroyed.
 */
function guided<N extends Node>(Kind: new () => N): new () => N & GuideNode {
  class Guided extends (Kind as new () => Node) implements GuideNode {
    nodeName = '';
    radius = 0;
    aniName = '';
    reverse = false;
    darkBackGround = true;

    constructor() {
      super();
      this.on('SET_COMP_VALUE_FINISHED', this, this.registerGuideNode);
    }

    registerGuideNode(): void {
      GameLogger.Log(`guide node ${this.nodeName}`);
      notify('REGISTER_UI_NODE', this);
    }

    override destroy(): void {
      if (!this.destroyed) notify('UNREGISTER_UI_NODE', this);
      super.destroy();
    }
  }
  return Guided as unknown as new () => N & GuideNode;
}

registerKind('uibehavior.GuideSprite', guided(Node));
registerKind('uibehavior.GuideImage', guided(Image));
registerKind('uibehavior.GuideButton', guided(Button));
registerKind('uibehavior.GuideBox', guided(Box));
