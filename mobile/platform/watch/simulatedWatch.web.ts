import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { WATCH_CONTRACT_VERSION, type WatchRpcType } from '@corvanta/shared/src/watch/watchContract';
import type { WatchSnapshot, WatchWorkoutState } from '@corvanta/shared/src/watch/WatchSnapshot';
import type { WatchNativeModule } from './createWatchTransport';

const STYLE = `
  :host { position: fixed; right: 8px; top: 110px; z-index: 9999; font: 13px system-ui; color: #fff }
  details { background: #000; border: 3px solid #555; border-radius: 30px; padding: 10px; width: 170px }
  details:not([open]) { width: auto }
  summary { cursor: pointer; text-align: center; list-style: none }
  section { display: grid; grid-template-columns: minmax(0, 1fr); gap: 6px; max-height: 300px; overflow: auto; margin-top: 8px }
  button, input { font: inherit; color: #fff; background: #2a2a2c; border: 0; border-radius: 14px; padding: 8px }
  input { min-width: 0; width: 100%; box-sizing: border-box }
  div { display: contents }
  p { margin: 0; text-align: center; overflow-wrap: anywhere }
`;

/** A watch that lies beside the app. It shows what the phone sends, and asks what a real one would. */
export function openSimulatedWatch(): WatchNativeModule {
  const phone = createListeners<[text: string], Promise<string>>();
  const face = document.createElement('section');
  const news = document.createElement('div');
  const notes = document.createElement('div');
  let last = '';
  let answer = '';
  let shown: WatchSnapshot | null = null;

  async function send(message: string) {
    last = message;
    const [listener] = phone.all();
    answer = (await listener?.(message)) ?? 'The phone does not answer.';
    draw();
  }

  const ask = (type: WatchRpcType, fields: object = {}) =>
    void send(
      JSON.stringify({
        contractVersion: WATCH_CONTRACT_VERSION,
        rpc: { ...fields, type, actionId: crypto.randomUUID() },
      }),
    );

  const input = document.createElement('input');
  input.placeholder = 'Say something';
  const sayFood = () =>
    ask('logFoodByVoice', {
      voiceLogId: crypto.randomUUID(),
      transcript: input.value,
      capturedAt: new Date().toISOString(),
      date: todayIso(),
    });

  function draw() {
    const { workout, routines = [], water, foodVoiceLogs = [] } = shown ?? {};
    const glass = { deltaMl: water?.glassMl, date: water?.date };
    news.replaceChildren(
      ...(workout ? drawWorkout(workout, ask) : []),
      ...(workout
        ? []
        : routines
            .slice(0, 3)
            .map(({ id, title }) =>
              button(`Start ${title}`, () =>
                ask('startWorkout', { routineId: id, workoutLogId: crypto.randomUUID() }),
              ),
            )),
      text(`${water?.drunkMl ?? 0} ml of water`),
      button('Drink a glass', () => ask('logWater', glass)),
    );
    notes.replaceChildren(
      ...foodVoiceLogs.slice(-2).map((note) => text(`${note.text ?? 'Recording'}: ${note.status}`)),
      button('Send again', () => void send(last)),
      text(answer),
    );
  }

  // What is typed stays in place when the phone sends something.
  face.append(
    news,
    input,
    button('I ate this', sayFood),
    button('Do this', () => ask('voiceCommand', { text: input.value })),
    notes,
  );

  const watch = document.createElement('div');
  const style = document.createElement('style');
  style.textContent = STYLE;
  const frame = document.createElement('details');
  const title = document.createElement('summary');
  title.textContent = 'Watch';
  frame.append(title, face);
  watch.attachShadow({ mode: 'open' }).append(style, frame);
  document.body.append(watch);
  draw();

  return {
    getState: () => ({ supported: true, activationState: 2, isPaired: true, isWatchAppInstalled: true }),
    updateApplicationContext: async (context) => {
      shown = JSON.parse(context) as WatchSnapshot;
      draw();
    },
    onMessage: phone.add,
    discardRecording: async () => {},
    onStateChange: () => () => {},
  };
}

function drawWorkout(workout: WatchWorkoutState, ask: (type: WatchRpcType, fields: object) => void) {
  const { workoutLogId, exercises, currentExercisePayloadIndex, currentSetNumber, isRunning, rest } = workout;
  const exercise = exercises.find(({ payloadIndex }) => payloadIndex === currentExercisePayloadIndex);
  const place = { workoutLogId, exercisePayloadIndex: currentExercisePayloadIndex };
  return [
    text(workout.title),
    ...(exercise
      ? [
          text(`${exercise.name}, set ${currentSetNumber}`),
          button('Tick set', () => ask('completeSet', { ...place, setNumber: currentSetNumber })),
          button('Skip exercise', () => ask('skipExercise', place)),
        ]
      : [text('All sets done')]),
    ...(rest ? [text(`Rest of ${rest.totalSeconds} s`)] : []),
    button(isRunning ? 'Pause' : 'Resume', () =>
      ask(isRunning ? 'pauseWorkout' : 'resumeWorkout', { workoutLogId }),
    ),
    button('Finish', () => ask('finishWorkout', { workoutLogId })),
  ];
}

function text(content: string) {
  const line = document.createElement('p');
  line.textContent = content;
  return line;
}

function button(label: string, onPress: () => void) {
  const key = document.createElement('button');
  key.textContent = label;
  key.addEventListener('click', onPress);
  return key;
}
