/*
 * Puts together the page that explains how steps and lifted weight become XP, and hands it to
 * createValuePage. GainsTrial lets the reader try it out, with functions from the same shared
 * modules that supply the constants in the facts below it. The other sections are plain text on
 * the daily limit and on what the points are for.
 */
import { LIFT_XP } from '@corvanta/shared/src/games/experience/liftXp';
import { STEP_XP, STEP_XP_DAILY_MAX } from '@corvanta/shared/src/games/experience/stepXp';
import { createValuePage } from '../../page-kit/createValuePage';
import { GainsHero } from './GainsHero';
import { GainsTrial } from './GainsTrial';

/**
 * Figures set in from STEP_XP, STEP_XP_DAILY_MAX and LIFT_XP follow a change in the shared modules
 * by themselves. The 45 kg (100 lb) and the 10,000 steps are typed into the texts, so they have to
 * be kept in step by hand. The note under the trial tells how to arrive at its "Lifted" amount: 3
 * × 10 × 50 kg = 1,500 kg, which is three presses of its 500 kg step.
 */
export const WhatAreGainsPage = createValuePage({
  title: 'What are Gains',
  lead: 'Gains are your XP: the same points under another name. They tell in one number how much you have moved, whether you walked or lifted.',
  accent: '#22C55E',
  Hero: GainsHero,
  sections: [
    {
      title: 'A day, added up',
      body: 'Change the steps or the weight, and see what they are worth.',
      Drawing: GainsTrial,
      note: 'The weight is that of all sets together: 3 sets of 10 with 50 kg are 1,500 kg.',
    },
    {
      title: 'What counts',
      body: 'Two things, and neither has to be typed in for it: your phone counts the steps, and your log the weights.',
      facts: [
        {
          icon: 'footsteps-outline',
          title: `1 XP for ${STEP_XP.stepsPerXp} steps`,
          line: `And ${STEP_XP.bonusXp} more each time you reach another ${STEP_XP.bonusEvery}. Steps earn up to ${STEP_XP_DAILY_MAX} XP a day.`,
        },
        {
          icon: 'barbell-outline',
          title: '1 XP for every 45 kg (100 lb) that you lift',
          line: `Up to ${LIFT_XP.dailyCap} XP a day.`,
        },
      ],
    },
    {
      title: 'Why there is a limit',
      body: 'Nobody should walk through the night for points. After 10,000 steps or a long session, a day has given what it has to give. Tomorrow counts again.',
      quote: 'Resting costs you nothing: no point is ever taken away.',
    },
    {
      title: 'What they are good for',
      facts: [
        {
          icon: 'people-outline',
          title: 'Among friends',
          line: 'In a squad you see who has earned how much in the last seven days.',
        },
        {
          icon: 'shirt-outline',
          title: 'For your Revuru',
          line: 'Its clothes cost some of your XP. That takes nothing off your place among friends.',
        },
      ],
      note: 'They say nothing about your health, your weight or what you eat. Rides, swims and yoga stand in your history, and earn none.',
    },
  ],
  closing: {
    title: 'Walk a little further',
    body: 'You find your XP on your profile, and after each workout.',
    action: 'Continue',
  },
});
