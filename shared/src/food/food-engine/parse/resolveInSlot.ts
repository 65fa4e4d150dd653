import type { FoodCandidate } from '../Lexicon.ts';
import type { Ontology } from '../Ontology.ts';
import { memoryKey } from '../session.ts';
import type { DescribeMemory, Origin, SlotDef } from '../types.ts';

export interface ResolvedFood {
  food: string;
  origin: Origin;
  /** The class that was named. */
  said?: string;
}

/** The food that words mean; in a dish's slot only what fits there. A class stands for one of its members. */
export function resolveInSlot(
  ontology: Ontology,
  candidates: readonly FoodCandidate[],
  slot: SlotDef | undefined,
  memory: DescribeMemory,
  family?: string,
): ResolvedFood | undefined {
  for (const { id } of candidates) {
    const node = ontology.get(id);
    if (!node || node.kind === 'brand') continue;
    if (node.kind === 'class') {
      const member = resolveClass(ontology, id, slot, memory, family);
      if (member) return { ...member, said: id };
    } else if (!slot || ontology.fits(slot, id)) {
      const others = candidates.filter((other) => ontology.get(other.id)?.kind !== 'class');
      return { food: id, origin: slot && others.length > 1 ? 'inferred' : 'stated' };
    }
  }
  return undefined;
}

function resolveClass(
  ontology: Ontology,
  id: string,
  slot: SlotDef | undefined,
  memory: DescribeMemory,
  family: string | undefined,
): ResolvedFood | undefined {
  const members = ontology.members(id).filter((member) => !slot || ontology.fits(slot, member));
  if (slot && members.length === 0 && !ontology.fits(slot, id)) return undefined;

  const inSlot = slot && family ? (memory.slotPrefs[memoryKey(family, slot.id)] ?? []) : [];
  const remembered = [...inSlot, memory.classPrefs[id]].find((food) => food && members.includes(food));
  if (remembered) return { food: remembered, origin: 'remembered' };

  for (const preferred of slot?.prefer ?? []) {
    const member = members.find((food) => ontology.isA(food, preferred));
    if (member) return { food: member, origin: 'inferred' };
  }
  const usual = slot && ontology.defaultFills(slot).find(({ food }) => members.includes(food))?.food;
  const classDefault = ontology.classDefault(id);
  const fits = classDefault && (!slot || members.includes(classDefault) || ontology.fits(slot, classDefault));
  const food = usual ?? (fits ? classDefault : undefined) ?? members[0];
  return food === undefined ? undefined : { food, origin: 'assumed' };
}
