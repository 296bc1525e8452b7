import { DESIGN_WIDTH, Node, stage, startApp } from '#engine';

const MARGIN = 24;

/** Starts the engine and shows one section of the gallery, as large as the screen allows. */
export async function showSection(section: (parent: Node) => void): Promise<void> {
  await startApp({ background: 0xfff6e6 });
  const page = new Node();
  page.childName = 'gallery';
  section(page);
  stage.addChild(page);
  stage.on('resize', page, fit);
  fit.call(page);
}

function fit(this: Node): void {
  const height = this.height + 2 * MARGIN;
  const scale = Math.min(stage.width / DESIGN_WIDTH, stage.height / height);
  this.scale(scale).pos((stage.width - DESIGN_WIDTH * scale) / 2, MARGIN * scale);
}
