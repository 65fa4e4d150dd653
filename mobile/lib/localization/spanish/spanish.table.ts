import { ACCOUNT } from './account.table';
import { ACTIVITY } from './activity.table';
import { BEGINNING } from './beginning.table';
import { CLIENTS } from './clients.table';
import { COACHING } from './coaching.table';
import { DATA } from './data.table';
import { EVERYWHERE } from './everywhere.table';
import { FOOD } from './food.table';
import { GOALS } from './goals.table';
import { GYMS } from './gyms.table';
import { GYM_STAFF } from './gymStaff.table';
import { HEALTH } from './health.table';
import { MY_GYM } from './myGym.table';
import { LOOKS } from './looks.table';
import { OWN_PAGE } from './ownPage.table';
import { PAYMENTS } from './payments.table';
import { PEOPLE } from './people.table';
import { PRACTICE } from './practice.table';
import { QUESTIONS } from './questions.table';
import { STARS } from './stars.table';
import { STORIES } from './stories.table';
import { STUDIO } from './studio.table';
import { TRAINING } from './training.table';
import { VOICE } from './voice.table';
import { OWN_GYM } from './ownGym.table';

/** What the app says, in Spanish, by its English text. */
export const TEXTS: Readonly<Record<string, string>> = {
  ...DATA,
  ...TRAINING,
  ...FOOD,
  ...ACTIVITY,
  ...GOALS,
  ...GYMS,
  ...GYM_STAFF,
  ...OWN_GYM,
  ...PEOPLE,
  ...OWN_PAGE,
  ...STORIES,
  ...LOOKS,
  ...STUDIO,
  ...COACHING,
  ...CLIENTS,
  ...PAYMENTS,
  ...QUESTIONS,
  ...PRACTICE,
  ...HEALTH,
  ...BEGINNING,
  ...STARS,
  ...VOICE,
  ...MY_GYM,
  ...EVERYWHERE,
  ...ACCOUNT,
};
