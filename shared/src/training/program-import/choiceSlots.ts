/*
 * Settles which choice among exercises an entry belongs to, and derives the exercise lists that
 * such choices need. `settleChoices` takes at most one donor per reading from `findDonor`, lets
 * `pickChoiceMetadataBundle` choose among them, and writes the winner into the merged program in
 * place. `collectSourceDefinedChoiceLists` only reads the choice fields of the program it is
 * given, so it sees settled choices only when it runs afterwards.
 */
import { groupBy } from '../../utils/groupBy.ts';
import type {
  CanonicalProgram,
  ChoiceOption,
  ImportedEntry,
  ProgramImportCandidate,
} from './CanonicalProgram.ts';
import { findDay } from './places.ts';

/** What an entry says of the choice that it is a slot of. */
export interface ChoiceMetadataBundle {
  choiceGroupId: string | null;
  choiceGroupName: string | null;
  choiceSlotNumber: number | null;
  choiceSlotLabel: string | null;
  choiceOptions: ChoiceOption[] | null;
}

export interface ChoiceDonorMatch {
  bundle: ChoiceMetadataBundle;
  /** 1 stands at the same place, 2 has the same name, 3 the same slot. */
  tier: 1 | 2 | 3;
}

/** What the reader of sources writes for a slot that it couldn't make out. */
export const UNRESOLVED_CHOICE = 'unresolved-choice';

/**
 * For comparisons only: missing text becomes an empty one, and case and spacing stop mattering.
 * What is stored keeps its own spelling.
 */
const plain = (text: string | null | undefined) =>
  (text ?? '').normalize('NFKC').toLowerCase().replaceAll(/\s+/g, ' ').trim();

/**
 * Turns undefined into null, which the completeness score relies on: it tests the slot number
 * against null alone.
 */
const extractBundle = (entry: ImportedEntry): ChoiceMetadataBundle => ({
  choiceGroupId: entry.choiceGroupId ?? null,
  choiceGroupName: entry.choiceGroupName ?? null,
  choiceSlotNumber: entry.choiceSlotNumber ?? null,
  choiceSlotLabel: entry.choiceSlotLabel ?? null,
  choiceOptions: entry.choiceOptions?.map(({ name, code }) => ({ name, code: code ?? null })) ?? null,
});

/**
 * A slot label alone makes no choice, and neither do a slot number of 0, blank texts or an empty
 * list of options.
 */
export const isChoice = ({
  choiceGroupId,
  choiceGroupName,
  choiceSlotNumber,
  choiceOptions,
}: Partial<ChoiceMetadataBundle>) =>
  Boolean(plain(choiceGroupId) || plain(choiceGroupName) || choiceSlotNumber || choiceOptions?.length);

const isUnresolved = ({ choiceGroupId, choiceGroupName }: ChoiceMetadataBundle) =>
  [choiceGroupId, choiceGroupName].some((text) => plain(text) === UNRESOLVED_CHOICE);

/**
 * The marker in either the id or the name disqualifies a bundle, however many options it has.
 */
const isUsable = ({ bundle }: ChoiceDonorMatch) => isChoice(bundle) && !isUnresolved(bundle);

/** The number of options counts most, then how many of them are known exercises. */
export const getChoiceBundleCompleteness = (bundle: ChoiceMetadataBundle): number =>
  (bundle.choiceOptions ?? []).reduce((sum, { code }) => sum + 100 + (code?.trim() ? 10 : 0), 0) +
  (bundle.choiceGroupId?.trim() ? 8 : 0) +
  (bundle.choiceSlotNumber === null ? 0 : 6) +
  (bundle.choiceGroupName?.trim() ? 4 : 0) +
  (bundle.choiceSlotLabel?.trim() ? 2 : 0);

export function compareChoiceDonorMatch(
  first: ChoiceDonorMatch | null,
  second: ChoiceDonorMatch,
): ChoiceDonorMatch {
  if (!first) return second;
  // Being usable comes before being full: a resolved bundle with one option beats an unresolved
  // one with five.
  if (isUsable(first) !== isUsable(second)) return isUsable(first) ? first : second;
  // Three options without codes score 300 and beat two with codes, which reach 220 and at most 240
  // with all other fields filled. Only equal scores let the closer tier decide, and on a full tie
  // the first one stays.
  const more = getChoiceBundleCompleteness(second.bundle) - getChoiceBundleCompleteness(first.bundle);
  if (more !== 0) return more > 0 ? second : first;
  return second.tier < first.tier ? second : first;
}

const best = (matches: readonly ChoiceDonorMatch[]) =>
  matches.reduce<ChoiceDonorMatch | null>((found, one) => compareChoiceDonorMatch(found, one), null);

/**
 * Option names are sorted and freed of duplicates, and codes are left out. Readings that list
 * "Squat, Lunge" and "lunge, squat" therefore count as agreeing, even if only one of them knows
 * the codes.
 */
const bundleKey = ({ choiceOptions, ...bundle }: ChoiceMetadataBundle) =>
  JSON.stringify([
    plain(bundle.choiceGroupId),
    plain(bundle.choiceGroupName),
    bundle.choiceSlotNumber,
    plain(bundle.choiceSlotLabel),
    [...new Set((choiceOptions ?? []).map(({ name }) => plain(name)).filter(Boolean))].sort(),
  ]);

/** What more than half of all readings say, else the fullest that one of them does. */
export function pickChoiceMetadataBundle(
  donors: readonly ChoiceDonorMatch[],
  candidateCount: number,
): ChoiceMetadataBundle | null {
  const hasUsable = donors.some(isUsable);
  const groups = groupBy(
    donors.filter(({ bundle }) => isChoice(bundle)),
    ({ bundle }) => bundleKey(bundle),
  );
  // Measured against all readings, not just those with a donor: if two of three donors agree among
  // five readings, 2 is not above 2.5 and there is no majority. An unresolved group can win only
  // when no donor is usable.
  const majority = [...groups.values()]
    .filter((group) => group.length > candidateCount / 2 && (!hasUsable || group.some(isUsable)))
    .reduce<ChoiceDonorMatch[]>((largest, group) => (group.length > largest.length ? group : largest), []);
  const usable = hasUsable ? donors.filter(isUsable) : donors.filter(({ bundle }) => isChoice(bundle));
  // Members of the majority may still differ in their codes, so the fullest of them is taken. An
  // empty majority gives null and falls through to all that are left.
  return (best(majority) ?? best(usable))?.bundle ?? null;
}

function findDonor(
  entry: ImportedEntry,
  place: { week: number; day: number },
  program: CanonicalProgram,
): ChoiceDonorMatch | null {
  const entries = (findDay(program, place)?.workoutData ?? []).filter(isChoice);
  const hasSameName = (other: ImportedEntry) => plain(other.exerciseName) === plain(entry.exerciseName);
  const name = plain(entry.exerciseName);
  // The tiers are tried in turn, and a later one only when the earlier finds nothing. Within a
  // tier the fullest match wins. An entry without a name matches by its position alone and skips
  // the second tier, where it would fit every other unnamed entry.
  const matches = (tier: ChoiceDonorMatch['tier'], fits: (other: ImportedEntry) => boolean) =>
    best(entries.filter(fits).map((other) => ({ bundle: extractBundle(other), tier })));
  return (
    matches(1, (other) => other.exerciseOrder === entry.exerciseOrder && (!name || hasSameName(other))) ??
    (name ? matches(2, hasSameName) : null) ??
    (entry.choiceSlotNumber ? matches(3, (other) => other.choiceSlotNumber === entry.choiceSlotNumber) : null)
  );
}

/** Asks all readings what they say of each choice, since one alone often leaves options out. */
export function settleChoices(merged: CanonicalProgram, candidates: readonly ProgramImportCandidate[]): void {
  for (const { weekNumber, workoutProgramDays } of merged.programWeeks) {
    for (const { dayNumber, workoutData } of workoutProgramDays ?? []) {
      for (const entry of workoutData ?? []) {
        const place = { week: weekNumber ?? 0, day: dayNumber ?? 0 };
        const donors = candidates.flatMap(
          ({ canonicalProgram }) => findDonor(entry, place, canonicalProgram) ?? [],
        );
        // Lets an entry become a choice although the merged program doesn't show it as one: two
        // donors among three readings are enough, two among four are not.
        const isMostlyChoice = donors.length > candidates.length / 2;
        const bundle =
          isChoice(entry) || isMostlyChoice ? pickChoiceMetadataBundle(donors, candidates.length) : null;
        // All five fields are replaced together, nulls included, so that group, slot and options
        // come from the same reading. Without a bundle the entry stays as it is.
        if (bundle) Object.assign(entry, structuredClone(bundle));
      }
    }
  }
}

export interface ChoiceListOption {
  exerciseCode: string;
  exerciseName: string;
}

/** A list of exercises that is to be made for a slot. */
export interface SourceDefinedChoiceList {
  key: string;
  listName: string;
  description: string;
  options: ChoiceListOption[];
}

const MOST_DESCRIPTION = 500;

/** The same slot of a group shares one list in all weeks. */
export function buildChoiceListRegistryKey({
  weekNumber,
  dayNumber,
  exercise,
}: {
  weekNumber?: number | null;
  dayNumber?: number | null;
  exercise: ImportedEntry;
}): string {
  const groupId = exercise.choiceGroupId?.trim();
  // Takes both an id and a slot number other than 0. Otherwise the key is built from week, day and
  // order, which gives each place a list of its own.
  if (groupId && exercise.choiceSlotNumber) return `choice:${groupId}:slot:${exercise.choiceSlotNumber}`;
  const of = (number: number | null | undefined) => number ?? 'unknown';
  return `inline-choice:week:${of(weekNumber)}:day:${of(dayNumber)}:order:${of(exercise.exerciseOrder)}`;
}

/**
 * Blank parts drop out: "Legs" and "Slot A" give "Legs - Slot A", and a group without a label
 * gives "Legs" alone.
 */
function nameOf({ choiceGroupName, choiceSlotLabel, exerciseName }: ImportedEntry): string {
  const parts = [choiceGroupName, choiceSlotLabel].map((text) => text?.trim()).filter(Boolean);
  return parts.join(' - ') || exerciseName?.trim() || 'Exercise Choices';
}

function describe(entry: ImportedEntry): string {
  const text = entry.exerciseNotes?.trim() || `Imported exercise choices for ${nameOf(entry)}.`;
  // The three dots count towards the limit: at most 497 characters of text are kept, which makes
  // 500 with them.
  return text.length > MOST_DESCRIPTION ? `${text.slice(0, MOST_DESCRIPTION - 3).trimEnd()}...` : text;
}

/** The lists that a program's choices need, in the order in which they come. */
export function collectSourceDefinedChoiceLists(
  program: CanonicalProgram,
): Map<string, SourceDefinedChoiceList> {
  const lists = new Map<string, SourceDefinedChoiceList>();
  for (const { weekNumber = null, workoutProgramDays } of program.programWeeks) {
    for (const { dayNumber = null, workoutData } of workoutProgramDays ?? []) {
      for (const exercise of workoutData ?? []) {
        const key = buildChoiceListRegistryKey({ weekNumber, dayNumber, exercise });
        const options = new Map<string, ChoiceListOption>();
        for (const { name, code } of exercise.choiceOptions ?? []) {
          const exerciseCode = code?.trim() ?? '';
          // An option needs both a code and a name. Codes that differ only in case are one option,
          // and the first spelling is kept.
          const isNew = exerciseCode && name.trim() && !options.has(exerciseCode.toUpperCase());
          if (isNew) options.set(exerciseCode.toUpperCase(), { exerciseCode, exerciseName: name.trim() });
        }
        // The first entry with at least one such option defines the list for its key. One without
        // any doesn't claim the key, so the same slot in a later week can still supply it.
        if (options.size === 0 || lists.has(key)) continue;
        lists.set(key, {
          key,
          listName: nameOf(exercise),
          description: describe(exercise),
          options: [...options.values()],
        });
      }
    }
  }
  return lists;
}
