import type { RunSession } from '@corvanta/shared/src/running/RunPlan';
import { useState } from 'react';
import { NextRunCard } from './plan/NextRunCard';
import { RunSheet } from './plan/RunSheet';
import { useStartPlannedRun } from './useStartPlannedRun';

/** Today's run, which starts at once, or opens step by step. */
export function TodaysRunCard({ run }: { run: RunSession }) {
  const [isOpen, setIsOpen] = useState(false);
  const startRun = useStartPlannedRun();
  return (
    <>
      <NextRunCard run={run} onOpen={() => setIsOpen(true)} onStart={() => startRun(run)} />
      <RunSheet run={isOpen ? run : null} onClose={() => setIsOpen(false)} onStart={startRun} />
    </>
  );
}
