import type { ServerContext } from '../context.ts';

export const workDoneSchema = `
  CREATE TABLE IF NOT EXISTS work_done (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    name TEXT NOT NULL,
    PRIMARY KEY (user_id, name)
  ) STRICT, WITHOUT ROWID;`;

/**
 * For `beforeSync`: does something once for each person, such as working their records out anew by a rule that has changed.
 * Another name does it once more.
 */
export function oncePerPerson({ database }: ServerContext, name: string, work: (userId: string) => void) {
  const find = database.prepare('SELECT 1 FROM work_done WHERE user_id = ? AND name = ?');
  const note = database.prepare('INSERT INTO work_done VALUES (?, ?)');
  return (userId: string) => {
    if (find.get(userId, name)) return;
    work(userId);
    note.run(userId, name);
  };
}
