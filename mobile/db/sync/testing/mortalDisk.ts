import type { Sqlite } from '#/platform/database/sqlite';

/** A disk under an app that can die at any statement. What was not committed then is gone, and nothing answers. */
export function createMortalDisk() {
  let left = Infinity;
  let isDead = false;
  let announceDeath = () => {};
  const death = new Promise<void>((resolve) => (announceDeath = resolve));

  let close = async () => {};
  async function die() {
    if (isDead) return;
    isDead = true;
    await close();
    announceDeath();
  }

  const wrap = (sqlite: Sqlite): Sqlite => {
    close = () => sqlite.close();
    const mortal =
      <Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) =>
      async (...args: Args): Promise<Result> => {
        if (isDead) return new Promise(() => {});
        left -= 1;
        if (left > 0) return work(...args);
        await die();
        return new Promise(() => {});
      };
    return {
      exec: mortal((sql) => sqlite.exec(sql)),
      run: mortal((sql, args) => sqlite.run(sql, args)),
      all: mortal((sql, args) => sqlite.all(sql, args)) as Sqlite['all'],
      close: () => sqlite.close(),
    };
  };

  return {
    wrap,
    /** Resolves once the app is dead. */
    death,
    /** The app dies at this statement from now on. */
    dieAfter(statements: number) {
      left = statements;
    },
    die,
    isDead: () => isDead,
  };
}

export type MortalDisk = ReturnType<typeof createMortalDisk>;
