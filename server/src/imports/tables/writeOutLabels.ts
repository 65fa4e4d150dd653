const LABEL = /^\s*(\p{L}[\p{L}\s.]*?)\s*:\s*(.+?)\s*$/u;
const LEAST_CELLS = 3;

/** What each label is written as. The order is that in which people would write it. */
const SAID: readonly (readonly [label: RegExp, write: (value: string) => string])[] = [
  [/^(?:exercise|movement|name|ejercicio|nombre)$/i, (name) => name],
  [/^(?:sets|series)$/i, (sets) => `${sets}x`],
  [/^(?:reps?|repetitions|repes|repeticiones)$/i, (reps) => reps],
  [/^(?:weight|load|peso|carga)$/i, (load) => `, ${load}`],
  [/^(?:rpe|rir|tempo)$/i, (value) => `, ${value}`],
  [/^(?:rest|descanso)$/i, (rest) => `, rest ${rest}`],
];

/** "Exercise: Squat | Sets: 4 | Reps: 8" as "Squat 4x8" */
export const writeOutLabels = (text: string): string => text.replaceAll(/^.*\|.*\|.*$/gm, writeRow);

function writeRow(line: string): string {
  const cells = line.split('|').filter((cell) => cell.trim());
  const labelled = cells.map((cell) => LABEL.exec(cell)).filter((cell) => cell !== null);
  const isNamed = labelled.some(([, label = '']) => SAID[0]?.[0].test(label));
  if (labelled.length < LEAST_CELLS || labelled.length < cells.length || !isNamed) return line;
  const known = SAID.flatMap(([label, write]) =>
    labelled.flatMap(([, own = '', value = '']) =>
      label.test(own) ? write(/^(?:rpe|rir|tempo)$/i.test(own) ? `${own} ${value}` : value) : [],
    ),
  );
  const others = labelled.flatMap(([, own = '', value = '']) =>
    SAID.some(([label]) => label.test(own)) ? [] : `, ${value}`,
  );
  const [name = '', ...said] = [...known, ...others];
  return `${name} ${said.join('')}`;
}
