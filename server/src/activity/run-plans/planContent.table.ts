import type { RunPlanContentItem } from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';

/** What people can read about their runs and the weeks of their plan. */
export const PLAN_CONTENT: readonly RunPlanContentItem[] = [
  {
    kind: 'Session',
    key: 'easy',
    title: 'Easy runs',
    body: 'An easy run feels as if you could go on for as long again. It builds the heart, the small blood vessels and the tendons, and it does so only if it stays easy.\n\nRun at a pace at which you can talk in whole sentences. On hills and in the heat that is slower than usual, and walking for a minute is fine. If you come home fresher than you left, you did it right.',
  },
  {
    kind: 'Session',
    key: 'long-run',
    title: 'Long runs',
    body: 'The long run teaches the body to last. What counts is the time on your feet, not the pace.\n\nBegin slower than you want to. Take something to drink when you are out for more than an hour, and something to eat from an hour and a half on. Eat within an hour of coming back, and keep the next day light.',
  },
  {
    kind: 'Session',
    key: 'intervals',
    title: 'Intervals',
    body: 'Short, hard efforts with a recovery in between raise the most that your heart can deliver.\n\nRun the first one as fast as you will be able to run the last. Jog or walk in the recoveries until you breathe calmly again. When your form falls apart, stop there: the effort that you leave out does no harm, and the one too many does.',
  },
  {
    kind: 'Session',
    key: 'tempo',
    title: 'Tempo runs',
    body: 'Tempo running is comfortably hard: a few words at a time, and no more. It raises the pace that you can hold for an hour.\n\nIt should feel a little too easy for the first five minutes. Keep the effort even rather than the pace, so slow down uphill and against the wind.',
  },
  {
    kind: 'Session',
    key: 'progression',
    title: 'Progression runs',
    body: 'You begin easily and finish fast. That teaches patience, and how to run well on tired legs.\n\nLet each part be only a little quicker than the one before. If you have nothing left for the last one, you began too fast.',
  },
  {
    kind: 'Session',
    key: 'hills',
    title: 'Hills',
    body: 'Running uphill makes the legs strong and is kinder to them than sprinting on the flat.\n\nLook for a slope that you can run up in good form. Take short steps, keep your eyes up and use your arms. Walk down: the way back is the recovery.',
  },
  {
    kind: 'Session',
    key: 'run-walk',
    title: 'Running and walking',
    body: 'Muscles and lungs get used to running within weeks, tendons and bones within months. Walking breaks give them that time.\n\nJog so slowly that you could tell a story, and walk before you have to. If a session was hard, do it once more before you go on to the next. Nobody checks.',
  },
  {
    kind: 'Session',
    key: 'race-day',
    title: 'Race day',
    body: 'Nothing new today: wear what you have trained in, and eat what you know.\n\nWarm up gently. Hold back for the first third, when everybody runs too fast. Settle in the second, and spend what you have in the last.',
  },
  {
    kind: 'Phase',
    key: 'Base',
    title: 'Base',
    body: 'Regular, mostly easy running. You get used to the days and to the time on your feet.',
  },
  {
    kind: 'Phase',
    key: 'Build',
    title: 'Build',
    body: 'The weeks grow a little, and the harder runs become more like your goal.',
  },
  {
    kind: 'Phase',
    key: 'Peak',
    title: 'Peak',
    body: 'Your biggest weeks. Sleep and food matter as much as the running now.',
  },
  {
    kind: 'Phase',
    key: 'Recovery',
    title: 'Recovery',
    body: 'A lighter week, in which the body catches up. Leave it light.',
  },
  {
    kind: 'Phase',
    key: 'Taper',
    title: 'Taper',
    body: 'Less running, so that you stand at the start rested. What you have not trained by now, no extra run brings.',
  },
  {
    kind: 'Page',
    contentDocumentId: 'missed-runs',
    displayOrder: 1,
    title: 'When you miss a run',
    body: 'Leave it out and go on with the next one. Two runs in one day, or a longer one to make up for it, tire you more than they help.\n\nAfter a week without running, begin with two easy runs. After two weeks or more, tell the plan how the weeks went: those that follow adapt to it.',
  },
  {
    kind: 'Page',
    contentDocumentId: 'pain',
    displayOrder: 2,
    title: 'When something hurts',
    body: 'Tired muscles on both sides are part of training, and gone after two or three days. Pain in one place that grows while you run, or changes how you run, is not: stop and walk home.\n\nRest until you can walk and hop without it, then begin with a short easy run. See a doctor if it is still there after a week, if a bone hurts to the touch, or at once if your chest hurts or you feel faint.',
  },
  {
    kind: 'Page',
    contentDocumentId: 'shoes',
    displayOrder: 3,
    title: 'Shoes and clothes',
    body: 'The right shoe is the one that feels comfortable at once, with room for a thumb in front of your toes. Get used to a new pair on short runs, and never in a race.\n\nDress as if it were ten degrees warmer than it is: you should be a little cool for the first minutes. In the dark, wear something that reflects light, and a lamp.',
  },
  {
    kind: 'Page',
    contentDocumentId: 'heat',
    displayOrder: 4,
    title: 'Running in the heat',
    body: 'Run early or late, in the shade, and by feel: the same effort is slower when it is hot, and that is as it should be. It takes about two weeks to get used to it.\n\nDrink when you are thirsty. Stop and cool down if you feel dizzy, sick or cold, or if you no longer sweat. If that does not pass quickly, get help.',
  },
];
