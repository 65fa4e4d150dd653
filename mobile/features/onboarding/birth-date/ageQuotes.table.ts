import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** What somebody made up has said about an age. */
export interface AgeQuote {
  quote: Phrase;
  author: string;
  /** Their role, in lower case. */
  detail: Phrase;
}

const says = (quote: Phrase, author: string, detail: Phrase): AgeQuote => ({ quote, author, detail });

export const TIME_TRAVELLER_QUOTE = says(
  phrase('Time traveler detected. Please do not deadlift before inventing the barbell.'),
  'Temporal Gym Staff',
  phrase('chronology compliance team'),
);

export const TIMELESS_QUOTE = says(
  phrase('Officially timeless. The dinosaurs asked for your mobility routine.'),
  'Dr. Veloci Raptor',
  phrase('prehistoric sports scientist'),
);

export const FALLBACK_AGE_QUOTE = says(
  phrase('Age is only the number of warm-ups you have already done.'),
  'Stretch Armstrung',
  phrase('keeper of the foam roller'),
);

/** By whole years, both limits included. */
export const AGE_QUOTE_BANDS: readonly { min: number; max: number; quotes: readonly AgeQuote[] }[] = [
  {
    min: 0,
    max: 12,
    quotes: [
      says(phrase('Your rest days are called recess.'), 'Miss Trampolina', phrase('playground physics')),
      says(
        phrase('You already do more squats a day than most adults do in a month.'),
        'Toddler Tom',
        phrase('unpaid movement expert'),
      ),
      says(phrase('Carbs before bed? Ask your mum.'), 'Nana Protein', phrase('snack approval board')),
      says(phrase('The floor is lava. Great footwork.'), 'Captain Sofa', phrase('living room safety')),
      says(
        phrase('Too young for a gym card, just right for a tree.'),
        'Ranger Oakley',
        phrase('branch manager'),
      ),
    ],
  },
  {
    min: 13,
    max: 17,
    quotes: [
      says(
        phrase('You recover overnight. The rest of us are taking notes.'),
        'Jelena Jealous',
        phrase('department of sore knees'),
      ),
      says(
        phrase('Learn the hinge now. Your back writes thank-you letters in twenty years.'),
        'Future You',
        phrase('postal service'),
      ),
      says(phrase('Still growing. So is your squat.'), 'Coach Beanstalk', phrase('vertical affairs')),
      says(phrase('Homework first, then heavy work.'), 'Mr. Pencilneck', phrase('maths and front squats')),
      says(
        phrase('Your joints make no sound at all. Enjoy the silence.'),
        'Creaky Pete',
        phrase('acoustics lab'),
      ),
    ],
  },
  {
    min: 18,
    max: 22,
    quotes: [
      says(
        phrase('You can train after four hours of sleep. That is not a challenge.'),
        'Dr. Snorez',
        phrase('night shift supervisor'),
      ),
      says(
        phrase('Instant noodles are a phase. Deadlifts are for life.'),
        'Chef Ramón Ramen',
        phrase('dormitory cuisine'),
      ),
      says(phrase('Peak confidence, borrowed belt.'), 'Brad Benchley', phrase('mirror inspector')),
      says(
        phrase('Your warm-up is walking in. Try adding one more thing.'),
        'Warma Upton',
        phrase('first five minutes'),
      ),
      says(
        phrase('Old enough to know better, young enough to do it twice.'),
        'Auntie Oxidant',
        phrase('second helpings'),
      ),
    ],
  },
  {
    min: 23,
    max: 27,
    quotes: [
      says(
        phrase('This is the age at which people buy a kettlebell as a doorstop. Be different.'),
        'Belle Kettle',
        phrase('home decoration'),
      ),
      says(
        phrase('Your spine has started reading its messages. Reply with rows.'),
        'Lat Spreadsheet',
        phrase('back office'),
      ),
      says(
        phrase('Adulthood is mostly carrying things in one trip. Train for it.'),
        'Farmer Carrie',
        phrase('grocery logistics'),
      ),
      says(phrase('Strong enough to help friends move. Sorry.'), 'Sofa Soprano', phrase('third floor')),
      says(
        phrase('You said "just one more set" and meant it. Beautiful.'),
        'Rep Van Winkle',
        phrase('time perception'),
      ),
    ],
  },
  {
    min: 28,
    max: 32,
    quotes: [
      says(
        phrase('You now have opinions about chairs. That is core training.'),
        'Ergo Nomics',
        phrase('seating committee'),
      ),
      says(phrase('Thirty is just two strong fifteens.'), 'Professor Plate', phrase('applied arithmetic')),
      says(
        phrase('Your prime began today. It also begins tomorrow.'),
        'Optimus Time',
        phrase('calendar maintenance'),
      ),
      says(
        phrase('A nap is a supplement. The only one that works.'),
        'Siesta Fiesta',
        phrase('horizontal studies'),
      ),
      says(
        phrase('You pulled something while sneezing. Welcome to the stretching club.'),
        'Hamilton String',
        phrase('membership desk'),
      ),
    ],
  },
  {
    min: 33,
    max: 37,
    quotes: [
      says(
        phrase('Old enough to read the program, wise enough to follow it.'),
        'Perry Odization',
        phrase('planning department'),
      ),
      says(
        phrase('Your knees predict the weather. Teach them to predict records.'),
        'Gale Force',
        phrase('joint forecast'),
      ),
      says(phrase('Excellent vintage. Full body, long finish.'), 'Sommelier Sam', phrase('protein cellar')),
      says(
        phrase('You own more charging cables than excuses. Keep it so.'),
        'Watt Hour',
        phrase('energy balance'),
      ),
      says(
        phrase('The stairs called. They would like a rematch.'),
        'Steph Climber',
        phrase('vertical transport'),
      ),
    ],
  },
  {
    min: 38,
    max: 42,
    quotes: [
      says(
        phrase('Forty is when the warm-up becomes the best part.'),
        'Ember Glow',
        phrase('temperature control'),
      ),
      says(
        phrase('You have outlasted three fitness crazes. You are the craze now.'),
        'Vibro Plate III',
        phrase('museum of machines'),
      ),
      says(
        phrase('Half of strength is showing up. The other half is also showing up.'),
        'Constance Lee',
        phrase('attendance office'),
      ),
      says(
        phrase('Your back has filed a request for more deadlifts.'),
        'Clerk Lumbar',
        phrase('spinal paperwork'),
      ),
      says(
        phrase('Experienced. Seasoned. Slightly salted after cardio.'),
        'Chef Electrolyte',
        phrase('pans and plans'),
      ),
    ],
  },
  {
    min: 43,
    max: 49,
    quotes: [
      says(
        phrase('Muscles do not know your birthday. Do not tell them.'),
        'Secret Agent Delt',
        phrase('need-to-know basis'),
      ),
      says(
        phrase('You make that noise when you sit down. Now make it with a barbell.'),
        'Maestro Grunt',
        phrase('low brass section'),
      ),
      says(phrase('Reading glasses on, personal record read.'), 'Optica Lense', phrase('small print')),
      says(
        phrase('Midlife is a great time for a heavy vehicle. Try the sled.'),
        'Otto Sledge',
        phrase('two-wheel alternative'),
      ),
      says(
        phrase('Strength ages like cheese: better, and with character.'),
        'Gouda Gains',
        phrase('dairy performance'),
      ),
    ],
  },
  {
    min: 50,
    max: 59,
    quotes: [
      says(
        phrase('Half a century of reps. Next set in ninety seconds.'),
        'Restina Timer',
        phrase('interval bureau'),
      ),
      says(
        phrase('Every squat is a chair you will never need help from.'),
        'Armand Chair',
        phrase('furniture relations'),
      ),
      says(
        phrase('Your bones asked for weights. In writing.'),
        'Cal C. Umm',
        phrase('structural engineering'),
      ),
      says(
        phrase('Fifty looks exactly like whatever you bench.'),
        'Mirror Maynard',
        phrase('reflection services'),
      ),
      says(
        phrase('You remember music with instruments. Play it loud and lift.'),
        'DJ Dumbbell',
        phrase('ninety beats a minute'),
      ),
    ],
  },
  {
    min: 60,
    max: 69,
    quotes: [
      says(
        phrase('Retirement is just an unlimited gym pass.'),
        'Penny Pension',
        phrase('leisure accounting'),
      ),
      says(
        phrase('Outlift the grandchildren once. Mention it forever.'),
        'Grandmaster Press',
        phrase('family records'),
      ),
      says(phrase('Balance first. Bragging second.'), 'Flamingo Flo', phrase('one leg at a time')),
      says(
        phrase('You have earned the good parking space. Take the far one.'),
        'Miles Walker',
        phrase('step surplus'),
      ),
      says(phrase('Sixty is the new warm-up weight.'), 'Kilo Graham', phrase('inflation desk')),
    ],
  },
  {
    min: 70,
    max: 84,
    quotes: [
      says(
        phrase('People ask for your secret. Tell them it is leg day.'),
        'Quadzilla Senior',
        phrase('lower body archives'),
      ),
      says(
        phrase('Carry your own shopping. Accept the applause.'),
        'Bagatha Christie',
        phrase('mystery groceries'),
      ),
      says(
        phrase('Getting up from the floor is an event. You are in the finals.'),
        'Judge Burpee',
        phrase('ground affairs'),
      ),
      says(phrase('Your doctor has started asking you questions.'), 'Dr. Impressed', phrase('waiting room')),
      says(
        phrase('Slow is smooth, smooth is strong, strong is you.'),
        'Sensei Tempo',
        phrase('four seconds down'),
      ),
    ],
  },
  {
    min: 85,
    max: 200,
    quotes: [
      says(
        phrase('You have rested between sets since before there were sets.'),
        'Eon Flux-Capacity',
        phrase('long intervals'),
      ),
      says(
        phrase('The gym named a corner after you. It is the sunny one.'),
        'Sunny Corner',
        phrase('plaque polishing'),
      ),
      says(
        phrase('Every rep is a record nobody else dares to try.'),
        'Guinevere Book',
        phrase('unofficial records'),
      ),
      says(
        phrase('You are not old. You are well periodised.'),
        'Perry Odization Senior',
        phrase('macrocycles'),
      ),
      says(phrase('Candles on your cake count as cardio.'), 'Blaise Pastry', phrase('fire safety')),
    ],
  },
];
