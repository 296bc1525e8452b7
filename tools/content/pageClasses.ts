import type { Layout, LayoutNode } from '#engine';
import { type BundleName, GROUP_BUNDLES } from '#res/AssetsBundle';
import type { Page } from './pages';
import type { Report } from './sources';

/** A scene loads these itself, so its pages needn't. */
const SCENE_BUNDLES: ReadonlySet<BundleName> = new Set(Object.values(GROUP_BUNDLES).flat());

const ENGINE_NAMES = ['type Components', 'type Layout', 'type ListOf', 'type Named', 'type Timeline'];

/** Writes the class of every page, with a typed member for each node and timeline that its layout names. */
export function pageClasses(pages: Page[], report: Report): string {
  // One block per namespace, since each block adds a wrapper to the first script.
  const classes = [...new Set(pages.map(namespaceOf))].map((space) => {
    const members = pages
      .filter((page) => namespaceOf(page) === space)
      .map((page) => pageClass(page, report));
    return `export namespace ${space} {\n${members.join('\n\n')}\n}`;
  });
  const used = ENGINE_NAMES.filter((name) =>
    classes.some((text) => text.includes(name.replace('type ', ''))),
  );
  const imports = classes.length
    ? [
        "import type { BundleName } from '#res/AssetsBundle';",
        "import { BaseUIView } from '#scene/view/BaseUIView';",
        "import '#ui/components';",
      ]
    : [];
  if (used.length) imports.push(`import { ${used.join(', ')} } from '#engine';`);
  const table = pages.map(({ path }) => `  '${path}': ${className(path)},`);
  return `// Written by the content build from all *.page.ts files; not to be edited.
${imports.join('\n')}

${classes.join('\n\n')}

/** Every page by its path. */
export const pageClasses = {
${table.join('\n')}
} as const;

export type PagePath = keyof typeof pageClasses;
`;
}

/** "game/home/Control" is `game.home.ControlUI`; "ui.game/LogPanelUI" is `game.LogPanelUI`. */
function className(path: string): string {
  return path.startsWith('ui.') ? path.slice(3).replaceAll('/', '.') : `${path.replaceAll('/', '.')}UI`;
}

function namespaceOf({ path }: Page): string {
  return className(path).replace(/\.\w+$/, '');
}

function pageClass({ path, file, layout, inline, bundles }: Page, report: Report): string {
  const name = className(path).split('.').at(-1);
  const lines = [`static readonly uiPage: string = '${path}';`];
  const [bundle, another] = bundles;
  if (bundle && !another && !SCENE_BUNDLES.has(bundle))
    lines.push(`static readonly BUNDLE_NAME: BundleName = '${bundle}';`);
  // Inlined as JSON, so that the code that composes the layout stays out of the client.
  if (inline) lines.push(`static readonly uiView: Layout = ${JSON.stringify(layout)};`);
  const members = membersOf(layout);
  for (const [index, [member, type]] of members.entries()) {
    if (members.findIndex(([other]) => other === member) === index) lines.push(`declare ${member}: ${type};`);
    else report(`${file}: two members are called ${member}`);
  }
  const body = lines.map((line) => `    ${line}\n`).join('');
  return `  export class ${name} extends BaseUIView {\n${body}  }`;
}

function membersOf(layout: Layout): [name: string, type: string][] {
  const nodes = layout.child?.flatMap(namedNodes) ?? [];
  return [...nodes, ...(layout.animations ?? []).map(({ name }): [string, string] => [name, 'Timeline'])];
}

function namedNodes(node: LayoutNode): [name: string, type: string][] {
  const own: [string, string][] = node.props?.var ? [[node.props.var, typeOf(node)]] : [];
  return [...own, ...(node.child?.flatMap(namedNodes) ?? [])];
}

/** A node's TypeScript type, including its named children and, for a list, its rows. */
function typeOf({ type, child = [] }: LayoutNode): string {
  const kind = `Components['${type}']`;
  if (type === 'List') return child[0] ? `ListOf<${typeOf(child[0])}>` : kind;
  const names = new Set(child.flatMap(({ props }) => props?.name ?? []));
  if (names.size === 0) return kind;
  // Of two children with the same name, the first is found.
  const parts = [...names].map(
    (name) => `'${name}': ${typeOf(child.find(({ props }) => props?.name === name)!)}`,
  );
  return `Named<${kind}, { ${parts.join('; ')} }>`;
}
