import { Node } from './display/Node';

/** The size that pages are drawn for. */
export const DESIGN_WIDTH = 720;
export const DESIGN_HEIGHT = 1280;

/** The root of the display tree, and the bus for events that concern everyone. */
export const stage = new Node();
stage.nodeName = 'stage';
stage.size(DESIGN_WIDTH, DESIGN_HEIGHT);
