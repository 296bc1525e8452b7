/*
 * Connects a notification to the rule panel: the command lists the name it answers to, and its
 * handler opens the view and passes on the description.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { openView } from '#scene/view/openView';
import { type RuleDescription, RuleDescView } from './RuleDescView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a feature's rules, at the z-order given by the calling page. */
    SHOW_COMMON_RULE_DESC_VIEW: { description: RuleDescription; zOrder?: number };
  }
}

/** Opens the rule panel. */
export class RuleCommand extends FeatureCommand implements Handles<'SHOW_COMMON_RULE_DESC_VIEW'> {
  static override readonly commands = ['SHOW_COMMON_RULE_DESC_VIEW'] as const;

  _do_show_common_rule_desc_view({
    description,
    zOrder = UI_ZORDER_POPUP,
  }: Notifications['SHOW_COMMON_RULE_DESC_VIEW']): void {
    // The text is filled in by the `opened` callback, which also runs for a view that was opened
    // before, so each notification replaces the content.
    openView(RuleDescView, { layer: zOrder, opened: (view) => view.preparedata(description) });
  }
}
