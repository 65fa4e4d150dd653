import { getT } from '#/lib/localization/chosenLanguage';
import type { ConversationRow } from './buildRows';

/** As many lines in a row show as they are. */
const MOST_SHOWN = 3;
/** Of more, only the latest do. */
const LATEST_SHOWN = 2;

const isNotice = (row: ConversationRow | undefined) => row?.type === 'msg' && row.message.kind === 'system';

/** Puts away what says over and over that somebody joined or left. `opened` names the rows whose lines were asked for. */
export function foldNotices(
  rows: readonly ConversationRow[],
  opened: ReadonlySet<string>,
): ConversationRow[] {
  const folded: ConversationRow[] = [];
  for (let start = 0; start < rows.length;) {
    let end = start;
    while (isNotice(rows[end])) end += 1;
    const notices = rows.slice(start, end);
    const id = `more_${notices.at(-1)?.id}`;
    if (notices.length > MOST_SHOWN && !opened.has(id)) {
      const count = notices.length - LATEST_SHOWN;
      folded.push({ type: 'sep', id, label: getT()('{count} more', { count }), isFold: true });
      folded.push(...notices.slice(count));
    } else folded.push(...notices);
    const next = rows[end];
    if (next) folded.push(next);
    start = end + 1;
  }
  return folded;
}
