// A lint rule for forms that keep what is typed. See "What was typed is there" in mobile/components/README.md.

/** The little of a syntax tree that the rule looks at. */
interface Node {
  type: string;
  parent: Node | null;
  [part: string]: unknown;
}
type Report = { report: (problem: { node: Node; message: string }) => void };

const message =
  'Give it the `draftId` of `useDraft`: else the same thing is there twice, if its answer got lost and the form was closed.';

const GUARDS = ['useSubmitGuard', 'useGymWrite'];

function functionAround(node: Node): Node | null {
  let outer = node.parent;
  while (outer && !outer.type.includes('Function')) outer = outer.parent;
  return outer;
}

const sendsDraft = {
  create(context: Report) {
    const forms = new Set<Node | null>();
    const guards: Node[] = [];
    /** Functions in which something is sent `once`. */
    const sending = new Set<Node | null>();
    return {
      CallExpression(node: Node) {
        const name = (node['callee'] as Node)['name'];
        if (name === 'useDraft') forms.add(functionAround(node));
        if (GUARDS.includes(String(name)) && (node['arguments'] as Node[]).length === 0) guards.push(node);
      },
      ArrowFunctionExpression(node: Node) {
        if ((node['params'] as Node[])[0]?.['name'] !== 'once') return;
        for (let outer = functionAround(node); outer; outer = functionAround(outer)) sending.add(outer);
      },
      'Program:exit'() {
        for (const node of guards) {
          const around = functionAround(node);
          if (forms.has(around) && sending.has(around)) context.report({ node, message });
        }
      },
    };
  },
};

// oxlint-disable-next-line import/no-default-export -- the linter asks for one
export default { meta: { name: 'drafts' }, rules: { 'sends-draft': sendsDraft } };
