/** How other apps write the names of exercises. The lists are served under these names. */
const LISTS = [
  'STRONG_EXERCISES',
  'HEVY_EXERCISES',
  'FITBOD_EXERCISES',
  'CALIBER_EXERCISES',
  'STRENGTHLOG_EXERCISES',
] as const;

/** Our code, then each list's name in their order. An app that has two names for an exercise has both, with "; ". */
const NAMES = `
BARBELL.BENCH.PRESS | Bench Press (Barbell) | Bench Press (Barbell) | Barbell Bench Press | Barbell Bench Press | Bench Press
BARBELL.SQUAT | Squat (Barbell) | Squat (Barbell) | Back Squat; Barbell Back Squat | Barbell Back Squat | Squat
BARBELL.DEADLIFT | Deadlift (Barbell) | Deadlift (Barbell) | Deadlift; Barbell Deadlift | Barbell Deadlift | Deadlift
PUSH-UP | Push Up | Push Up | Push Up | Push Up | Push-Up
PULL-UP | Pull Up | Pull Up | Pull Up | Pull Up | Pull-Up
LAT.PULLDOWN | Lat Pulldown (Cable) | Lat Pulldown (Cable); Lat Pulldown (Machine) | Lat Pulldown | Lat Pulldown | Lat Pulldown With Pronated Grip
DUMBBELL.CURL | Bicep Curl (Dumbbell) | Bicep Curl (Dumbbell) | Dumbbell Bicep Curl | Dumbbell Bicep Curl | Dumbbell Curl
DUMBBELL.BENCH.PRESS | Bench Press (Dumbbell) | Bench Press (Dumbbell) | Dumbbell Bench Press | Dumbbell Bench Press | Dumbbell Chest Press
PLANK | Plank | Plank | Plank | Plank | Plank
LATERAL.RAISE | Lateral Raise (Dumbbell) | Lateral Raise (Dumbbell) | Dumbbell Lateral Raise | Dumbbell Lateral Raise | Dumbbell Lateral Raise
ROMANIAN.DEADLIFT | Romanian Deadlift (Barbell) | Romanian Deadlift (Barbell) | Romanian Deadlift; Barbell Romanian Deadlift | Barbell Romanian Deadlift | Romanian Deadlift
DUMBBELL.SHOULDER.PRESS | Overhead Press (Dumbbell); Seated Overhead Press (Dumbbell) | Shoulder Press (Dumbbell) | Dumbbell Shoulder Press | Seated Dumbbell Shoulder Press | Dumbbell Shoulder Press
DUMBBELL.ROW | Bent Over One Arm Row (Dumbbell) | Dumbbell Row | Dumbbell Row | Single Arm Dumbbell Row | Dumbbell Row
TRICEPS.PUSHDOWN | Triceps Pushdown (Cable - Straight Bar) | Triceps Pushdown | Cable Tricep Pushdown | Cable Tricep Pushdown | Tricep Pushdown With Bar
BARBELL.OVERHEAD.PRESS | Overhead Press (Barbell) | Overhead Press (Barbell) | Barbell Shoulder Press | Barbell Overhead Press | Overhead Press
LEG.PRESS | Leg Press | Leg Press (Machine); Leg Press Horizontal (Machine) | Leg Press | Leg Press | Leg Press
INCLINE.DUMBBELL.BENCH.PRESS | Incline Bench Press (Dumbbell) | Incline Bench Press (Dumbbell) | Dumbbell Incline Bench Press | Incline Dumbbell Bench Press | Incline Dumbbell Press
SEATED.CABLE.ROW | Seated Row (Cable) | Seated Cable Row - V Grip (Cable); Seated Cable Row - Bar Grip | Cable Row | Seated Cable Row | Cable Close Grip Seated Row
HAMMER.CURL | Hammer Curl (Dumbbell) | Hammer Curl (Dumbbell) | Hammer Curls; Dumbbell Hammer Curl | Dumbbell Hammer Curl | Hammer Curl
BARBELL.ROW | Bent Over Row (Barbell) | Bent Over Row (Barbell) | Bent Over Barbell Row | Barbell Bent Over Row | Barbell Row
BARBELL.HIP.THRUST | Hip Thrust (Barbell) | Hip Thrust (Barbell) | Barbell Hip Thrust | Barbell Hip Thrust | Hip Thrust
RUNNING | Running | Running | Running | Running | Running
LEG.EXTENSION | Leg Extension (Machine) | Leg Extension (Machine) | Leg Extension | Leg Extension | Leg Extension
BULGARIAN.SPLIT.SQUAT | Bulgarian Split Squat | Bulgarian Split Squat | Dumbbell Bulgarian Split Squat | Dumbbell Bulgarian Split Squat | Bulgarian Split Squat
DUMBBELL.ROMANIAN.DEADLIFT | Romanian Deadlift (Dumbbell) | Romanian Deadlift (Dumbbell) | Dumbbell Romanian Deadlift | Dumbbell Romanian Deadlift | Dumbbell Romanian Deadlift
INCLINE.BARBELL.BENCH.PRESS | Incline Bench Press (Barbell) | Incline Bench Press (Barbell) | Barbell Incline Bench Press | Incline Barbell Bench Press | Incline Bench Press
BARBELL.CURL | Bicep Curl (Barbell) | Bicep Curl (Barbell) | Barbell Curl | Barbell Bicep Curl | Barbell Curl
CHIN-UP | Chin Up | Chin Up | Chin Up | Chin Up | Chin-Up
SEATED.LEG.CURL | Seated Leg Curl (Machine) | Seated Leg Curl (Machine) | Seated Leg Curl | Seated Leg Curl | Seated Leg Curl
CHEST.DIP | Chest Dip; Triceps Dip | Chest Dip; Triceps Dip | Dip; Dips | Dip | Bar Dip
ROPE.PUSHDOWN | Triceps Pushdown (Cable - Rope) | Triceps Rope Pushdown | Cable Rope Tricep Extension; Tricep Rope Pushdown | Cable Rope Tricep Pushdown | Tricep Pushdown With Rope
CRUNCH | Crunch | Crunch | Crunches | Crunch | Crunch
STANDING.CALF.RAISE | Standing Calf Raise (Machine) | Standing Calf Raise (Machine) | Standing Machine Calf Press | Standing Machine Calf Raise | Standing Calf Raise
FACE.PULL | Face Pull (Cable) | Face Pull | Cable Face Pull | Cable Face Pull | Face Pull
BODYWEIGHT.SQUAT | Squat (Bodyweight) | Squat (Bodyweight) | Air Squats | Bodyweight Squat | Air Squat
DUMBBELL.LUNGE | Lunge (Dumbbell) | Lunge (Dumbbell) | Dumbbell Lunge | Dumbbell Lunge | Dumbbell Lunge
MACHINE.CHEST.PRESS | Chest Press (Machine) | Chest Press (Machine) | Machine Bench Press | Machine Chest Press | Machine Chest Press
GOBLET.SQUAT | Goblet Squat (Kettlebell) | Goblet Squat | Goblet Squat; Dumbbell Goblet Squat | Dumbbell Goblet Squat | Goblet Squat
SKULL.CRUSHER | Skullcrusher (Barbell) | Skullcrusher (Barbell) | Skullcrusher | EZ Bar Skull Crusher | Barbell Lying Triceps Extension
KETTLEBELL.SWING | Kettlebell Swing | Kettlebell Swing | Kettlebell Swing | Kettlebell Swing | Kettlebell Swing
LYING.LEG.CURL | Lying Leg Curl (Machine) | Lying Leg Curl (Machine) | Lying Hamstrings Curl; Hamstrings Curl | Lying Leg Curl | Lying Leg Curl
TREADMILL.RUNNING | Running (Treadmill) | Treadmill | Running - Treadmill | Treadmill Run | Treadmill Running
BURPEE | Burpee | Burpee | Burpee | Burpee | Burpee
PEC.DECK.FLY | Pec Deck (Machine); Chest Fly | Butterfly (Pec Deck); Chest Fly (Machine) | Machine Fly | Machine Chest Fly | Pec Deck
OVERHEAD.TRICEPS.EXTENSION | Triceps Extension (Dumbbell) | Triceps Extension (Dumbbell) | Dumbbell Tricep Extension | Dumbbell Overhead Tricep Extension | Overhead Dumbbell Triceps Extension
GLUTE.BRIDGE | Glute Bridge | Glute Bridge | Glute Bridge; Bodyweight Glute Bridge | Glute Bridge | Glute Bridge
HANGING.LEG.RAISE | Hanging Leg Raise | Hanging Leg Raise | Hanging Leg Raise | Hanging Leg Raise | Hanging Leg Raise
WALKING | Walking | Walking | Walking | Walking | Walking
CABLE.CROSSOVER | Cable Crossover | Cable Fly Crossovers | Cable Crossover Fly | Cable Chest Fly | Standing Cable Chest Fly
EZ.BAR.CURL | Bicep Curl (EZ Bar) | EZ Bar Biceps Curl | EZ-Bar Curl | EZ Bar Bicep Curl | EZ Bar Curl
FRONT.SQUAT | Front Squat (Barbell) | Front Squat | Front Squat | Barbell Front Squat | Front Squat
SIT.UP | Sit Up | Sit Up | Sit-Up | Sit Up | Sit-Up
OUTDOOR.CYCLING | Cycling | Cycling | Cycling | Cycling | Cycling
REVERSE.FLY | Reverse Fly (Dumbbell) | Rear Delt Reverse Fly (Dumbbell) | Dumbbell Rear Delt Raise | Dumbbell Rear Delt Fly | Reverse Dumbbell Flyes
PREACHER.CURL | Preacher Curl (Barbell) | Preacher Curl (Barbell) | Preacher Curl | EZ Bar Preacher Curl | Barbell Preacher Curl
WALKING.LUNGE | Walking Lunge (Dumbbell) | Walking Lunge (Dumbbell) | Dumbbell Walking Lunge | Dumbbell Walking Lunge | Dumbbell Walking Lunge
RUSSIAN.TWIST | Russian Twist | Russian Twist (Bodyweight); Russian Twist | Russian Twist | Russian Twist | Russian Twist
CYCLING | Cycling (Indoor) | Spinning | Cycling - Stationary | Stationary Bike | Stationary Bike
MACHINE.SHOULDER.PRESS | Shoulder Press (Machine) | Shoulder Press (Machine Plates); Seated Shoulder Press (Machine) | Machine Shoulder Press | Machine Shoulder Press | Machine Shoulder Press
CABLE.CURL | Bicep Curl (Cable) | Bicep Curl (Cable) | Cable Bicep Curl | Cable Bicep Curl | Cable Curl With Bar
HIP.ABDUCTION | Hip Abductor (Machine) | Hip Abduction (Machine) | Machine Hip Abductor | Machine Hip Abduction | Hip Abduction Machine
LYING.LEG.RAISE | Lying Leg Raise | Lying Leg Raise | Leg Raise | Lying Leg Raise | Lying Leg Raise
JUMP.ROPE | Jump Rope | Jump Rope | Jump Rope | Jump Rope | Jump Rope
DUMBBELL.FLY | Chest Fly (Dumbbell) | Chest Fly (Dumbbell) | Dumbbell Fly | Dumbbell Chest Fly | Dumbbell Chest Fly
CABLE.LATERAL.RAISE | Lateral Raise (Cable) | Lateral Raise (Cable) | Cable Lateral Raise | Cable Lateral Raise | Cable Lateral Raise
T.BAR.ROW | T Bar Row | T Bar Row | T-Bar Row | T-Bar Row | T-Bar Row
CLOSE.GRIP.BENCH.PRESS | Bench Press - Close Grip (Barbell) | Bench Press - Close Grip (Barbell) | Close-Grip Bench Press | Close Grip Barbell Bench Press | Close-Grip Bench Press
REVERSE.LUNGE | Reverse Lunge (Dumbbell) | Reverse Lunge (Dumbbell) | Dumbbell Reverse Lunge | Dumbbell Reverse Lunge | Reverse Dumbbell Lunge
SEATED.CALF.RAISE | Seated Calf Raise (Plate Loaded); Seated Calf Raise (Machine) | Seated Calf Raise | Seated Machine Calf Press | Seated Calf Raise | Seated Calf Raise
SIDE.PLANK | Side Plank | Side Plank | Side Plank | Side Plank | Side Plank
CABLE.CRUNCH | Cable Crunch | Cable Crunch | Cable Crunch | Cable Crunch | Cable Crunch
ROWING | Rowing (Machine) | Rowing Machine | Rowing | Rowing Machine | Rowing Machine
SWIMMING | Swimming | Swimming | Swimming | Swimming | Swimming
CLOSE.GRIP.LAT.PULLDOWN | Lat Pulldown - Close Grip (Cable) | Lat Pulldown - Close Grip (Cable) | Close-Grip Lat Pulldown | Close Grip Lat Pulldown | Close-Grip Lat Pulldown
HACK.SQUAT | Hack Squat | Hack Squat (Machine) | Machine Hack Squat; Hack Squat | Machine Hack Squat | Hack Squat Machine
SUMO.DEADLIFT | Sumo Deadlift (Barbell) | Sumo Deadlift | Sumo Deadlift | Barbell Sumo Deadlift | Sumo Deadlift
BICYCLE.CRUNCH | Bicycle Crunch | Bicycle Crunch | Bicycle Crunch | Bicycle Crunch | Bicycle Crunch
JUMPING.JACK | Jumping Jack | Jumping Jack | Jumping Jack | Jumping Jack | Jumping Jack
REVERSE.PEC.DECK | Reverse Fly (Machine) | Rear Delt Reverse Fly (Machine) | Machine Reverse Fly | Machine Rear Delt Fly | Reverse Machine Fly
DUMBBELL.SHRUG | Shrug (Dumbbell) | Shrug (Dumbbell) | Dumbbell Shrug | Dumbbell Shrug | Dumbbell Shrug
INCLINE.DUMBBELL.CURL | Incline Curl (Dumbbell) | Seated Incline Curl (Dumbbell) | Incline Dumbbell Curl | Incline Dumbbell Curl | Incline Dumbbell Curl
BODYWEIGHT.LUNGE | Lunge (Bodyweight) | Lunge | Lunge | Bodyweight Lunge | Body Weight Lunge
AB.WHEEL.ROLLOUT | Ab Wheel | Ab Wheel | Ab Wheel Rollout; Ab Rollout | Ab Wheel Rollout | Kneeling Ab Wheel Roll-Out
POWER.CLEAN | Power Clean | Power Clean | Power Clean | Barbell Power Clean | Power Clean
STAIR.CLIMBER | Climbing; Stair Climber | Stair Machine (Steps); Stair Machine (Floors) | Stair Stepper | Stair Climber | Stair Climber
ARNOLD.PRESS | Arnold Press (Dumbbell) | Arnold Press (Dumbbell) | Arnold Dumbbell Press | Arnold Press | Arnold Press
WEIGHTED.PULL-UP | Pull Up (Weighted) | Pull Up (Weighted) | Weighted Pull Up | Weighted Pull Up | Weighted Pull-Up
CHEST.SUPPORTED.ROW | Incline Row (Dumbbell) | Chest Supported Incline Row (Dumbbell) | Dumbbell Incline Row; Chest Supported Row | Chest Supported Dumbbell Row | Chest-Supported Dumbbell Row
CABLE.OVERHEAD.TRICEPS.EXTENSION | Triceps Extension (Cable) | Overhead Triceps Extension (Cable) | Cable Rope Overhead Tricep Extension | Cable Overhead Tricep Extension | Overhead Cable Triceps Extension
TRAP.BAR.DEADLIFT | Trap Bar Deadlift | Deadlift (Trap bar) | Trap Bar Deadlift | Trap Bar Deadlift | Trap Bar Deadlift With Low Handles
HIP.ADDUCTION | Hip Adductor (Machine) | Hip Adduction (Machine) | Machine Hip Adductor | Machine Hip Adduction | Hip Adduction Machine
MOUNTAIN.CLIMBER | Mountain Climber | Mountain Climber | Mountain Climber | Mountain Climber | Mountain Climbers
HANGING.KNEE.RAISE | Hanging Knee Raise | Hanging Knee Raise | Hanging Knee Raise | Hanging Knee Raise | Hanging Knee Raise
WEIGHTED.DIP | Chest Dip (Weighted); Triceps Dip (Weighted) | Chest Dip (Weighted); Triceps Dip (Weighted) | Weighted Dip | Weighted Dip | Weighted Dip
ASSISTED.PULL-UP | Pull Up (Assisted) | Pull Up (Assisted) | Assisted Pull Up | Machine Assisted Pull Up | Assisted Pull-Up
BACK.EXTENSION | Back Extension | Back Extension (Hyperextension) | Back Extensions | Back Extension | Back Extension
CABLE.GLUTE.KICKBACK | Cable Kickback | Glute Kickback on Cable; Standing Cable Glute Kickbacks | Cable Glute Kickback | Cable Glute Kickback | Cable Glute Kickback
DEAD.BUG | Dead Bug | Dead Bug | Dead Bug | Dead Bug | Dead Bug
BOX.JUMP | Box Jump | Box Jump | Box Jump | Box Jump | Box Jump
ELLIPTICAL | Elliptical Machine | Elliptical Trainer | Elliptical | Elliptical | Elliptical
HIKING | Hiking | Hiking | Hiking | Hiking | Hiking
FRONT.RAISE | Front Raise (Dumbbell) | Front Raise (Dumbbell) | Dumbbell Front Raise | Dumbbell Front Raise | Dumbbell Front Raise
FARMERS.CARRY | Farmers Walk | Farmers Walk | Farmer's Walk | Farmer's Carry | Farmers Walk
BENCH.DIP | Bench Dip | Bench Dip | Bench Dip | Bench Dip | Bench Dip
SMITH.MACHINE.SQUAT | Squat (Smith Machine) | Squat (Smith Machine) | Smith Machine Squat | Smith Machine Squat | Smith Machine Squat
SINGLE.LEG.ROMANIAN.DEADLIFT | Single Leg Romanian Deadlift | Single Leg Romanian Deadlift (Dumbbell) | Single Leg Dumbbell Romanian Deadlift | Single Leg Dumbbell Romanian Deadlift | One-Legged Romanian Deadlift
THRUSTER | Thruster (Barbell) | Thruster (Barbell) | Thruster | Barbell Thruster | Thruster
SMITH.MACHINE.BENCH.PRESS | Bench Press (Smith Machine) | Bench Press (Smith Machine) | Smith Machine Bench Press | Smith Machine Bench Press | Smith Machine Bench Press
INVERTED.ROW | Inverted Row (Bodyweight) | Inverted Row | Inverted Row | Inverted Row | Inverted Row
STRAIGHT.ARM.PULLDOWN | Lat Pulldown - Straight Arm (Cable) | Straight Arm Lat Pulldown (Cable) | Straight-Arm Pulldown | Cable Straight Arm Pulldown | Straight Arm Lat Pulldown
SUMO.SQUAT | Sumo Squat (Dumbbell) | Sumo Squat (Dumbbell) | Dumbbell Sumo Squat | Dumbbell Sumo Squat | Dumbbell Sumo Squat
CLEAN.AND.JERK | Clean and Jerk (Barbell) | Clean and Jerk | Clean and Jerk | Barbell Clean and Jerk | Clean and Jerk
DIAMOND.PUSH-UP | Push Up (Diamond) | Diamond Push Up | Close-Grip Push Up | Diamond Push Up | Close-Grip Push-Up
SEATED.BARBELL.SHOULDER.PRESS | Seated Overhead Press (Barbell) | Seated Overhead Press (Barbell) | Seated Barbell Shoulder Press | Seated Barbell Shoulder Press | Seated Barbell Overhead Press
STEP.UP | Step Up | Dumbbell Step Up | Dumbbell Step Up | Dumbbell Step Up | Step Up
STIFF.LEG.DEADLIFT | Stiff Leg Deadlift (Barbell) | Straight Leg Deadlift | Stiff-Legged Barbell Deadlift | Barbell Stiff Leg Deadlift | Stiff-Legged Deadlift
BODYWEIGHT.CALF.RAISE | Standing Calf Raise (Bodyweight) | Standing Calf Raise | Bodyweight Calf Raise | Bodyweight Calf Raise | Heel Raise
PUSH.PRESS | Push Press | Push Press | Push Press | Barbell Push Press | Push Press
JUMP.SQUAT | Jump Squat | Jump Squat | Jump Squat; Squat Jump | Jump Squat | Jump Squat
KNEE.PUSH-UP | Push Up (Knees) | Push Up - Knees; Kneeling Push Up | Kneeling Push Up | Kneeling Push Up | Kneeling Push-Up
BARBELL.SHRUG | Shrug (Barbell) | Shrug (Barbell) | Barbell Shrug | Barbell Shrug | Barbell Shrug
TRICEPS.KICKBACK | Triceps Kickback (Dumbbell) | Triceps Kickback (Dumbbell) | Dumbbell Kickbacks | Dumbbell Tricep Kickback | Dumbbell Tricep Kickback
WALL.SIT | Wall Sit | Wall Sit | Wall Sit | Wall Sit | Wall Sit
SPLIT.SQUAT | Split Squat (Dumbbell) | Split Squat (Dumbbell) | Dumbbell Split Squat | Dumbbell Split Squat | Split Squat
BIRD.DOG | Bird Dog | Bird Dog | Bird Dog | Bird Dog | Bird Dog
SNATCH | Snatch (Barbell) | Snatch | Snatch | Barbell Snatch | Snatch
AIR.BIKE | Air Bike | Air Bike | Air Bike | Assault Bike | Air Bike
DECLINE.BARBELL.BENCH.PRESS | Decline Bench Press (Barbell) | Decline Bench Press (Barbell) | Barbell Decline Bench Press | Decline Barbell Bench Press | Decline Bench Press
UPRIGHT.ROW | Upright Row (Barbell) | Upright Row (Barbell) | Barbell Upright Row | Barbell Upright Row | Barbell Upright Row
BAND.PULL.APART | Band Pullaparts | Band Pullaparts | Band Pull Apart | Band Pull Apart | Band Pull-Apart
CONCENTRATION.CURL | Concentration Curl (Dumbbell) | Concentration Curl | Concentration Curl | Dumbbell Concentration Curl | Concentration Curl
INCLINE.PUSH-UP | Push Up (Incline) | Incline Push Ups | Incline Push Up | Incline Push Up | Incline Push-Up
INCLINE.DUMBBELL.FLY | Incline Chest Fly (Dumbbell) | Incline Chest Fly (Dumbbell) | Incline Dumbbell Fly | Incline Dumbbell Chest Fly | Incline Dumbbell Chest Fly
CABLE.HAMMER.CURL | Hammer Curl (Cable) | Hammer Curl (Cable) | Cable Hammer Curl | Cable Rope Hammer Curl | Cable Curl With Rope
DONKEY.KICK | Donkey Kick | Donkey Kicks | Donkey Kickback | Donkey Kick | Donkey Kick
CLAMSHELL | Clamshell | Clamshell | Clamshell | Clamshell | Clamshells
REVERSE.CRUNCH | Reverse Crunch | Reverse Crunch | Reverse Crunch | Reverse Crunch | Reverse Crunch
HANG.CLEAN | Hang Clean (Barbell) | Hang Clean | Hang Clean | Barbell Hang Clean | Hang Clean
HIGH.KNEES | High Knee Skips | High Knees | High Knees | High Knees | High Knees
DECLINE.PUSH-UP | Push Up (Decline) | Decline Push Up | Decline Push Up | Decline Push Up | Decline Push-Up
NEUTRAL.GRIP.PULL-UP | Pull Up (Neutral Grip) | Neutral Grip Pull Up | Neutral Grip Pull Up | Neutral Grip Pull Up | Pull-Up With a Neutral Grip
DUMBBELL.PULLOVER | Pullover (Dumbbell) | Pullover (Dumbbell) | Dumbbell Pullover | Dumbbell Pullover | Dumbbell Pullover
DEAD.HANG | Dead Hang | Dead Hang | Dead Hang | Dead Hang | Bar Hang
SINGLE.LEG.GLUTE.BRIDGE | Single Leg Bridge | Single Leg Glute Bridge | Single Leg Glute Bridge | Single Leg Glute Bridge | One-Legged Glute Bridge
DUMBBELL.CALF.RAISE | Standing Calf Raise (Dumbbell) | Standing Calf Raise (Dumbbell) | Dumbbell Calf Raise | Dumbbell Calf Raise | Dumbbell Calf Raise
PALLOF.PRESS | Pallof Press (Cable) | Pallof Press | Cable Pallof Press | Cable Pallof Press | Pallof Press
CLEAN.AND.PRESS | Clean and Press (Barbell) | Clean and Press | Clean and Press | Barbell Clean and Press | Clean and Press
SMITH.MACHINE.SHOULDER.PRESS | Overhead Press (Smith Machine) | Overhead Press (Smith Machine) | Smith Machine Overhead Press | Smith Machine Shoulder Press | Smith Machine Shoulder Press
PENDLAY.ROW | Pendlay Row (Barbell) | Pendlay Row (Barbell) | Pendlay Row | Barbell Pendlay Row | Pendlay Row
SINGLE.ARM.CABLE.ROW | Single Arm Row (Cable) | Single Arm Cable Row | Single Arm Cable Row | Single Arm Cable Row | One-Handed Cable Row
LEG.PRESS.CALF.RAISE | Calf Press on Leg Press | Calf Press (Machine) | Leg Press Calf Raise; Calf Press | Leg Press Calf Raise | Calf Raise in Leg Press
CABLE.WOODCHOPPER | Cable Twist | Cable Twist (Down to up); Cable Twist (Up to down) | Cable Wood Chop | Cable Woodchop | Cable Wood Chop
ASSISTED.DIP | Chest Dip (Assisted); Triceps Dip (Assisted) | Chest Dip (Assisted); Triceps Dip (Assisted) | Assisted Dip | Machine Assisted Dip | Assisted Dip
REVERSE.CURL | Reverse Curl (Barbell) | Reverse Curl (Barbell) | Reverse Barbell Curl | Barbell Reverse Curl | Reverse Barbell Curl
RACK.PULL | Rack Pull (Barbell) | Rack Pull | Rack Pull | Barbell Rack Pull | Rack Pull
GOOD.MORNING | Good Morning (Barbell) | Good Morning (Barbell) | Good Morning | Barbell Good Morning | Good Morning
WRIST.CURL | Wrist Roller; Wrist Curl (Barbell) | Seated Palms Up Wrist Curl | Barbell Wrist Curl | Barbell Wrist Curl | Barbell Wrist Curl
SUPERMAN | Superman | Superman | Superman | Superman | Superman
PISTOL.SQUAT | Pistol Squat | Pistol Squat | Pistol Squat | Pistol Squat | Pistol Squat
V.UP | V Up | V Up | V-Up | V-Up | V-Up
LANDMINE.PRESS | Landmine Press | Landmine Squat and Press; Single Arm Landmine Press (Barbell) | Landmine Press | Landmine Press | Landmine Press
MUSCLE-UP | Muscle Up | Muscle Up | Muscle Up | Muscle Up | Muscle-Up
`;

export interface ForeignExerciseName {
  /** As the other app writes it. */
  title: string;
  exercise_code: string;
}

const rows = NAMES.trim()
  .split('\n')
  .map((line) => line.split(' | '));

export const EXERCISE_NAMES: ReadonlyMap<string, readonly ForeignExerciseName[]> = new Map(
  LISTS.map((list, index) => [
    list,
    rows.flatMap(([exerciseCode = '', ...names]) =>
      (names[index] ?? '').split('; ').map((title) => ({ title, exercise_code: exerciseCode })),
    ),
  ]),
);
