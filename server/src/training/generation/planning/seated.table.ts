/** What is done sitting on a chair, or standing safely with a hand on it. Written as in the movements' table. */
export const OF_SITTING = {
  thighsSeated: 'Resistance Band Leg Extension (seated), Tibialis Raise 12 (seated)',
  turnSeated: 'Torso Twist 40s (seated)',
  fightSeated: 'Shadowboxing 45s (seated)',
  heelsSeated: 'Bodyweight Calf Raise 15 (seated)',
  curlSeated: 'Cable Curl (seated), Resistance Band Curl (seated), Seated Dumbbell Curl',
  cuffSeated: 'Band External Rotation 15 (seated), Cable External Rotation 15 (seated)',
  rearSeated: 'Band Face Pull 15 (seated), Face Pull 15 (seated), Dumbbell Reverse Fly (seated)',
  tricepsSeated:
    'Rope Triceps Pushdown (seated), Resistance Band Pushdown (seated), Dumbbell Overhead Triceps Extension (seated)',

  sideOfHipHeld: 'Standing Hip Abduction 10 (hold on)',
  heels: 'Bodyweight Calf Raise 12 (hold on)',
  backOfHipHeld: 'Standing Glute Kickback 10 (hold on)',
  balance: 'Single-Leg Stand 20s (hold on)',
} as const;
