/** Longer than nearly everything takes on a slow line. What takes longer doesn't hold up the others for good. */
const GIVES_WAY_MS = 30_000;
const FIRST_PAUSE_MS = 4000;
const LONGEST_PAUSE_MS = 120_000;

/** In this order. Without signal, a screen that lacks its code is worse than one that lacks its pictures. */
const KINDS = ['hosts', 'code', 'media'] as const;
type FileKind = (typeof KINDS)[number];

/** Fetches what nobody has asked for yet: one file after another, and none while somebody waits for something else. */
export function createFileQueue() {
  const awaited = new Set<Promise<unknown>>();
  const waiting: Record<FileKind, (() => Promise<unknown>)[]> = { hosts: [], code: [], media: [] };
  let isFetching = false;

  async function fetchWaiting() {
    if (isFetching) return;
    isFetching = true;
    for (;;) {
      while (awaited.size > 0) await Promise.all(awaited);
      const kind = KINDS.find((one) => waiting[one].length > 0);
      if (!kind) break;
      await atMost(waiting[kind].shift()?.());
    }
    isFetching = false;
  }

  const inTurn = <File>(kind: FileKind, fetchFile: () => Promise<File>) =>
    new Promise<File>((resolve, reject) => {
      waiting[kind].push(() => fetchFile().then(resolve, reject));
      void fetchWaiting();
    });

  return {
    inTurn,
    /** Tries again behind the others until the file is there: it is needed when the signal goes. */
    async keepTrying<File>(kind: FileKind, fetchFile: () => Promise<File>): Promise<File> {
      for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
        try {
          return await inTurn(kind, fetchFile);
        } catch {
          await new Promise((resolve) => setTimeout(resolve, pause));
        }
      }
    },
    /** Names something that somebody waits for. */
    letPass(fetched: Promise<unknown>) {
      const end = atMost(fetched);
      awaited.add(end);
      void end.then(() => awaited.delete(end));
    },
  };
}

/** Resolves when the work has ended, whatever came of it, or takes too long. */
const atMost = (work: Promise<unknown> = Promise.resolve()) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, GIVES_WAY_MS);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(end, end);
  });

/** The line's only queue. */
export const fileQueue = createFileQueue();
