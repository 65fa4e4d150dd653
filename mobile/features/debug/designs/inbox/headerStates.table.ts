/*
 * Lists sample states for the inbox header designs, from an empty inbox to a count above 99.
 */
import type { HeaderState, InboxFace } from './HeaderState';

const person = (name: string): InboxFace => ({ name, avatarUri: '', isClaude: false });
const claude: InboxFace = { name: 'Ziv', avatarUri: '', isClaude: true };
const [nora, tom, ines] = [person('Nora Quist'), person('Tom Aldana'), person('Ines Roth')];

/**
 * The order of faces matters, as the designs pick from the front. The count is set apart from
 * them: 'Several' has 4 faces but 12 conversations.
 */
export const HEADER_STATES: readonly { title: string; state: HeaderState }[] = [
  { title: 'Nobody', state: { faces: [], count: 0 } },
  { title: 'One person', state: { faces: [nora], count: 1 } },
  { title: 'Ziv and a friend', state: { faces: [claude, tom], count: 2 } },
  { title: 'Ziv alone', state: { faces: [claude], count: 1 } },
  { title: 'Several', state: { faces: [ines, nora, tom, claude], count: 12 } },
  { title: 'More than 99', state: { faces: [tom, ines, nora], count: 140 } },
];
