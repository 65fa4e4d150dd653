// Saves pairs of tasks endlessly, and prints each pair once it is stored.
import { database } from '../database';

const tasks = database.get('quick_tasks');
const title = 'x'.repeat(50_000); // long enough that a kill hits a write

const prepareTask = (quickTaskId: string) =>
  tasks.prepareCreate((row) => {
    row.quickTaskId = quickTaskId;
    row.title = title;
  });

const start = process.argv[2] ?? '';
for (let count = 0; ; count += 1) {
  const pair = `${start}-${count}`;
  await database.write(async () => {
    await database.batch([prepareTask(`${pair}-first`)]);
    await database.batch([prepareTask(`${pair}-second`)]);
  });
  process.stdout.write(`${pair}\n`);
}
