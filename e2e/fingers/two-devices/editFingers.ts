import { comeBackOnline } from '../accidents.ts';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSquads } from '../../../server/src/people/squads/squadRows.ts';
import { findRuna } from '../../findRuna.ts';
import {
  type Device,
  type Field,
  type Fingers,
  type Logged,
  SHARED,
  type Switch,
  type World,
} from './world.ts';

const SAVED_AFTER_MS = 3000;
const COLORS = ['#3B9DF5', '#2FBF71', '#FF6B4A'];

type SharedForm = 'profile' | 'squad';

/** The phone writes the name, and the tablet the text below it. */
const FORMS: Readonly<Record<SharedForm, { path: string; phone: string; tablet: string }>> = {
  profile: { path: 'profile/edit', phone: 'Name', tablet: 'About you' },
  squad: { path: 'squad-editor?squadId=', phone: 'Name', tablet: 'What you do together' },
};

const SWITCHES: readonly { path: string; phone: Switch; tablet: Switch }[] = [
  { path: 'injuries', phone: 'Knee pain', tablet: 'Wrist pain' },
  { path: 'settings', phone: 'Activity', tablet: 'Coaching' },
];

const switchOf = (app: Page, name: Switch) => app.getByRole('checkbox', { name: new RegExp(`^${name}`) });

/** What a device shows of everything that was switched on either. */
export async function readSwitches({ app }: Device, { server, logged }: World): Promise<Logged['fields']> {
  const shown: Logged['fields'] = {};
  for (const { path, phone, tablet } of SWITCHES) {
    const names = [phone, tablet].filter((name) => name in logged.fields);
    if (names.length > 0) await app.goto(`${server.url}/${path}`);
    for (const name of names) shown[name] = (await switchOf(app, name).isChecked()) ? 'on' : 'off';
  }
  return shown;
}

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
  /** Both have the form open when the first of them saves it. */
  form: {
    weight: 3,
    move: async (_device, world) => {
      const { devices, server, chance, logged } = world;
      const kind = chance.pick(['profile', 'squad'] as const);
      const { path, ...labels } = FORMS[kind];
      const squad = openSquads(server.context).list(findRuna(server).userId)[0];
      for (const { name, context, app } of devices) {
        await comeBackOnline(context);
        await app.goto(`${server.url}/${path}${kind === 'squad' ? squad?.squadId : ''}`);
        const text = `Text${(world.created += 1)}`;
        await app.getByRole('textbox', { name: labels[name], exact: true }).fill(text);
        logged.fields[`${kind} ${name === 'phone' ? 'name' : 'text'}`] = text;
      }
      for (const { name, app } of chance.happens(0.5) ? devices : devices.toReversed()) {
        await app.getByRole('button', { name: 'Save', exact: true }).click();
        await app.getByRole('textbox', { name: labels[name], exact: true }).waitFor({ state: 'detached' });
      }
      return kind;
    },
  },
  /** Also without a network. */
  switch: {
    weight: 5,
    move: async ({ name, app }, { server, chance, logged }) => {
      const { path, ...labels } = chance.pick(SWITCHES);
      await app.goto(`${server.url}/${path}`);
      const choice = switchOf(app, labels[name]);
      const isOn = await choice.isChecked();
      await choice.click();
      await expect.poll(async () => choice.isChecked()).toBe(!isOn);
      logged.fields[labels[name]] = isOn ? 'off' : 'on';
      return `${labels[name]} ${isOn ? 'off' : 'on'}`;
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
