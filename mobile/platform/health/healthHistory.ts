import type { HealthConnectRecord } from 'react-native-health-connect';

const DAYS = 14;
const WATCH = 'com.example.watch';
const RUNNING = 56;
const STRENGTH = 70;

/** Two weeks of a person who walks every day and trains every other, the same for every day of the calendar. */
export function makeHealthHistory(now: Date): HealthConnectRecord[] {
  return Array.from({ length: DAYS }, (_, daysAgo) => {
    const day = new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo);
    const swing = Math.sin(day.getDate() * 1.7); // from -1 to 1
    return [...makeWalks(day, swing), ...(daysAgo % 2 ? makeWorkout(day, swing, daysAgo % 4 === 1) : [])];
  })
    .flat()
    .filter((record) => 'endTime' in record && Date.parse(record.endTime) <= now.getTime());
}

function makeWalks(day: Date, swing: number): HealthConnectRecord[] {
  return [8, 12, 17].flatMap((hour) => {
    const steps = Math.round(2600 + swing * 900 + hour * 20);
    const time = { ...span(day, hour, 40), metadata: { dataOrigin: WATCH } };
    return [
      { recordType: 'Steps', count: steps, ...time },
      { recordType: 'Distance', distance: { value: steps * 0.74, unit: 'meters' }, ...time },
      { recordType: 'ActiveCaloriesBurned', energy: { value: steps * 0.04, unit: 'kilocalories' }, ...time },
      { recordType: 'Hydration', volume: { value: 350, unit: 'milliliters' }, ...time },
    ];
  });
}

function makeWorkout(day: Date, swing: number, isRun: boolean): HealthConnectRecord[] {
  const minutes = Math.round(40 + swing * 10);
  const time = span(day, 18, minutes);
  const startMs = Date.parse(time.startTime);
  const at = (minute: number) => new Date(startMs + minute * 60_000).toISOString();
  const everyMinute = Array.from({ length: minutes }, (_, minute) => minute);
  return [
    {
      recordType: 'ExerciseSession',
      exerciseType: isRun ? RUNNING : STRENGTH,
      title: isRun ? 'Evening run' : 'Strength',
      ...time,
      metadata: { id: `simulated-${startMs}`, dataOrigin: WATCH },
      ...(isRun && {
        exerciseRoute: {
          route: everyMinute.map((minute) => ({
            time: at(minute),
            latitude: 48.15 + Math.sin(minute / 6) * 0.008,
            longitude: 11.59 + Math.cos(minute / 6) * 0.012,
          })),
        },
      }),
    },
    {
      recordType: 'HeartRate',
      samples: everyMinute.map((minute) => ({
        time: at(minute),
        beatsPerMinute: Math.round(125 + 25 * Math.sin(minute / 7)),
      })),
      ...time,
    },
  ];
}

function span(day: Date, hour: number, minutes: number) {
  const start = new Date(day);
  start.setHours(hour);
  return {
    startTime: start.toISOString(),
    endTime: new Date(start.getTime() + minutes * 60_000).toISOString(),
  };
}
