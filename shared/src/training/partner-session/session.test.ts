/*
 * Plays whole sessions between simulated phones that share one hub and its document. Most tests
 * start with `together`, change the workout on one phone, wait for the traffic to end and then
 * look at the entries or the partner store of another. Edits of the workout have to be waited for,
 * whereas several presence checks follow directly on the call. The tests cover joining, removing,
 * offline work, simultaneous edits, a person's second device and unreadable data.
 */
import { expect, test, vi } from 'vitest';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { moveEntry } from '../workout/arrangeEntries.ts';
import { addSet, changeSet, enterMeasurement, removeSet } from '../workout/sets/editSets.ts';
import { isSharedEntry } from './keptAlone.ts';
import type { PartnerPresenceState } from './presence.ts';
import { participantsOf, structureOf } from './sessionDocument.ts';
import { createHub } from './testing/createHub.ts';
import { settle } from './testing/createNetwork.ts';
import { createPhone, exercise, type Phone, withExercise } from './testing/phones.ts';

/**
 * Mia comes online first with the exercises, and Ben adopts them. The session is silent before a
 * test begins, so what follows comes from the test's own changes.
 */
async function together(
  exercises: WorkoutDataEntry[] = [exercise('SQUAT', 2), exercise('ROW', 2)],
  drawDelayMs?: () => number,
) {
  const hub = createHub(drawDelayMs);
  const mia = createPhone({ hub, name: 'mia', exercises });
  mia.comeOnline();
  const ben = createPhone({ hub, name: 'ben', isAdopting: true });
  ben.comeOnline();
  await hub.fallSilent();
  return { hub, mia, ben };
}

const codesOf = (phone: Phone) => phone.getEntries().map(({ exerciseCode }) => exerciseCode);
/**
 * The other entries are handed back as the same objects, so the edit concerns the first one alone.
 */
const changeFirst = (phone: Phone, change: (entry: WorkoutDataEntry) => WorkoutDataEntry) =>
  phone.change((entries) => entries.map((entry, at) => (at === 0 ? change(entry) : entry)));
const remove = (phone: Phone, code: string) =>
  phone.change((entries) => entries.filter(({ exerciseCode }) => exerciseCode !== code));
/**
 * Logs a weight in the workout itself, unlike `publishTyping`, which shows text that isn't logged
 * yet.
 */
const type = (phone: Phone, setNumber: number, value: number) =>
  changeFirst(phone, (entry) => enterMeasurement(entry, setNumber, 'WEIGHT', value));

test('a guest has the host’s exercises, and sees what is typed there in their own cells', async () => {
  const { mia, ben } = await together();
  expect(codesOf(ben)).toEqual(['SQUAT', 'ROW']);
  mia.rename('Legs');
  mia.session.publishFocus('SQUAT:1:WEIGHT');
  mia.session.publishTyping('225 lb');
  // There is no wait before this: the half-typed text is with Ben as soon as Mia publishes it.
  expect(ben.store.getCellState('SQUAT:1:WEIGHT')).toMatchObject({ partnerId: 'mia', liveText: '225 lb' });
  type(mia, 1, 102);
  changeFirst(mia, (entry) => changeSet(entry, 1, (set) => ({ ...set, setCompleted: true })));
  // The half-typed text would hide the value for good.
  mia.session.publishFocus('SQUAT:1:REPS');
  await settle();
  expect(ben.getTitle()).toBe('Legs');
  expect(ben.store.getCellState('SQUAT:1:WEIGHT')).toMatchObject({ liveText: null, committedValue: 102 });
  // One set is done, with 102 and no reps entered, and it counts as 102.
  expect(ben.store.getSessionVolumes()).toEqual({ mia: 102 });
  type(mia, 1, 0);
  changeFirst(mia, (entry) => enterMeasurement(entry, 1, 'WEIGHT', null));
  await settle();
  // Clearing a value takes the whole cell away on Ben's side, so neither the 102 nor the 0 stays
  // behind.
  expect(ben.store.getCellState('SQUAT:1:WEIGHT')).toBeNull();
});

test('what somebody has logged stays theirs when a partner removes it, and is shared no longer', async () => {
  const { mia, ben } = await together();
  type(ben, 1, 60);
  const before = mia.getEntries();
  remove(mia, 'SQUAT');
  remove(mia, 'ROW');
  await settle();
  // Ben logged something in SQUAT and keeps it. ROW held nothing of his and goes.
  expect(codesOf(ben)).toEqual(['SQUAT']);
  type(ben, 2, 65);
  await settle();
  // More logging in the exercise that Ben kept must not bring it back to Mia.
  expect(codesOf(mia)).toEqual([]);
  mia.change(() => before); // "Undo"
  await settle();
  expect(codesOf(ben)).toEqual(['SQUAT', 'ROW']);
  // Mia's old entries come back, and Ben's kept SQUAT joins up with hers again instead of standing
  // there twice.
  expect(ben.getEntries().every(isSharedEntry)).toBe(true);
});

test('a swapped exercise never takes over what somebody has logged in the one before', async () => {
  const { mia, ben } = await together([exercise('BENCH', 2)]);
  type(ben, 1, 60);
  // Only the code and the name change, while the rest of the entry stays, as in a swap. Ben's 60
  // must not end up under DIP.
  changeFirst(mia, (entry) => ({ ...entry, exerciseCode: 'DIP', exerciseName: 'dip' }));
  await settle();
  expect(codesOf(ben)).toEqual(['DIP', 'BENCH']);
  const weightsOf = (entry?: WorkoutDataEntry) =>
    entry?.exerciseData?.map(({ setMeasurements = [] }) => setMeasurements[0]?.measurementValue ?? null);
  // DIP starts with two empty sets, and BENCH stays behind it with the 60 that Ben logged.
  expect(ben.getEntries().map(weightsOf)).toEqual([
    [null, null],
    [60, null],
  ]);
});

test('what was added without a signal, before the app was closed, is there for everybody afterwards', async () => {
  const { hub, mia, ben } = await together();
  ben.loseSignal();
  ben.change((entries) => withExercise(entries, exercise('CURL', 2)));
  changeFirst(ben, addSet);
  // Removed while Ben has no signal, so his phone still has ROW when it is closed. The removal has
  // to win once he is back.
  remove(mia, 'ROW');
  await settle();
  // The new phone starts from what the closed one left behind, so Ben's offline changes have to
  // come from there.
  const again = createPhone({ hub, name: 'ben', ...ben.kill() });
  again.comeOnline();
  await settle();
  expect([codesOf(again), codesOf(mia)]).toEqual([
    ['SQUAT', 'CURL'],
    ['SQUAT', 'CURL'],
  ]);
  // The two sets from the start and the one that Ben added offline.
  expect(mia.getEntries()[0]?.exerciseData).toHaveLength(3);
});

test('whoever brings their own exercises along adds them, and has each only once', async () => {
  const { hub, mia } = await together();
  // Eva isn't adopting, so her own list is merged in: ROW is there already and isn't doubled,
  // PLANK goes to the end.
  const eva = createPhone({ hub, name: 'eva', exercises: [exercise('ROW', 3), exercise('PLANK')] });
  eva.comeOnline();
  await settle();
  expect([codesOf(eva), codesOf(mia)]).toEqual([
    ['SQUAT', 'ROW', 'PLANK'],
    ['SQUAT', 'ROW', 'PLANK'],
  ]);
});

test('phones with other units and plans rewrite nothing, and private things stay at home', async () => {
  const heavy = exercise('SQUAT', 2);
  const planned = {
    ...heavy,
    exerciseNotes: 'My knee hurts',
    additionalData: { prescription: { minReps: 5, maxReps: 8 }, restLabel: 'Walk' },
    exerciseData: heavy.exerciseData?.map((set) => ({
      ...set,
      setMeasurements: set.setMeasurements?.map((one) => ({ ...one, measurementPlaceholder: 100 })),
    })),
  };
  const { hub, mia, ben } = await together([planned as WorkoutDataEntry]);
  const [text = ''] = structureOf(hub.doc).values();
  // Neither the note, the plan nor the local entry key gets into the shared structure. The rest
  // label does.
  expect(text).not.toMatch(/knee|prescription|entryKey/);
  expect(text).toContain('Walk');
  const [weight, reps] = ben.getEntries()[0]?.exerciseData?.[0]?.setMeasurements ?? [];
  // Mia's weight suggestion of 100 stays with her, while the range from 5 to 8 reps reaches Ben as
  // a placeholder.
  expect([weight?.measurementPlaceholder, reps?.measurementPlaceholder]).toEqual([null, '5-8']);
  const onUpdate = vi.fn<() => void>();
  // Observed only after both have joined, so any call means that a later edit has rewritten the
  // exercises.
  structureOf(hub.doc).observe(onUpdate);
  changeFirst(ben, (entry) => ({
    ...entry,
    exerciseData: entry.exerciseData?.map((set) => ({
      ...set,
      setMeasurements: (set.setMeasurements ?? []).map((one) => ({ ...one, preferredUnit: 'LB' })),
    })) as NonNullable<WorkoutDataEntry['exerciseData']>,
  }));
  // Logged values have lanes of their own, so these two edits must leave the structure untouched
  // as well.
  type(ben, 1, 40);
  type(mia, 1, 110);
  await settle();
  expect(onUpdate).not.toHaveBeenCalled();
});

test('reactions are heard once, and not by those who came later', async () => {
  const { hub, mia, ben } = await together();
  const [heard, late] = [vi.fn<() => void>(), vi.fn<() => void>()];
  ben.store.subscribeReaction(heard);
  mia.session.react('high_five');
  // Eva arrives after the reaction. On her first look Mia isn't among her known partners yet, so
  // the reaction is marked as seen without being announced.
  const eva = createPhone({ hub, name: 'eva', isAdopting: true });
  eva.store.subscribeReaction(late);
  eva.comeOnline();
  await settle();
  // Publishes Mia's presence once more. A reaction still in it has an id already seen, so the
  // counts stay at 1 and 0.
  mia.session.publishFocus(null);
  expect([heard.mock.calls.length, late.mock.calls.length]).toEqual([1, 0]);
});

test('partners are away without a connection, and how they end is known for good', async () => {
  const { mia, ben } = await together();
  const seen = () => mia.store.getPartners().map(({ status, completionStats }) => [status, completionStats]);
  ben.loseSignal();
  // Ben's record stays in the document while his presence ends, which makes him away rather than
  // gone.
  expect(seen()).toEqual([['away', null]]);
  ben.comeOnline();
  expect(seen()).toEqual([['active', null]]);
  const stats = { durationSeconds: 1800, exerciseCount: 2, setCount: 4 };
  ben.session.end('completed', stats);
  ben.change(() => []); // a finished workout is empty, and must not empty everybody's
  await settle();
  ben.loseSignal();
  // The final status comes from the document and outranks the missing presence, so Ben doesn't
  // turn to away again.
  expect(seen()).toEqual([['completed', stats]]);
  expect(codesOf(mia)).toEqual(['SQUAT', 'ROW']);
});

test('of a person’s two devices the last one has the session', async () => {
  const { hub, mia } = await together();
  // Devices are compared by the millisecond in which they took the session up, so the two need
  // different ones.
  await new Promise((resolve) => setTimeout(resolve, 2));
  const tablet = createPhone({ hub, name: 'mia', isAdopting: true });
  tablet.comeOnline();
  await settle();
  // Mia's first phone is told that it was taken over, the tablet never is.
  expect([mia.countTakeovers() > 0, tablet.countTakeovers()]).toEqual([true, 0]);
});

test('a workout that another own device has named anew is left to that device', async () => {
  const { mia, ben } = await together();
  const before = ben.getEntries();
  // New ids on every entry stand for a workout that another device of Mia's has set up afresh.
  mia.change((entries) => entries.map((entry) => ({ ...entry, collabId: `${entry.collabId}x` })));
  await settle();
  expect(mia.countTakeovers()).toBe(1);
  // The very same array, so Ben's entries haven't even been rebuilt.
  expect(ben.getEntries()).toBe(before);
});

test('a set that was removed closes its gap for everybody', async () => {
  const { mia, ben } = await together([exercise('SQUAT', 3)]);
  type(ben, 3, 70);
  changeFirst(mia, (entry) => removeSet(entry, 1));
  await settle();
  expect(ben.getEntries()[0]?.exerciseData?.map(({ setNumber }) => setNumber)).toEqual([1, 2]);
  // Ben logged 70 in set 3. With set 1 gone that set is number 2, and the value has moved along
  // with it.
  expect(mia.store.getCellState('SQUAT:2:WEIGHT')).toMatchObject({ committedValue: 70 });
});

test('two who change the list at the same moment both find their exercise in it once, and fall silent', async () => {
  // With a delay of 80 on everything sent, both edits are made before either phone hears of the
  // other's.
  const { hub, mia, ben } = await together(undefined, () => 80);
  mia.change((entries) => withExercise(entries, exercise('CURL')));
  ben.change((entries) => withExercise(entries, exercise('DIP')));
  // Phones that kept answering each other's order would never fall silent within this bound.
  expect(await hub.fallSilent()).toBeLessThan(1000);
  expect(new Set(codesOf(mia))).toEqual(new Set(['SQUAT', 'ROW', 'CURL', 'DIP']));
  // The sets above ignore duplicates, so the length shows that no exercise is there twice.
  expect(codesOf(mia)).toHaveLength(4);
  expect(codesOf(ben)).toEqual(codesOf(mia));
  remove(mia, 'ROW');
  // A move on one phone meets a removal on the other. Which order wins is left open, as long as
  // both end with the same one.
  ben.change((entries) => moveEntry(entries, entries[2]?.entryKey ?? '', 'up'));
  expect(await hub.fallSilent()).toBeLessThan(1000);
  expect(codesOf(ben)).toEqual(codesOf(mia));
});

test('what a partner’s phone tells oddly is left out, and the rest of them stays', async () => {
  const { hub, mia } = await together();
  const odd = { name: { first: 'Eva' }, color: 3, avatarUri: {}, gender: [], joinedAt: 'now' };
  // Written straight into the document, past the code that a phone would use, so the reading side
  // alone has to cope.
  participantsOf(hub.doc).set('eva', {
    ...odd,
    id: 'eva',
    status: 'completed',
    completionStats: { setCount: 'x' },
  });
  // Without a readable id there is no partner to show, so this record is dropped as a whole.
  participantsOf(hub.doc).set('nobody', { id: 7 });
  const state = { participant: { ...odd, id: 'kai' }, focusCellKey: 5, typingText: {}, reaction: 'hello' };
  hub.tellPresence([1, state as unknown as PartnerPresenceState]);
  await settle();
  const blank = { name: '', avatarUri: null, gender: null, joinedAt: null, completionStats: null };
  // Odd fields turn blank one by one, while the id and a readable status survive. Kai has no
  // record and counts as active through his presence alone.
  expect(mia.store.getPartners().filter(({ id }) => id !== 'ben')).toMatchObject([
    { ...blank, id: 'eva', status: 'completed' },
    { ...blank, id: 'kai', status: 'active' },
  ]);
});
