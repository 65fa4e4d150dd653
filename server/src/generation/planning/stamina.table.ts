/** What is done in rounds, or to get loose, from best to last, and how often or how long. */
export const OF_STAMINA = {
  // They take the breath
  drive:
    'Rowing Machine 60s, Air Bike 60s, Ski Machine 60s, Jump Rope 60s, Stationary Bike 60s, Treadmill Running 60s',
  /** It is most of what they came for. */
  driveOn: 'Stationary Bike 120s, Rowing Machine 120s, Air Bike 120s, Ski Machine 120s',
  /** The back and the hands rest. */
  pedal:
    'Stationary Bike 90s, Air Bike 90s, Stair Climber 90s, Jump Rope 60s, High Knees 30s, Marching in Place 45s',
  /** The legs rest. */
  driveByArms: 'Ski Machine 90s, Shadowboxing 45s',
  skip: 'Jump Rope 60s',
  skipBriefly: 'Jump Rope 20s',
  swing:
    'Kettlebell Swing 15, Dumbbell Thruster 10, Barbell Thruster 8, Wall Ball 15, Medicine Ball Slam 12, Burpee 8, Step-Back Burpee 8, Shadowboxing 45s',
  swingBell: 'Kettlebell Swing 15, Dumbbell Swing 15, Jump Squat 12, Glute Bridge 15',
  burpee: 'Burpee 8, Step-Back Burpee 8, Shadowboxing 45s',
  stepBurpee: 'Step-Back Burpee 8, Step Jack 40s',
  jumpOn: 'Box Jump 10, Bodyweight Step-Up 16',
  stepOn: 'Bodyweight Step-Up 10',
  climb: 'Mountain Climber 30s, High Knees 30s, Shadowboxing 45s, Box Jump 10',
  leap: 'Jump Squat 12, Bodyweight Squat 15, Chair Squat 12',
  fight: 'Shadowboxing 45s',
  fightOn: 'Shadowboxing 120s',
  crawl: 'Bird Dog 10',
  frog: 'Bodyweight Squat 12',
  crab: 'Glute Bridge 15',
  race: 'Shuttle Run 30s, Step Jack 45s',
  flamingo: 'Single-Leg Stand 20s',
  walkOnSpot: 'Marching in Place 45s',
  jack: 'Step Jack 45s',

  // They give the lungs a rest, and the muscles none
  bend: 'Goblet Squat 12, Bodyweight Squat 15, Chair Squat 12',
  bendEasily: 'Goblet Squat 12, Bodyweight Squat 12, Chair Squat 12',
  push: 'Push-Up 10, Dumbbell Floor Press 12, Kettlebell Floor Press 12',
  pushEasily: 'Dumbbell Floor Press 12, Kettlebell Floor Press 12, Incline Push-Up 10, Wall Push-Up 12',
  pull: 'Kettlebell Row 12, Dumbbell Row 12, Two-Arm Dumbbell Row 12 (seated), Suspension Row 10, Barbell Row 10, Resistance Band Row 15, Pull-Up 5',
  pullUps: 'Pull-Up 5, Inverted Row 8',
  pressUp: 'Dumbbell Shoulder Press 10, Kettlebell Press 8, Pike Push-Up 8',
  step: 'Bodyweight Reverse Lunge 16, Glute Bridge 20',
  raiseHips: 'Glute Bridge 15, Suspension Leg Curl 12',
  standUp: 'Standing Knee-to-Elbow Crunch 20',
  turn: 'Torso Twist 40s',
  tap: 'Plank Shoulder Tap 16, Standing Knee-to-Elbow Crunch 20',
  sitUp: 'Sit-Up 15, Bicycle Crunch 20',
} as const;
/** With children, grown-ups do as well what nobody would have them do alone. */
export const PLAYED = { crawl: 'Bear Crawl 20s', frog: 'Frog Jump 8', crab: 'Crab Walk 20s' };
type Station = keyof typeof OF_STAMINA;

const list = (...stations: readonly Station[]) => stations;

/** Who is out of breath trains other muscles next. The first ones are done in any case. */
export const ROUNDS = {
  withWeights: list('swing', 'push', 'bend', 'pull', 'step', 'climb'),
  withBall: list('swing', 'push', 'leap', 'climb', 'sitUp', 'step'),
  boxing: list('fightOn', 'push', 'leap', 'climb', 'sitUp', 'step'),
  /** Among rowers and weights, or with a rope. */
  withDrive: list('drive', 'swing', 'push', 'bend', 'pull', 'climb'),
  /** To lose weight, nobody has to be out of breath all the time. */
  lighter: list('jack', 'bend', 'push', 'pull', 'step', 'fight'),
  /** Sore hands hold nothing, and bear nobody. */
  withoutHands: list('jack', 'bend', 'step', 'standUp', 'sitUp', 'fight'),
  withDriveWithoutHands: list('pedal', 'leap', 'step', 'sitUp', 'climb'),
  /** Nor do sore feet jump, and too much of it on the floor makes nobody sweat. */
  withoutFeet: list('bend', 'push', 'sitUp', 'pull', 'raiseHips', 'turn'),
  withDriveWithoutFeet: list('driveOn', 'swingBell', 'bend', 'pressUp'),
  newcomerWithoutFeet: list('bendEasily', 'pull', 'turn', 'pushEasily', 'raiseHips'),
  /** What was trained yesterday rests, and all else makes them sweat as well. */
  sparingLegs: list('driveByArms', 'push', 'pull', 'sitUp', 'pressUp', 'tap'),
  sparingPull: list('pedal', 'leap', 'push', 'step', 'sitUp', 'raiseHips'),
  withoutShoulders: list('pedal', 'leap', 'step', 'sitUp', 'raiseHips', 'standUp'),
  sparingPush: list('driveOn', 'swingBell', 'bend', 'sitUp', 'step', 'raiseHips'),
  /** After sixty nobody has to jump, nor to hurry to the floor and up again. */
  later: list('jack', 'bend', 'pushEasily', 'pull', 'fight', 'standUp'),
  tabata: list('burpee', 'bend', 'climb', 'push'),
  loud: list('burpee', 'step', 'push', 'climb', 'leap', 'sitUp'),
  cardio: list('jack', 'bend', 'fight', 'step', 'stepBurpee', 'standUp'),
  /** Nobody below hears it. */
  quiet: list('stepBurpee', 'bend', 'push', 'step', 'climb', 'tap'),
  /** Children do it as well, and laugh. */
  play: list('crawl', 'frog', 'crab', 'race', 'flamingo', 'jack'),
  newcomerTabata: list('jack', 'bendEasily', 'fight', 'pushEasily'),
  newcomer: list('walkOnSpot', 'bendEasily', 'pushEasily', 'jack', 'raiseHips', 'fight'),
  newcomerWithWeights: list('walkOnSpot', 'bendEasily', 'pull', 'jack', 'pushEasily', 'fight'),
};
