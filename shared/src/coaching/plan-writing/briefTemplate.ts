/** One thing that a brief can mention. */
export interface BriefFact {
  id: string;
  /** What the coach sees in the brief. */
  label: string;
  /** What the client has said, empty while they haven't. */
  value: string;
  /** The whole sentence, where a value alone makes none. */
  sentence?: string;
  /** Where the value doesn't tell: a guess is no answer, and “nothing” is one without a value. */
  isAnswered?: boolean;
}

export type TemplateSegment = { type: 'text'; text: string } | { type: 'placeholder'; id: string };

/** The brief that a coach begins with, in English: it names only what the client has answered. */
export function defaultTemplate(kind: string, facts: readonly BriefFact[]): string {
  const isProgram = kind === 'PROGRAM';
  const factOf = (id: string) => facts.find((one) => one.id === id);
  const has = (id: string) => Boolean(factOf(id)?.value);
  const inWords = (id: string) =>
    has(id) && `In their words: "{{${id}}}"${/[.!?]$/.test(factOf(id)?.value ?? '') ? '' : '.'}`;
  /** The answered ones of these, as they are to be said. */
  const said = (parts: readonly (readonly [id: string, text: string])[], joint: string) =>
    parts
      .filter(([id]) => has(id))
      .map(([, text]) => text)
      .join(joint);

  const who = said(
    [
      ['age', '{{age}}'],
      ['experience', '{{experience}}'],
    ],
    ' and ',
  );
  const body = said(
    [
      ['height', 'stand {{height}}'],
      ['weight', 'weigh {{weight}}'],
    ],
    ' and ',
  );
  const sleep = said(
    [
      ['sleepHours', '{{sleepHours}} a night'],
      ['sleepPattern', '{{sleepPattern}}'],
    ],
    ', ',
  );
  const goalWeight = has('weightGoal') && (body ? ', with a goal weight of {{weightGoal}}' : '');
  const days = has('preferredDays');
  const paragraphs: (string | false | undefined)[][] = [
    [
      isProgram
        ? 'Build a training program for {{name}}: {{weeks}}, {{trainingDays}}.'
        : 'Build a workout for {{name}}, about {{minutes}} long.',
    ],
    [
      who && `They are ${who}.`,
      has('goals') && 'Their goals: {{goals}}.',
      body ? `They ${body}${goalWeight || ''}.` : has('weightGoal') && 'Their goal weight is {{weightGoal}}.',
    ],
    [
      isProgram &&
        (has('scheduleNote')
          ? `Their schedule {{scheduleNote}}${days ? ', usually {{preferredDays}}' : ''}.`
          : days && 'They can train on {{preferredDays}}.'),
      has('equipment') && 'They train at home with {{equipment}}.',
    ],
    [
      has('injuryAreas') && 'Work around their {{injuryAreas}}.',
      has('trackedInjuries') && 'Injuries they track: {{trackedInjuries}}.',
      inWords('injuryNote'),
    ],
    [
      sleep
        ? `They sleep ${sleep}${has('stress') ? ', and life is {{stress}} right now' : ''}.`
        : has('stress') && 'Life is {{stress}} for them right now.',
      isProgram && has('travel') && 'They are away from their usual gym {{travel}}.',
    ],
    [
      isProgram && has('pastAttempts') && factOf('pastAttempts')?.sentence,
      isProgram && has('pastStruggles') && 'What got in the way: {{pastStruggles}}.',
    ],
    [has('success') && 'Success for them is to {{success}}.', inWords('successNote')],
  ];
  return paragraphs
    .map((sentences) => sentences.filter(Boolean).join(' '))
    .filter(Boolean)
    .join('\n\n');
}

const PLACEHOLDER = /\{\{([A-Za-z]+)\}\}/;

export const parseTemplate = (text: string): TemplateSegment[] =>
  text.split(PLACEHOLDER).flatMap((part, place): TemplateSegment[] => {
    if (place % 2 === 1) return [{ type: 'placeholder', id: part }];
    return part ? [{ type: 'text', text: part }] : [];
  });

const tokenOf = (label: string) => `{${label}}`;

/** A template as the coach reads and edits it. A placeholder that nobody knows says nothing. */
export const toLabelText = (template: string, facts: readonly BriefFact[]): string =>
  parseTemplate(template)
    .map((segment) => {
      if (segment.type === 'text') return segment.text;
      const fact = facts.find(({ id }) => id === segment.id);
      return fact ? tokenOf(fact.label) : '';
    })
    .join('');

export interface TokenRange {
  start: number;
  end: number;
  label: string;
}

export function labelTokenRanges(text: string, labels: readonly string[]): TokenRange[] {
  const ranges: TokenRange[] = [];
  for (const { 0: token, 1: label = '', index } of text.matchAll(/\{([^{}]+)\}/g)) {
    if (labels.includes(label)) ranges.push({ start: index, end: index + token.length, label });
  }
  return ranges;
}

/** The finished brief. A client's own words may look like a token: what was put in is not read again. */
export function fillBrief(text: string, facts: readonly BriefFact[]): string {
  let [filled, from] = ['', 0];
  const labels = facts.map(({ label }) => label);
  for (const { start, end, label } of labelTokenRanges(text, labels)) {
    filled += text.slice(from, start) + (facts.find((fact) => fact.label === label)?.value ?? '');
    from = end;
  }
  return filled + text.slice(from);
}

/** What the brief becomes after a key press: a token goes as a whole. */
export function applyLabelTextEdit(previous: string, next: string, labels: readonly string[]): string {
  if (next.length >= previous.length) return next;
  let prefix = 0;
  while (prefix < next.length && previous[prefix] === next[prefix]) prefix += 1;
  let suffix = 0;
  while (suffix < next.length - prefix && previous.at(-1 - suffix) === next.at(-1 - suffix)) suffix += 1;
  let [start, end] = [prefix, previous.length - suffix];
  const inserted = next.slice(prefix, next.length - suffix);
  let isWider = false;
  for (const token of labelTokenRanges(previous, labels)) {
    const overlaps = token.start < end && token.end > start;
    if (!overlaps || (start <= token.start && end >= token.end)) continue;
    [start, end, isWider] = [Math.min(start, token.start), Math.max(end, token.end), true];
  }
  return isWider ? previous.slice(0, start) + inserted + previous.slice(end) : next;
}

export function insertLabelToken(text: string, caret: number, fact: Pick<BriefFact, 'label'>) {
  const place = Math.min(Math.max(caret, 0), text.length);
  const [before, after] = [text.slice(0, place), text.slice(place)];
  const token = [
    before === '' || /\s$/.test(before) ? '' : ' ',
    tokenOf(fact.label),
    after === '' || /^[\s,.;:!?"]/.test(after) ? '' : ' ',
  ].join('');
  return { text: before + token + after, caret: place + token.length };
}
