import type { FoodNode, SlotDef, SlotFood } from './types.ts';

interface Reference {
  from: string;
  via: string;
}

/** Every food that the engine knows, and how they hang together. */
export class Ontology {
  readonly nodes: Map<string, FoodNode>;
  readonly revision: number;
  /** How many foods it has learned. What was worked out before the last one may differ now. */
  learned = 0;
  private readonly above = new Map<string, ReadonlySet<string>>();
  private readonly merged = new Map<string, readonly SlotDef[]>();
  private below: ReadonlyMap<string, string[]> | undefined;
  private readonly lineage = new Map<string, readonly FoodNode[]>();
  private offers = new WeakMap<SlotDef, string[]>();

  constructor(nodes: readonly FoodNode[], revision = 0) {
    this.nodes = new Map(nodes.map((node) => [node.id, node]));
    this.revision = revision;
  }

  get(id: string | undefined): FoodNode | undefined {
    return id === undefined ? undefined : this.nodes.get(id);
  }

  /** The id itself and everything above it. */
  ancestors(id: string): ReadonlySet<string> {
    const known = this.above.get(id);
    if (known) return known;
    const found = new Set<string>();
    const open = [id];
    for (let next = open.pop(); next !== undefined; next = open.pop()) {
      if (found.has(next)) continue;
      found.add(next);
      open.push(...parentsOf(this.nodes.get(next)));
    }
    this.above.set(id, found);
    return found;
  }

  /** Every food is a kind of itself. */
  isA(id: string, kind: string): boolean {
    return this.ancestors(id).has(kind);
  }

  /** The foods, dishes and products below it, the most popular first. */
  members(id: string): readonly string[] {
    this.below ??= this.readMembers();
    return this.below.get(id) ?? [];
  }

  private readMembers() {
    const below = new Map<string, string[]>();
    for (const { id, kind } of this.nodes.values()) {
      if (kind === 'class' || kind === 'brand') continue;
      for (const ancestor of this.ancestors(id)) {
        if (ancestor === id) continue;
        const members = below.get(ancestor);
        if (members) members.push(id);
        else below.set(ancestor, [id]);
      }
    }
    const aliases = (id: string) => this.nodes.get(id)?.aliases?.length ?? 0;
    for (const members of below.values()) {
      // Not by the device's language: all devices pick the same food.
      members.sort(
        (a, b) => this.rankOf(b) - this.rankOf(a) || aliases(b) - aliases(a) || (a < b ? -1 : a > b ? 1 : 0),
      );
    }
    return below;
  }

  /** The dish that all variants go back to. */
  family(id: string): string {
    const seen = new Set([id]);
    let root = id;
    for (;;) {
      const parent = this.nodes.get(root)?.extends;
      if (parent === undefined || seen.has(parent) || !this.nodes.has(parent)) return root;
      seen.add(parent);
      root = parent;
    }
  }

  /** The parts of a dish, with what it inherits from the dish it is a variant of. */
  slots(id: string): readonly SlotDef[] {
    return this.merged.get(id) ?? this.mergeSlots(id, new Set());
  }

  private mergeSlots(id: string, climbed: Set<string>): readonly SlotDef[] {
    climbed.add(id);
    const node = this.nodes.get(id);
    const parent = node?.extends;
    const inherited = parent !== undefined && !climbed.has(parent) ? this.mergeSlots(parent, climbed) : [];
    const slots = new Map(inherited.map((slot) => [slot.id, { ...slot }]));
    for (const own of node?.slots ?? []) slots.set(own.id, { ...slots.get(own.id), ...own });
    for (const [slotId, fills] of Object.entries(node?.presets ?? {})) {
      const slot = slots.get(slotId);
      if (!slot) continue;
      const before = slot.defaults ?? [];
      slot.defaults = fills.map((fill, index) => withBorrowedAmount(fill, before, fills.length, index));
      if (fills.length > 0 && slot.include === 'optional') slot.include = 'default';
    }
    const merged = [...slots.values()];
    this.merged.set(id, merged);
    return merged;
  }

  slot(id: string, slotId: string): SlotDef | undefined {
    return this.slots(id).find((slot) => slot.id === slotId);
  }

  isComposite(id: string): boolean {
    return this.slots(id).length > 0;
  }

  fits(slot: SlotDef, food: string): boolean {
    return slot.accepts.some((accepted) => this.isA(food, accepted));
  }

  /** The food taken when only the class is named. */
  classDefault(id: string): string | undefined {
    const seen = new Set<string>();
    let current: string | undefined = id;
    while (current !== undefined && this.nodes.get(current)?.kind === 'class') {
      if (seen.has(current)) return undefined;
      seen.add(current);
      current = this.nodes.get(current)?.default;
    }
    return current;
  }

  subclasses(id: string): string[] {
    return [...this.nodes.values()]
      .filter((node) => node.kind === 'class' && node.id !== id && this.isA(node.id, id))
      .map((node) => node.id);
  }

  defaultFills(slot: SlotDef): SlotFood[] {
    return (slot.defaults ?? []).flatMap((fill) => {
      const food = this.classDefault(fill.food);
      return food === undefined ? [] : [{ ...fill, food }];
    });
  }

  /** The dish's slots that can take the food, the one made for it first. */
  fittingSlots(dish: string, food: string): SlotDef[] {
    return this.slots(dish)
      .filter((slot) => this.fits(slot, food))
      .map((slot) => ({ slot, score: specificity(this, slot, food) }))
      .sort((a, b) => b.score - a.score)
      .map(({ slot }) => slot);
  }

  /** Foods to offer for a slot, best first. */
  candidates(slot: SlotDef, limit = 24): string[] {
    const offers = this.offers.get(slot) ?? this.findCandidates(slot);
    this.offers.set(slot, offers);
    return offers.slice(0, limit);
  }

  private findCandidates(slot: SlotDef): string[] {
    const kept = new Set<string>();
    const keep = (id: string | undefined) => {
      if (id !== undefined && this.nodes.get(id)?.kind !== 'class' && this.fits(slot, id)) kept.add(id);
    };
    for (const { food } of slot.defaults ?? []) keep(this.classDefault(food));
    for (const id of slot.prefer ?? []) keep(this.classDefault(id));
    for (const id of slot.accepts) {
      keep(this.classDefault(id));
      keep(id);
    }
    for (const id of slot.accepts) this.subclasses(id).forEach((below) => keep(this.classDefault(below)));
    for (const id of slot.accepts) this.members(id).forEach(keep);
    return [...kept];
  }

  /** Its own value, or that of the nearest node above that has one. */
  inherited<Field extends keyof FoodNode>(id: string, field: Field): FoodNode[Field] | undefined {
    for (const node of this.lineageOf(id)) {
      const value = node[field];
      if (value !== undefined) return value;
    }
    return undefined;
  }

  /** It and everything above it, the nearest first. */
  private lineageOf(id: string): readonly FoodNode[] {
    const known = this.lineage.get(id);
    if (known) return known;
    const ids = new Set([id]);
    // What is added while the set is walked comes up later.
    for (const at of ids) parentsOf(this.nodes.get(at)).forEach((parent) => ids.add(parent));
    const nodes = [...ids].flatMap((at) => this.nodes.get(at) ?? []);
    this.lineage.set(id, nodes);
    return nodes;
  }

  rankOf(id: string): number {
    return this.nodes.get(id)?.rank ?? 0;
  }

  /** Takes in a food that was looked up. */
  addExternal(node: FoodNode): void {
    // Every reading brings the same foods again, and most of what is computed outlives that.
    if (this.nodes.get(node.id) === node) return;
    this.nodes.set(node.id, node);
    this.learned += 1;
    this.above.clear();
    this.merged.clear();
    this.lineage.clear();
    this.below = undefined;
    this.offers = new WeakMap();
  }

  /** Where other foods name it. */
  referencesTo(id: string): Reference[] {
    return [...this.nodes.values()].flatMap((node) =>
      placesOf(node, id).map((via) => ({ from: node.id, via })),
    );
  }
}

/** How closely a slot is made for a food: 100 for the food itself, 50 for its class, less the larger the class above. */
export function specificity(ontology: Ontology, slot: SlotDef, food: string): number {
  const scores = slot.accepts.map((accepted) => {
    if (accepted === food) return 100;
    if (ontology.get(food)?.isA?.includes(accepted)) return 50;
    return ontology.isA(food, accepted) ? 10 - Math.min(9, ontology.members(accepted).length / 50) : 0;
  });
  return Math.max(0, ...scores);
}

const parentsOf = (node: FoodNode | undefined): string[] => [
  ...(node?.isA ?? []),
  ...(node?.extends === undefined ? [] : [node.extends]),
];

/** A preset without an amount takes that of the food it replaces. */
function withBorrowedAmount(
  fill: SlotFood,
  before: readonly SlotFood[],
  count: number,
  index: number,
): SlotFood {
  const canBorrow = before.length === count || before.length === 1;
  const qty = fill.qty ?? (canBorrow ? (before[index] ?? before.at(-1))?.qty : undefined);
  return qty ? { ...fill, qty } : fill;
}

function placesOf(node: FoodNode, id: string): string[] {
  const places: string[] = [];
  if (node.isA?.includes(id)) places.push('isA');
  if (node.default === id) places.push('default');
  if (node.extends === id) places.push('extends');
  if (node.pairsWith?.includes(id)) places.push('pairsWith');
  for (const slot of node.slots ?? []) {
    if (slot.accepts.includes(id)) places.push(`slot:${slot.id}:accepts`);
    if (slot.defaults?.some(({ food }) => food === id)) places.push(`slot:${slot.id}:default`);
  }
  for (const [slotId, fills] of Object.entries(node.presets ?? {})) {
    if (fills.some(({ food }) => food === id)) places.push(`preset:${slotId}`);
  }
  return places;
}
