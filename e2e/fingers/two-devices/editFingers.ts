import { comeBackOnline } from '../accidents.ts';
import { type Field, type Fingers, SHARED } from './world.ts';

const SAVED_AFTER_MS = 3000;
const COLORS = ['#3B9DF5', '#2FBF71', '#FF6B4A'];

/** What both devices change of one record: the phone writes into some fields, the tablet into others. */
export const editFingers: Fingers = {
  /** Both have the program open when the first of them saves it. Without a server it can't be saved. */
  program: {
    weight: 2,
    move: async (_device, world) => {
      const { devices, server, chance, logged } = world;
      for (const { name, context, app } of devices) {
        await comeBackOnline(context);
        await app.goto(`${server.url}/edit-program/${SHARED.program}`);
        await app.getByRole('link', { name: name === 'phone' ? /^Day 1\./ : /^Day 3\./ }).click();
        const day = `Day${(world.created += 1)}`;
        await app.getByRole('textbox', { name: 'Name your workout' }).fill(day);
        await app.getByRole('button', { name: 'Done', exact: true }).click();
        logged.fields[name === 'phone' ? 'first day' : 'third day'] = day;
      }
      const [first, second] = chance.happens(0.5) ? devices : devices.toReversed();
      for (const { app } of [first, second].flatMap((device) => device ?? [])) {
        await app.getByRole('button', { name: 'Save program', exact: true }).click();
        await app.getByRole('button', { name: 'Saved', exact: true }).waitFor();
      }
    },
  },
  goal: {
    weight: 3,
    move: async ({ name, app }, world) => {
      await app.goto(`${world.server.url}/g/${SHARED.goal}`);
      await app.getByRole('button', { name: 'More', exact: true }).click();
      await app.getByText('Edit goal', { exact: true }).click();
      const field = app.getByRole('textbox', { name: 'Name' });
      await field.waitFor();
      if (name === 'phone') {
        const goal = `Stretch${(world.created += 1)}`;
        await field.fill(goal);
        world.logged.fields['goal name'] = goal;
      } else {
        const color = world.chance.pick(COLORS);
        await app.getByRole('button', { name: `Color ${color}` }).click();
        world.logged.fields['goal color'] = color;
      }
      await app.getByRole('button', { name: 'Save', exact: true }).click();
      await field.waitFor({ state: 'detached' });
    },
  },
  entry: {
    weight: 3,
    move: async ({ name, app }, world) => {
      await app.goto(`${world.server.url}/fuel`);
      await app.getByText('Porridge').first().click();
      let change: [Field, string];
      if (name === 'phone') {
        const meal = world.chance.pick(['Breakfast', 'Lunch', 'Dinner']);
        await app.getByRole('radio', { name: meal }).click();
        change = ['meal', meal.toUpperCase()];
      } else {
        const grams = String((world.created += 1));
        await app.getByRole('textbox', { name: 'Amount' }).fill(grams);
        await app.keyboard.press('Enter');
        change = ['amount', grams];
      }
      await app.waitForTimeout(SAVED_AFTER_MS);
      world.logged.fields[change[0]] = change[1];
    },
  },
};
