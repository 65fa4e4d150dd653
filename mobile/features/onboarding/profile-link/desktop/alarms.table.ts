import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** What the desktop says about donuts, ever more firmly. */
export const ALARM_MESSAGES: readonly { title: Phrase; body: Phrase }[] = [
  {
    title: phrase('Are you kidding me'),
    body: phrase("You haven't even finished signing up and you're reaching for donuts."),
  },
  {
    title: phrase('Still reaching'),
    body: phrase("Your handle isn't even saved yet and this is where we are."),
  },
  { title: phrase('Three'), body: phrase('This is not a donut app. Nothing about it is a donut app.') },
  { title: phrase('Four'), body: phrase('The alarm is doing its part here.') },
  {
    title: phrase('Big back mode activated'),
    body: phrase('Pastries, plural. Straight into the diary.'),
  },
];
