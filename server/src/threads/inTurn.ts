/** Each may take its megabytes. The others wait. */
const MOST_AT_ONCE = 3;

interface Job {
  /** Null for what the server does for itself. */
  person: string | null;
  begin: () => void;
}

const running: Job[] = [];
const waiting: Job[] = [];

/** Runs a heavy job when there is room. Of each person one runs at a time, so that nobody waits for another's many files. */
export async function inTurn<Result>(person: string | null, run: () => Promise<Result>): Promise<Result> {
  const job = await new Promise<Job>((resolve) => {
    const next: Job = { person, begin: () => resolve(next) };
    waiting.push(next);
    beginNext();
  });
  try {
    return await run();
  } finally {
    running.splice(running.indexOf(job), 1);
    beginNext();
  }
}

function beginNext() {
  if (running.length === MOST_AT_ONCE) return;
  const busy = new Set(running.map(({ person }) => person));
  const next = waiting.findIndex(({ person }) => person === null || !busy.has(person));
  const [job] = next < 0 ? [] : waiting.splice(next, 1);
  if (!job) return;
  running.push(job);
  job.begin();
}
